import { afterAll, beforeAll } from 'vitest';
import { Orvetta } from './orvetta';

/** Runs an Orvetta for the tests of this file. */
export function useOrvetta(): Orvetta {
  const orvetta = new Orvetta();
  beforeAll(() => orvetta.start());
  afterAll(() => orvetta.stop());
  return orvetta;
}
