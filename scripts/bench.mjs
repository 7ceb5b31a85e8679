// Measures the app; what is missing has to be there before the benchmark is even read.
import { installChromium, installPackages } from './install.mjs'

installPackages()
installChromium()
await import('./bench/bench.mjs')
