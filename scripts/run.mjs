import { spawn } from 'node:child_process'
import { resolve } from 'node:path'

/** Where the packages keep their commands. Node.js itself runs them: `npx` needs a shell on Windows. */
const commands = {
  eslint: 'eslint/bin/eslint.js',
  playwright: '@playwright/test/cli.js',
  prettier: 'prettier/bin/prettier.cjs',
  uni: '@dcloudio/vite-plugin-uni/bin/uni.js',
  'vite-node': 'vite-node/vite-node.mjs',
  vitest: 'vitest/vitest.mjs',
  'vue-tsc': 'vue-tsc/bin/vue-tsc.js',
}

/** Runs a command of a package to its end and gives what it printed; it prints it too, unless quiet. */
export function run(command, args = [], { env = {}, quiet = false, cwd } = {}) {
  const script = resolve('node_modules', commands[command])
  return new Promise((done, failed) => {
    const child = spawn(process.execPath, [script, ...args], {
      // The framework needs this version of Vite, which would tell each time that it is getting old.
      env: { ...process.env, VITE_CJS_IGNORE_WARNING: '1', ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
      cwd,
    })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (chunk) => {
        output += chunk
        if (!quiet) process.stdout.write(chunk)
      })
    }
    child.on('close', (code) => {
      if (code === 0) return done(output)
      if (quiet) process.stdout.write(output)
      failed(new Error(`${command} ${args.join(' ')} failed`))
    })
  })
}
