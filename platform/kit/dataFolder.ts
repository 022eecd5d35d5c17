import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/**
 * A server keeps its records in memory and writes them down whole, so two on one folder would overwrite each other.
 * Each notes its process there, and removes the note when it ends.
 */

const noteIn = (folder: string) => join(folder, 'server.pid');

/** Why no server may start on this folder now; undefined where one may. */
export function whyFolderIsTaken(folder: string): string | undefined {
  try {
    const pid = Number(readFileSync(noteIn(folder), 'utf8'));
    if (pid === process.pid) return undefined;
    // 0 sends nothing, and fails where there is no such process.
    process.kill(pid, 0);
    return `Another Orvetta (process ${pid}) is using the records in ${folder}. Stop it, or name another folder: DATA_DIR=.data-2`;
  } catch {
    return undefined;
  }
}

export function takeFolder(folder: string): void {
  mkdirSync(folder, { recursive: true });
  writeFileSync(noteIn(folder), String(process.pid));
  process.once('exit', () => rmSync(noteIn(folder), { force: true }));
}
