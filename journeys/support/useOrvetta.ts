import { afterAll, beforeAll, inject } from 'vitest';
import { Orvetta } from './orvetta';

/** Runs an Orvetta for the tests of this file. */
export function useOrvetta(): Orvetta {
  const orvetta = new Orvetta();
  beforeAll(() => orvetta.start(inject('browserAddress')));
  afterAll(() => orvetta.stop());
  return orvetta;
}
