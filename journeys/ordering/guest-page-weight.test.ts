import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { scriptBytesOf } from '../support/weight';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test("a table's page carries at most 180 KB of script, with all that it loads late", async () => {
  expect(await scriptBytesOf(orvetta, demoTableAddress(orvetta.platform))).toBeLessThanOrEqual(180_000);
});
