import { crc32, deflateSync } from 'node:zlib';
import { codificaQr, MARGINE_QR } from '../../src/ui/qr/qrCode';

/** Draws black and white PNG pictures. */

const SIGNATURE = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]);
const MODULE_PIXELS = 12;

/** Draws the text as a QR code for printing. */
export function drawQrCode(text: string): Uint8Array {
  const modules = codificaQr(text);
  const side = (modules.length + 2 * MARGINE_QR) * MODULE_PIXELS;
  const moduleAt = (pixel: number) => Math.floor(pixel / MODULE_PIXELS) - MARGINE_QR;
  return writePng(side, side, (x, y) => modules[moduleAt(y)]?.[moduleAt(x)] === true);
}

export function writePng(
  width: number,
  height: number,
  isBlack: (x: number, y: number) => boolean,
): Uint8Array {
  // Each pixel is one bit. Each row starts with its filter byte, which is 0 for no filter.
  const rowLength = 1 + Math.ceil(width / 8);
  const pixels = Buffer.alloc(rowLength * height);
  for (let y = 0; y < height; y += 1) {
    for (let x = 0; x < width; x += 1) {
      const byte = y * rowLength + 1 + (x >>> 3);
      if (!isBlack(x, y)) pixels[byte] = (pixels[byte] ?? 0) | (0x80 >>> (x & 7));
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header[8] = 1;
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function chunk(type: string, data: Buffer): Buffer {
  const named = Buffer.concat([Buffer.from(type), data]);
  const framed = Buffer.alloc(named.length + 8);
  framed.writeUInt32BE(data.length, 0);
  named.copy(framed, 4);
  framed.writeUInt32BE(crc32(named), named.length + 4);
  return framed;
}
