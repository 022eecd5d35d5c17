import { randomUUID } from 'node:crypto';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { file } from '../kit/server';

/** Private files of a venue. They are stored unchanged, and only its staff can download them. */

export interface KeptFile {
  originalName: string;
  sizeBytes: number;
  /** The name under which the platform stores it. */
  storedAs: string;
}

const LARGEST = 10 * 1024 * 1024;

export async function readUpload(form: FormData, allowed: RegExp) {
  const sent = form.get('file');
  if (!sent || typeof sent === 'string') return refuse(400, 'Manca il file da caricare.');
  if (sent.size > LARGEST) return refuse(413, 'Il file supera il limite di 10 MB.');
  if (sent.size === 0) return refuse(400, 'Il file è vuoto.');
  if (!allowed.test(sent.name)) return refuse(415, 'Questo tipo di file non si può archiviare.');
  return { originalName: sent.name, bytes: new Uint8Array(await sent.arrayBuffer()) };
}

export function keepFile(
  platform: Platform,
  { originalName, bytes }: { originalName: string; bytes: Uint8Array },
): KeptFile {
  const storedAs = `document-${randomUUID()}`;
  platform.files.write(storedAs, bytes);
  return { originalName, sizeBytes: bytes.length, storedAs };
}

/** Sends the file as a download, so that the browser never displays it, whatever it contains. */
export function handOut(platform: Platform, storedAs: string | undefined) {
  const bytes = storedAs ? platform.files.read(storedAs) : undefined;
  if (!bytes) return refuse(404, 'Questo file non è più disponibile.');
  return file(bytes, 'application/octet-stream', {
    'Content-Disposition': 'attachment',
  });
}
