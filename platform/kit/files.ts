import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Stores files by name. The platform creates all names itself: a name sent by a client must never become a path. */
export class FileStore {
  readonly #folder: string | undefined;
  readonly #memory = new Map<string, Uint8Array>();

  /** Without a folder, files are only kept in memory. */
  constructor(folder?: string) {
    this.#folder = folder;
    if (folder) mkdirSync(folder, { recursive: true });
  }

  write(name: string, bytes: Uint8Array): void {
    if (this.#folder) writeFileSync(join(this.#folder, name), bytes);
    else this.#memory.set(name, bytes);
  }

  read(name: string): Uint8Array | undefined {
    if (!this.#folder) return this.#memory.get(name);
    const path = join(this.#folder, name);
    return existsSync(path) ? readFileSync(path) : undefined;
  }

  remove(name: string): void {
    if (this.#folder) rmSync(join(this.#folder, name), { force: true });
    else this.#memory.delete(name);
  }
}
