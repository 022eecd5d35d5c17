/*
 * Guards the download size of guest pages: a table's page may load at most 150,000 bytes of
 * scripts, and the two addresses in the second test at most 160,000 bytes each.
 */
import { expect, test } from 'vitest';
import { demoTableAddress } from '../../platform/service/demo/diningRoom';
import { scriptBytesOf } from '../support/weight';
import { useOrvetta } from '../support/useOrvetta';

const orvetta = useOrvetta();

test("a table's page loads at most 150 KB of scripts, including late ones", async () => {
  expect(await scriptBytesOf(orvetta, demoTableAddress(orvetta.platform))).toBeLessThanOrEqual(150_000);
});

test.each(['/', '/cliente/prenota/osteria-del-porto'])('%s loads at most 160 KB of scripts', async (path) => {
  expect(await scriptBytesOf(orvetta, orvetta.origin + path)).toBeLessThanOrEqual(160_000);
});
