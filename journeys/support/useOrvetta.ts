import { afterAll, afterEach, beforeAll, beforeEach } from 'vitest';
import { twoDigits } from '../../src/core/text/dates';
import { Orvetta } from './orvetta';
import { closeIdleWindows } from './windows';

interface OrvettaOptions {
  keepWindows?: boolean;
  newWindows?: boolean;
  /** Sets the platform's clock, not the browser's, to this hour in Italy, because kitchens are closed at night. */
  hour?: number;
}

/**
 * Runs Orvetta for the tests of a file. They share its records, and with `keepWindows` also its windows. Tests of how
 * the app's code is loaded need `newWindows`, because used windows have it in their cache.
 */
export function useOrvetta({ keepWindows = false, newWindows = false, hour }: OrvettaOptions = {}): Orvetta {
  const orvetta = new Orvetta();
  beforeAll(async () => {
    await orvetta.start();
    if (hour !== undefined) orvetta.platform.clock.goTo(`${twoDigits(hour)}:00`);
  });
  if (newWindows) beforeEach(() => closeIdleWindows());
  afterEach(async () => {
    // An open window keeps polling, and could use up a failure that is planned for the next test.
    if (!keepWindows) await orvetta.closeWindows();
    orvetta.platform.disturbances.clear();
  });
  afterAll(() => orvetta.stop({ keepBrowser: true }));
  return orvetta;
}
