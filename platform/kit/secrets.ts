import { createHash, createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

export const newSecret = () => randomBytes(32).toString('base64url');

/** Stands in the address of a printed code: a shorter one makes coarser squares, which a phone reads from further. */
export const newCodeSecret = () => newSecret().slice(0, 16);

/** For secrets that are long and random: those are recognised by their hash and never stored. */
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
