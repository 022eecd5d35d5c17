import { localStore } from '../../core/browserStorage';
import { useAuth } from '../../core/session/staffSession';
import { isRecord } from '../../core/text/json';

/** Remembers the tables for which this phone has sent an order tonight. */

export const MY_TABLES_STORAGE_KEY = 'brisko:mobile:tavoli-miei';
export const MY_TABLES_TTL_MINUTES = 720;

/** Returns a key that tells apart members who share this phone, and the venues of a member who has several. */
export function useMemberKey(): string {
  const { me } = useAuth();
  return `${me?.restaurantId}:${me?.email}`;
}

/** The time of the last order, by table number. */
type SentAt = Record<string, number>;

/** The key for the member who has sent the orders. The next member on this phone starts without tables. */
const MEMBER = 'member';

function read(member: string): SentAt {
  const stored = localStore.readJson(MY_TABLES_STORAGE_KEY, isRecord) ?? {};
  if (stored[MEMBER] !== member) return {};
  return Object.fromEntries(Object.entries(stored).filter(([, at]) => Number.isFinite(at))) as SentAt;
}

const write = (member: string, tables: SentAt) =>
  localStore.writeJson(MY_TABLES_STORAGE_KEY, { ...tables, [MEMBER]: member });

export const rememberMyTable = (member: string, tableNumber: number) =>
  write(member, { ...read(member), [tableNumber]: Date.now() });

export function myTableNumbers(member: string): Set<number> {
  const stored = Object.entries(read(member));
  const recent = stored.filter(([, at]) => Date.now() - at <= MY_TABLES_TTL_MINUTES * 60_000);
  if (recent.length < stored.length) write(member, Object.fromEntries(recent));
  return new Set(recent.map(([table]) => Number(table)).filter(Number.isInteger));
}
