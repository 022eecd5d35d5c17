import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { scriptBytesOf } from '../support/weight';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test("a table's page carries at most 150 KB of script, with all that it loads late", async () => {
  expect(await scriptBytesOf(orvetta, demoTableAddress(orvetta.platform))).toBeLessThanOrEqual(150_000);
});

test.each(['/', '/cliente/prenota/osteria-del-porto'])('%s at most 160 KB', async (path) => {
  expect(await scriptBytesOf(orvetta, orvetta.origin + path)).toBeLessThanOrEqual(160_000);
});
