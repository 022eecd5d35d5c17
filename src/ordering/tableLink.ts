import { useParams, useSearchParams } from 'react-router';
import { localStore } from '../core/browserStorage';
import { deviceTokenKey } from './deviceKeys';

/** The data in the QR code on a table: the venue, the table, and a token that proves that the guest is there. */
export interface TableLink {
  slug: string;
  /** As written in the URL. */
  table: string;
  qrToken: string;
}

/** Returns undefined if the URL lacks any of them. */
export function useTableLink(): TableLink | undefined {
  const { slug } = useParams();
  const [searchParams] = useSearchParams();
  const table = searchParams.get('t');
  const qrToken = searchParams.get('qr');
  return slug && table && qrToken ? { slug, table, qrToken } : undefined;
}

/** Returns a token that tells this phone's orders from the others at the table. Empty if the phone can't store it. */
export function getDeviceToken(table: string): string {
  const key = deviceTokenKey(table);
  const known = localStore.read(key);
  if (known) return known;
  localStore.write(key, randomUuidV4());
  return localStore.read(key) ?? '';
}

/** Also works on pages loaded over plain HTTP, where browsers offer random bytes, but no `randomUUID`. */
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
