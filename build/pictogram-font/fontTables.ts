/** Reads and writes font files, which consist of named tables. */

/** Encodes two-byte numbers, which font tables consist of. */
export function uint16s(...values: number[]): Buffer {
  const table = Buffer.alloc(values.length * 2);
  values.forEach((value, at) => table.writeUInt16BE(value, at * 2));
  return table;
}

/**
 * Needs an uncompressed font: the table count is at byte 4, and 16-byte entries follow from byte
 * 12. The tables are views into `font`, not copies.
 */
export function tablesOf(font: Buffer): Map<string, Buffer> {
  const entries = Array.from({ length: font.readUInt16BE(4) }, (_, at) => 12 + 16 * at);
  return new Map(
    entries.map((entry) => {
      const start = font.readUInt32BE(entry + 8);
      return [
        font.toString('latin1', entry, entry + 4),
        font.subarray(start, start + font.readUInt32BE(entry + 12)),
      ];
    }),
  );
}

/**
 * Adds up four-byte words, wrapping at 32 bits. The length must be a multiple of four, or the last
 * read would run past the end, so `fontOf` pads first.
 */
function checksum(table: Buffer): number {
  let sum = 0;
  for (let at = 0; at < table.length; at += 4) sum = (sum + table.readUInt32BE(at)) >>> 0;
  return sum;
}

export function fontOf(tables: Map<string, Buffer>): Buffer {
  const names = [...tables.keys()].toSorted();
  const power = Math.floor(Math.log2(names.length));
  // The last three numbers help readers search the directory by halves: 12 tables give 128, 3 and
  // 64.
  const header = uint16s(1, 0, names.length, 16 * 2 ** power, power, 16 * (names.length - 2 ** power));
  const directory = Buffer.alloc(16 * names.length);
  let start = header.length + directory.length;
  const contents = names.map((name, at) => {
    const table = tables.get(name) ?? Buffer.alloc(0);
    const padded = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
    directory.write(name, 16 * at, 'latin1');
    [checksum(padded), start, table.length].forEach((value, field) =>
      directory.writeUInt32BE(value, 16 * at + 4 + 4 * field),
    );
    // The directory holds the true length, but the next table starts after the padding: 10 bytes
    // take up 12.
    start += padded.length;
    return padded;
  });
  return Buffer.concat([header, directory, ...contents]);
}
