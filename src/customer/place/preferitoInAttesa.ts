import { sessionStore } from '../../core/browserStorage';
import { isRecord, isText } from '../../core/text/json';

/** Remembers through the sign-in that a heart was tapped while signed out. */
export interface PreferitoInAttesa {
  slug: string;
  nome: string;
  /** The page on which the heart was tapped, without its query. */
  percorso: string;
  /** The time of the tap. */
  a: number;
}

const KEY = 'bk:preferito-in-attesa';
const LASTS_MS = 900_000;

const isWaiting = (value: unknown): value is PreferitoInAttesa =>
  isRecord(value) &&
  [value.slug, value.nome, value.percorso].every(isText) &&
  typeof value.a === 'number' &&
  Date.now() - value.a <= LASTS_MS;

export const keepWaitingFavorite = (heart: Omit<PreferitoInAttesa, 'a'>) =>
  sessionStore.writeJson(KEY, { ...heart, a: Date.now() });

/** Returns the heart for this page only once. One for another page keeps waiting. */
export function takeWaitingFavorite(path: string): PreferitoInAttesa | undefined {
  const heart = sessionStore.readJson(KEY, isWaiting);
  if (heart && heart.percorso !== path) return undefined;
  sessionStore.remove(KEY);
  return heart;
}
