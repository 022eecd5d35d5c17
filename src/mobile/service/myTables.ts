/** The tables for which this phone has sent an order tonight. */

export const MY_TABLES_STORAGE_KEY = 'brisko:mobile:tavoli-miei';
export const MY_TABLES_TTL_MINUTES = 720;

/** From a table's number to the moment of its last order. */
type SentAt = Record<string, number>;

function read(): SentAt {
  try {
    const stored: unknown = JSON.parse(localStorage.getItem(MY_TABLES_STORAGE_KEY) ?? '{}');
    if (typeof stored !== 'object' || stored === null || Array.isArray(stored)) return {};
    return Object.fromEntries(Object.entries(stored).filter(([, at]) => Number.isFinite(at)));
  } catch {
    return {};
  }
}

function write(tables: SentAt): void {
  try {
    localStorage.setItem(MY_TABLES_STORAGE_KEY, JSON.stringify(tables));
  } catch {
    // The tables look like a colleague's.
  }
}

export const rememberMyTable = (tableNumber: number) => write({ ...read(), [tableNumber]: Date.now() });

export function myTableNumbers(): Set<number> {
  const stored = Object.entries(read());
  const recent = stored.filter(([, at]) => Date.now() - at <= MY_TABLES_TTL_MINUTES * 60_000);
  if (recent.length < stored.length) write(Object.fromEntries(recent));
  return new Set(recent.map(([table]) => Number(table)).filter(Number.isInteger));
}
