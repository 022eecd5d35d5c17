import { LONG_TIMEOUT_MS } from './answers';
import { readList } from './apiClient';

/** Tells where to find a record that the server returns only as part of a list. */
export interface ListedRecord {
  id: number;
  list: string;
  /** A shorter list with only the newest records. It is read first, because the record is usually in it. */
  newest?: string;
  createdAt?: string;
}

interface Row {
  id: number;
  createdAt?: string;
}

/** Returns the record, if it still exists. Reads the whole list only if the short one doesn't go back far enough. */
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
