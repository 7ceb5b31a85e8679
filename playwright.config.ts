/*
 * Runs the journeys under tests in Chromium on a touch screen of phone size.
 */
import { defineConfig } from '@playwright/test'

/**
 * With two retries a journey fails only after its third attempt. Any non-empty CI forbids
 * test.only.
 */
export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.journey.ts',
  outputDir: 'test-results/journeys',
  fullyParallel: true,
  workers: '75%',
  timeout: 60_000,
  // On a busy machine one may come too late.
  retries: 2,
  forbidOnly: Boolean(process.env.CI),
  reporter: [['list'], ['json', { outputFile: process.env.JOURNEYS_REPORT ?? 'test-results/journeys.json' }]],
  use: {
    viewport: { width: 390, height: 780 },
    hasTouch: true,
    locale: 'zh-CN',
    launchOptions: { executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' },
  },
})
