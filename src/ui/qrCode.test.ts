/*
 * Draws the encoder's module grid as pixels and lets jsQR read it back. The grid's size proves
 * which version was chosen, and the decoded text proves the content.
 */
import jsQR from 'jsqr';
import { expect, test } from 'vitest';
import { codificaQr, MARGINE_QR } from './qrCode';

/** Reads the code as a camera would see it. */
function decode(modules: boolean[][]): string | undefined {
  const scale = 3;
  const side = (modules.length + 2 * MARGINE_QR) * scale;
  const pixels = new Uint8ClampedArray(side * side * 4).fill(255);
  for (let y = 0; y < side; y += 1) {
    for (let x = 0; x < side; x += 1) {
      // Around the code the indexes match no module, so the margin stays white.
      const dark = modules[Math.floor(y / scale) - MARGINE_QR]?.[Math.floor(x / scale) - MARGINE_QR];
      // Fills three of the four bytes, so that alpha stays 255.
      if (dark) pixels.fill(0, (y * side + x) * 4, (y * side + x) * 4 + 3);
    }
  }
  return jsQR(pixels, side, side)?.data;
}

const text = (bytes: number) => 'https://orvetta.example/r/?t=12&'.repeat(9).slice(0, bytes);

// The longest text of each version, and the shortest of the next.
test.each([
  [1, 14],
  [2, 26],
  [3, 42],
  [4, 62],
  [5, 84],
  [6, 106],
  [7, 122],
  [8, 152],
  [9, 180],
  [10, 213],
])('version %i holds %i bytes and can be read', (version, bytes) => {
  const written = text(bytes);
  const modules = codificaQr(written);
  expect(modules).toHaveLength(4 * version + 17);
  expect(decode(modules)).toBe(written);
  // One more byte needs the next version, 4 modules wider: 14 bytes fit in 21 modules, 15 need 25.
  if (version < 10) expect(codificaQr(`${written}!`)).toHaveLength(4 * version + 21);
  else expect(() => codificaQr(`${written}!`)).toThrow('Testo troppo lungo per il QR');
});

test('letters count by their bytes', () => {
  expect(decode(codificaQr('Caffè, però'))).toBe('Caffè, però');
  // `è` takes two bytes in UTF-8, so seven fill the 14 of version 1.
  expect(codificaQr('è'.repeat(7))).toHaveLength(21);
  expect(codificaQr('è'.repeat(8))).toHaveLength(25);
});
