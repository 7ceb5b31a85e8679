/** A clip of so many seconds: one low tone as a WAV file. */
export function beep(seconds: number): Uint8Array {
  const rate = 8000
  const file = Buffer.alloc(44 + rate * seconds, 128)
  file.write('RIFF', 0)
  file.writeUInt32LE(file.length - 8, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  // Plain samples, one channel
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(rate, 24)
  file.writeUInt32LE(rate, 28)
  file.writeUInt16LE(1, 32)
  file.writeUInt16LE(8, 34)
  file.write('data', 36)
  file.writeUInt32LE(rate * seconds, 40)
  for (let at = 44; at < file.length; at += 1) file[at] = 128 + Math.round(40 * Math.sin((at * 2 * Math.PI * 330) / rate))
  return file
}
