import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { twoDigits } from '../../src/core/text/dates';
import { Orvetta } from './orvetta';
import { closeIdleWindows } from './windows';

interface OrvettaOptions {
  keepWindows?: boolean;
  newWindows?: boolean;
  /** Sets the platform's clock, not the browser's, to this hour of today in Italy: at night the kitchens are closed. */
  hour?: number;
}

/**
 * Runs an Orvetta for the tests of this file. Its records go from test to test, its windows only on request. Tests of
 * how the app's code arrives ask for `newWindows`, which have read none of it.
 */
export function useOrvetta({ keepWindows = false, newWindows = false, hour }: OrvettaOptions = {}): Orvetta {
  const orvetta = new Orvetta();
  beforeAll(async () => {
    await orvetta.start();
    if (hour !== undefined) orvetta.platform.clock.goTo(`${twoDigits(hour)}:00`);
  });
  if (newWindows) beforeEach(() => closeIdleWindows());
  afterEach(async () => {
    // A window left open goes on polling, and could take the refusal that the next test planned for its own.
    if (!keepWindows) await orvetta.closeWindows();
    orvetta.platform.disturbances.clear();
  });
  afterAll(() => orvetta.stop({ keepBrowser: true }));
  return orvetta;
}
