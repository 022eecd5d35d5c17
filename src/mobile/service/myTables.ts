import { localStore } from '../../core/browserStorage';
import { isRecord } from '../../core/text/json';

/** The tables for which this phone has sent an order tonight. */

export const MY_TABLES_STORAGE_KEY = 'brisko:mobile:tavoli-miei';
export const MY_TABLES_TTL_MINUTES = 720;

/** From a table's number to the moment of its last order. */
type SentAt = Record<string, number>;

function read(): SentAt {
  const stored = Object.entries(localStore.readJson(MY_TABLES_STORAGE_KEY, isRecord) ?? {});
  return Object.fromEntries(stored.filter(([, at]) => Number.isFinite(at))) as SentAt;
}

const write = (tables: SentAt) => localStore.writeJson(MY_TABLES_STORAGE_KEY, tables);

export const rememberMyTable = (tableNumber: number) => write({ ...read(), [tableNumber]: Date.now() });

export function myTableNumbers(): Set<number> {
  const stored = Object.entries(read());
  const recent = stored.filter(([, at]) => Date.now() - at <= MY_TABLES_TTL_MINUTES * 60_000);
  if (recent.length < stored.length) write(Object.fromEntries(recent));
  return new Set(recent.map(([table]) => Number(table)).filter(Number.isInteger));
}
