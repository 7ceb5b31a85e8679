import { readFile } from 'node:fs/promises'
import { join } from 'node:path'

export type FileKind = 'image' | 'video' | 'audio'

export interface StoredFile {
  id: number
  kind: FileKind | 'app'
  /** What stands behind /files/ in its address. */
  name: string
  type: string
  /** Uploaded bytes; the pictures of the little world are read from the folder `pictures`. */
  bytes?: Uint8Array
  /** The name of its small copy */
  thumbnail?: string
}

const TYPES: Record<string, string> = {
  svg: 'image/svg+xml',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  webp: 'image/webp',
  mp4: 'video/mp4',
  webm: 'video/webm',
  mp3: 'audio/mpeg',
  aac: 'audio/aac',
  wav: 'audio/wav',
}

const endingOf = (name: string) => /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? ''

/** Every stored file; records refer to them by id. */
export class Files {
  private readonly byId = new Map<number, StoredFile>()
  private readonly byName = new Map<string, StoredFile>()

  constructor(private readonly nextId: () => number) {}

  private keep(file: StoredFile): StoredFile {
    this.byId.set(file.id, file)
    this.byName.set(file.name, file)
    return file
  }

  /** The file id of a picture (or clip) in server/pictures, named by its path there. */
  picture(path: string, kind: FileKind = 'image'): number {
    const name = `pictures/${path}`
    const known = this.byName.get(name)
    return (known ?? this.keep({ id: this.nextId(), kind, name, type: TYPES[endingOf(path)] ?? '' })).id
  }

  upload(kind: StoredFile['kind'], original: string, type: string, bytes: Uint8Array, small?: Uint8Array): StoredFile {
    const id = this.nextId()
    const ending = endingOf(original) || type.replace(/^\w+\/(\w+).*/, '$1') || 'bin'
    const thumbnail = small && `${kind}/${id}-small.jpg`
    if (thumbnail) this.byName.set(thumbnail, { id, kind, name: thumbnail, type: 'image/jpeg', bytes: small })
    return this.keep({ id, kind, name: `${kind}/${id}.${ending}`, type: type || TYPES[ending] || '', bytes, thumbnail })
  }

  get(id: number): StoredFile | undefined {
    return this.byId.get(id)
  }

  named(name: string): StoredFile | undefined {
    return this.byName.get(name)
  }

  async read(file: StoredFile): Promise<Uint8Array | undefined> {
    return file.bytes ?? readFile(join('server', file.name)).catch(() => undefined)
  }
}
