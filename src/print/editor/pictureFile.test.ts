/*
 * Writes a picture of 2 × 3 pixels in both formats, looks for the paper size in the bytes, then
 * inflates the rows and undoes the filter by hand to get the pixels back.
 */
import { inflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { PictureFile } from './pictureFile';

const SIZE = { width: 2, height: 3, widthMm: 10, heightMm: 15 };
/**
 * From the second row to the third, 1 falls to 0, so the stored difference wraps to 255.
 */
const ROWS = [
  [1, 2, 3, 255, 4, 5, 6, 255],
  [1, 2, 3, 255, 9, 9, 9, 255],
  [0, 0, 0, 255, 9, 9, 9, 255],
];

test.each([
  ['png', 'pHYs\0\0\0\xc8\0\0\0\xc8\x01', 'IDAT'],
  ['pdf', '/MediaBox [0 0 28.346 42.520]', 'stream\n'],
] as const)('a %s keeps its paper size and every pixel', async (format, size, beforeRows) => {
  // Rows are added in two calls, so the third row must be compared with one from an earlier call.
  const file = new PictureFile(SIZE);
  await file.add(Uint8ClampedArray.from(ROWS.slice(0, 2).flat()));
  await file.add(Uint8ClampedArray.from(ROWS.slice(2).flat()));
  const bytes = Buffer.from(await (await file.finish(format)).arrayBuffer());
  expect(bytes.toString('latin1')).toContain(size);

  // Compressed data starts with an "x".
  const start = bytes.indexOf(`${beforeRows}x`) + beforeRows.length;
  const rows = inflateSync(bytes.subarray(start));
  const above = [0, 0, 0, 0, 0, 0];
  const read = ROWS.map((_, row) => {
    above.forEach((value, index) => (above[index] = (value + rows[row * 7 + index + 1]!) % 256));
    return [...above];
  });
  expect(read).toEqual(ROWS.map((row) => row.filter((_, index) => index % 4 < 3)));
});
