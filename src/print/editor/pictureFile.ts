/**
 * Writes an opaque picture as a PNG or a one-page PDF, which contain the same compressed rows. This runs in a worker,
 * because a placemat has twenty million pixels.
 */

export type PictureFormat = 'png' | 'pdf';

export interface PictureSize {
  width: number;
  height: number;
  /** The size on paper. */
  widthMm: number;
  heightMm: number;
}

const MIME = { png: 'image/png', pdf: 'application/pdf' };

/** The PNG filter that stores each byte as its difference from the one above. */
const UP = 2;

const ascii = (text: string) => new TextEncoder().encode(text);

export class PictureFile {
  readonly #size: PictureSize;
  readonly #compression = new CompressionStream('deflate');
  readonly #rows = this.#compression.writable.getWriter();
  readonly #compressed = new Response(this.#compression.readable).arrayBuffer();
  /** The last row that was added, with one number per pixel. */
  #above: Uint32Array;

  constructor(size: PictureSize) {
    this.#size = size;
    this.#above = new Uint32Array(size.width);
  }

  /** Adds the next rows, with four bytes per pixel. */
  async add({ buffer, length }: Uint8ClampedArray): Promise<void> {
    const { width } = this.#size;
    const pixels = new Uint32Array(buffer);
    const filtered = new Uint8Array((length / 4) * 3 + pixels.length / width);
    let to = 0;
    for (let start = 0; start < pixels.length; start += width) {
      const row = pixels.subarray(start, start + width);
      const above = this.#above;
      filtered[to++] = UP;
      for (let index = 0; index < width; index += 1, to += 3) {
        const pixel = row[index] as number;
        const over = above[index] as number;
        // Most pixels are the same as in the row above.
        if (pixel === over) continue;
        filtered[to] = pixel - over;
        filtered[to + 1] = (pixel >>> 8) - (over >>> 8);
        filtered[to + 2] = (pixel >>> 16) - (over >>> 16);
      }
      this.#above = row;
    }
    await this.#rows.write(filtered);
  }

  async finish(format: PictureFormat): Promise<Blob> {
    await this.#rows.close();
    const rows = new Uint8Array(await this.#compressed);
    const parts = format === 'png' ? pngOf(this.#size, rows) : pdfOf(this.#size, rows);
    return new Blob(parts, { type: MIME[format] });
  }
}

type Bytes = Uint8Array<ArrayBuffer>;

// ── PNG ─────────────────────────────────────────────────────────────────────────────────────────────

const CRC_TABLE = Uint32Array.from({ length: 256 }, (_, byte) => {
  let crc = byte;
  for (let bit = 0; bit < 8; bit += 1) crc = crc & 1 ? 0xedb88320 ^ (crc >>> 1) : crc >>> 1;
  return crc;
});

function crcOf(...parts: Bytes[]): number {
  let crc = 0xffffffff;
  for (const part of parts)
    for (const byte of part) crc = (CRC_TABLE[(crc ^ byte) & 0xff] as number) ^ (crc >>> 8);
  return ~crc >>> 0;
}

/** Returns each number as four bytes, in big-endian order. */
function uint32(...numbers: number[]): Bytes {
  const view = new DataView(new ArrayBuffer(numbers.length * 4));
  numbers.forEach((number, index) => view.setUint32(index * 4, number));
  return new Uint8Array(view.buffer);
}

const chunk = (name: string, data: Bytes): Bytes[] => [
  uint32(data.length),
  ascii(name),
  data,
  uint32(crcOf(ascii(name), data)),
];

function pngOf({ width, height, widthMm, heightMm }: PictureSize, rows: Bytes): Bytes[] {
  const perMetre = (px: number, mm: number) => Math.round((px / mm) * 1000);
  const BITS_RGB = [8, 2, 0, 0, 0];
  const METRES = 1;
  return [
    Uint8Array.of(0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a),
    ...chunk('IHDR', Uint8Array.of(...uint32(width, height), ...BITS_RGB)),
    // Without the resolution, other programs would assume that of a screen.
    ...chunk('pHYs', Uint8Array.of(...uint32(perMetre(width, widthMm), perMetre(height, heightMm)), METRES)),
    ...chunk('IDAT', rows),
    ...chunk('IEND', new Uint8Array()),
  ];
}

// ── PDF ─────────────────────────────────────────────────────────────────────────────────────────────

const POINTS_PER_MM = 72 / 25.4;

function pdfOf({ width, height, widthMm, heightMm }: PictureSize, rows: Bytes): Bytes[] {
  const [across, down] = [widthMm, heightMm].map((mm) => (mm * POINTS_PER_MM).toFixed(3));
  const drawing = ascii(`q ${across} 0 0 ${down} 0 0 cm /Sheet Do Q`);
  const objects: [dictionary: string, stream?: Bytes][] = [
    ['/Type /Catalog /Pages 2 0 R'],
    ['/Type /Pages /Kids [3 0 R] /Count 1'],
    [
      `/Type /Page /Parent 2 0 R /MediaBox [0 0 ${across} ${down}] /Contents 4 0 R /Resources << /XObject << /Sheet 5 0 R >> >>`,
    ],
    ['', drawing],
    [
      `/Type /XObject /Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /FlateDecode /DecodeParms << /Predictor 15 /Colors 3 /Columns ${width} >>`,
      rows,
    ],
  ];

  const parts: Bytes[] = [];
  let length = 0;
  function write(part: string | Bytes): void {
    const bytes = typeof part === 'string' ? ascii(part) : part;
    parts.push(bytes);
    length += bytes.length;
  }

  write('%PDF-1.4\n');
  const places = objects.map(([dictionary, stream], index) => {
    const place = length;
    write(`${index + 1} 0 obj\n<< ${dictionary}${stream ? ` /Length ${stream.length}` : ''} >>\n`);
    if (stream) {
      write('stream\n');
      write(stream);
      write('\nendstream\n');
    }
    write('endobj\n');
    return place;
  });
  const start = length;
  const count = objects.length + 1;
  // Each line of this table must have exactly 20 bytes.
  const lines = places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('');
  write(`xref\n0 ${count}\n0000000000 65535 f \n${lines}`);
  write(`trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`);
  return parts;
}
