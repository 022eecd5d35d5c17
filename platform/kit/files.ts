import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Files by name. The names are the platform's own: none that a client sent ever becomes a path. */
export class FileStore {
  readonly #folder: string | undefined;
  readonly #memory = new Map<string, Uint8Array>();

  /** Without a folder the files last as long as the process. */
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
