import { LONG_TIMEOUT_MS } from './answers';
import { readList } from './apiClient';

/** Where a record can be read again, by a server that answers lists only. */
export interface ListedRecord {
  id: number;
  list: string;
  /** A short list of the newest, in which most are found. */
  newest?: string;
  createdAt?: string;
}

interface Row {
  id: number;
  createdAt?: string;
}

/** The record as it stands now; nothing once it is gone. The whole list is read only for what is too old for the short one. */
export async function findListed<Found extends Row>(
  { id, list, newest, createdAt }: ListedRecord,
  options: { timeout?: number; signal?: AbortSignal },
): Promise<Found | undefined> {
  const find = (rows: Found[]) => rows.find((row) => row.id === id);
  if (!newest) return find(await readList<Found>(list, options));
  const rows = await readList<Found>(newest, options);
  const isOlder = (row: Row) => Date.parse(row.createdAt ?? '') < Date.parse(createdAt ?? '');
  if (find(rows) || rows.some(isOlder)) return find(rows);
  return find(await readList<Found>(list, { ...options, timeout: LONG_TIMEOUT_MS }));
}
