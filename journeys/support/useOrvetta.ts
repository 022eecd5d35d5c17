import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { Orvetta } from './orvetta';
import { closeIdleWindows } from './windows';

/**
 * Runs an Orvetta for the tests of this file. Its records go from test to test, its windows only on request. Tests of
 * how the app's code arrives ask for `newWindows`, which have read none of it.
 */
export function useOrvetta({ keepWindows = false, newWindows = false } = {}): Orvetta {
  const orvetta = new Orvetta();
  beforeAll(() => orvetta.start());
  if (newWindows) beforeEach(() => closeIdleWindows());
  afterEach(async () => {
    // A window left open goes on polling, and could take the refusal that the next test planned for its own.
    if (!keepWindows) await orvetta.closeWindows();
    orvetta.platform.disturbances.clear();
  });
  afterAll(() => orvetta.stop({ keepBrowser: true }));
  return orvetta;
}
