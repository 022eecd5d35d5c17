import { useParams, useSearchParams } from 'react-router';
import { localStore } from '../core/browserStorage';
import { deviceTokenKey } from './deviceKeys';

/** The printed code on a table leads here: it names the venue and the table, and proves that one sits there. */
export interface TableLink {
  slug: string;
  /** As the address writes it. */
  table: string;
  qrToken: string;
}

/** Nothing for an address of which a part is missing. */
export function useTableLink(): TableLink | undefined {
  const { slug } = useParams();
  const [query] = useSearchParams();
  const table = query.get('t');
  const qrToken = query.get('qr');
  return slug && table && qrToken ? { slug, table, qrToken } : undefined;
}

/** Tells the orders of this phone from the others' at the table. Empty where the phone keeps nothing. */
export function getDeviceToken(table: string): string {
  const key = deviceTokenKey(table);
  const known = localStore.read(key);
  if (known) return known;
  localStore.write(key, randomUuidV4());
  return localStore.read(key) ?? '';
}

/** Also for pages that came over plain http, where browsers offer random bytes but no UUID. */
export function randomUuidV4(): string {
  const source = globalThis.crypto;
  if (source?.randomUUID) return source.randomUUID();
  if (!source) return '';
  const bytes = source.getRandomValues(new Uint8Array(16));
  bytes[6] = ((bytes[6] ?? 0) & 0x0f) | 0x40;
  bytes[8] = ((bytes[8] ?? 0) & 0x3f) | 0x80;
  const digits = [...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('');
  return digits.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}
