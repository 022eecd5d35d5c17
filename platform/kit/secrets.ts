import { createHash, createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

export const newSecret = () => randomBytes(32).toString('base64url');

/** A secret for the address in a QR code. It is short, because phones can read a coarser code from further away. */
export const newCodeSecret = () => newSecret().slice(0, 16);

/** Hashes a secret for storage. Only for long, random ones: passwords need `hashPassword`. */
export const fingerprint = (secret: string) => createHash('sha256').update(secret).digest('base64url');

export const signature = (text: string, key: string) =>
  createHmac('sha256', key).update(text).digest('base64url');

export function sameText(left: string, right: string): boolean {
  const [a, b] = [Buffer.from(left), Buffer.from(right)];
  return a.length === b.length && timingSafeEqual(a, b);
}

const derive = (password: string, salt: string) => scryptSync(password, salt, 32).toString('base64url');

export function hashPassword(password: string): string {
  const salt = randomBytes(16).toString('base64url');
  return `${salt}.${derive(password, salt)}`;
}

export function isPassword(password: string, hash: string): boolean {
  const [salt = '', derived = ''] = hash.split('.');
  return sameText(derive(password, salt), derived);
}
