import { spawn } from 'node:child_process'

/** Runs a command of node_modules/.bin to its end and gives what it printed; it prints it too, unless quiet. */
export function run(command, args = [], { env = {}, quiet = false, cwd } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn('npx', ['--no-install', command, ...args], {
      env: { ...process.env, ...env },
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
      if (code === 0) return resolve(output)
      if (quiet) process.stdout.write(output)
      reject(new Error(`${command} ${args.join(' ')} failed`))
    })
  })
}
