/*
 * Checks the encoder by reading its codes back with the jsQR decoder. The texts lie at both ends
 * of each version's range, and the side of the code shows which version was chosen.
 */
import jsQR from 'jsqr';
import { expect, test } from 'vitest';
import { codificaQr, MARGINE_QR } from './qrCode';

/** Renders the code as an image, and reads it like a camera. */
function decode(modules: boolean[][]): string | undefined {
  const scale = 3;
  const side = (modules.length + 2 * MARGINE_QR) * scale;
  const pixels = new Uint8ClampedArray(side * side * 4).fill(255);
  for (let y = 0; y < side; y += 1) {
    for (let x = 0; x < side; x += 1) {
      // In the border, the indexes are negative or past the end, so the result is undefined and
      // the pixel stays white.
      const dark = modules[Math.floor(y / scale) - MARGINE_QR]?.[Math.floor(x / scale) - MARGINE_QR];
      if (dark) pixels.fill(0, (y * side + x) * 4, (y * side + x) * 4 + 3);
    }
  }
  return jsQR(pixels, side, side)?.data;
}

/**
 * These are ASCII characters, so the slice has as many bytes as letters.
 */
const text = (bytes: number) => 'https://orvetta.example/r/?t=12&'.repeat(9).slice(0, bytes);

// The shortest and the longest text of each version.
test.each([
  [1, 0, 14],
  [2, 15, 26],
  [3, 27, 42],
  [4, 43, 62],
  [5, 63, 84],
  [6, 85, 106],
  [7, 107, 122],
  [8, 123, 152],
  [9, 153, 180],
  [10, 181, 213],
])('version %i holds %i to %i bytes and can be read', (version, ...lengths) => {
  for (const written of lengths.map(text)) {
    const modules = codificaQr(written);
    expect(modules).toHaveLength(4 * version + 17);
    expect(decode(modules)).toBe(written);
  }
});

test('a text that is too long is refused', () => {
  expect(() => codificaQr(text(214))).toThrow('Testo troppo lungo per il QR');
});

test('the limit applies to bytes, not to letters', () => {
  expect(decode(codificaQr('Caffè, però'))).toBe('Caffè, però');
  // In UTF-8, è takes two bytes: seven make 14, which still fit version 1, and eight make 16,
  // which need version 2.
  expect(codificaQr('è'.repeat(7))).toHaveLength(21);
  expect(codificaQr('è'.repeat(8))).toHaveLength(25);
});
