import { inflateSync } from 'node:zlib';
import jsQR from 'jsqr';

/** Reads the QR code in a picture drawn by the platform. Works only for its own PNG files, whose layout is fixed. */
export function readQrPicture(png: Buffer): string | undefined {
  const width = png.readUInt32BE(16);
  const row = 1 + Math.ceil(width / 8);
  const bits = inflateSync(png.subarray(41, 41 + png.readUInt32BE(33)));
  const pixels = new Uint8ClampedArray(width * width * 4).fill(255);
  for (let index = 0; index < width * width; index += 1) {
    const [x, y] = [index % width, Math.floor(index / width)];
    const isWhite = (bits.readUInt8(y * row + 1 + (x >> 3)) >> (7 - (x & 7))) & 1;
    if (!isWhite) pixels.fill(0, index * 4, index * 4 + 3);
  }
  return jsQR(pixels, width, width)?.data;
}
