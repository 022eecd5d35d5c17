import { localStore } from '../../core/browserStorage';
import { useAuth } from '../../core/session/staffSession';
import { isRecord } from '../../core/text/json';

/** The tables for which this phone has sent an order tonight. */

export const MY_TABLES_STORAGE_KEY = 'brisko:mobile:tavoli-miei';
export const MY_TABLES_TTL_MINUTES = 720;

/** Tells the members who share this phone apart, and the venues of one who has several. */
export function useMemberKey(): string {
  const { me } = useAuth();
  return `${me?.restaurantId}:${me?.email}`;
}

/** From a table's number to the moment of its last order. */
type SentAt = Record<string, number>;

/** Who has sent them: the next member on this phone begins with none. */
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
