import { afterAll, afterEach, beforeAll } from 'vitest';
import { Orvetta } from './orvetta';

/** Runs an Orvetta for the tests of this file. Its records go from test to test, its windows only on request. */
export function useOrvetta({ keepWindows = false } = {}): Orvetta {
  const orvetta = new Orvetta();
  beforeAll(() => orvetta.start());
  afterEach(async () => {
    // A window left open goes on polling, and could take the refusal that the next test planned for its own.
    if (!keepWindows) await orvetta.closeWindows();
    orvetta.platform.disturbances.clear();
  });
  afterAll(() => orvetta.stop());
  return orvetta;
}
