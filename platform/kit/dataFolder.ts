import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** The file that marks a folder as in use. Two servers in one folder would overwrite each other's records. */

const noteIn = (folder: string) => join(folder, 'server.pid');

/** Returns why no server can start in this folder now, or undefined if one can. */
export function whyFolderIsTaken(folder: string): string | undefined {
  try {
    const pid = Number(readFileSync(noteIn(folder), 'utf8'));
    if (pid === process.pid) return undefined;
    // Signal 0 does nothing, but throws if there is no such process.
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
