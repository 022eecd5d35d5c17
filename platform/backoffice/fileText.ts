/** Extracts the text of an uploaded file, so that the assistant can read it. */

type Extraction = { content: string; extractionStatus: 'OK' | 'EMPTY' | 'TRUNCATED' | 'FAILED' };

const LONGEST = 200_000;

const startsWith = (bytes: Uint8Array, ...start: number[]) =>
  start.every((byte, index) => bytes[index] === byte);

async function readPdf(bytes: Uint8Array): Promise<string> {
  const { extractText } = await import('unpdf');
  // Pass a copy, because the function makes the original bytes unusable.
  return (await extractText(Uint8Array.from(bytes))).text.join('\n');
}

const ENTITIES: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

/** Converts a formatted number to Italian: the library writes numbers of a sheet as Americans do ("€ 1,250.50"). */
const inItalian = (number: string) =>
  /^\D*\d+(,\d{3})*(\.\d+)?\D*$/.test(number)
    ? number.replace(/[.,]/g, (sign) => (sign === '.' ? ',' : '.'))
    : number;

/** Reads Word and Excel files. In a Word file, all paragraphs are in one XML document inside an archive. */
async function readOffice(bytes: Uint8Array): Promise<string> {
  const { CFB, read, utils } = await import('@e965/xlsx');
  const archive = CFB.read(Buffer.from(bytes), { type: 'buffer' });
  const body = CFB.find(archive, '/word/document.xml');
  if (body)
    return Buffer.from(body.content as Uint8Array)
      .toString('utf8')
      .replace(/<w:tab\/>/g, '\t')
      .replace(/<\/w:p>|<w:br\/>/g, '\n')
      .replace(/<[^>]+>/g, '')
      .replace(/&(amp|lt|gt|quot|apos);/g, (_, name: string) => ENTITIES[name] ?? '');
  if (CFB.find(archive, 'WordDocument')) throw new Error('The old format of Word is not read here.');
  return Object.values(read(bytes, { dateNF: 'dd/mm/yyyy' }).Sheets)
    .map((sheet) => {
      for (const cell of Object.values(sheet)) if (cell.t === 'n' && cell.w) cell.w = inItalian(cell.w);
      return utils.sheet_to_csv(sheet, { FS: ';' });
    })
    .join('\n');
}

async function readText(bytes: Uint8Array): Promise<string> {
  if (startsWith(bytes, 0x25, 0x50, 0x44, 0x46)) return readPdf(bytes);
  if (startsWith(bytes, 0x50, 0x4b) || startsWith(bytes, 0xd0, 0xcf, 0x11, 0xe0)) return readOffice(bytes);
  if (startsWith(bytes, 0xff, 0xfe)) return new TextDecoder('utf-16le').decode(bytes);
  if (startsWith(bytes, 0xfe, 0xff)) return new TextDecoder('utf-16be').decode(bytes);
  if (bytes.includes(0)) throw new Error('This is no text.');
  return new TextDecoder().decode(bytes);
}

export async function extractFileText(bytes: Uint8Array): Promise<Extraction> {
  try {
    const text = await readText(bytes);
    if (text.trim() === '') return { content: '', extractionStatus: 'EMPTY' };
    return text.length > LONGEST
      ? { content: text.slice(0, LONGEST), extractionStatus: 'TRUNCATED' }
      : { content: text, extractionStatus: 'OK' };
  } catch {
    return { content: '', extractionStatus: 'FAILED' };
  }
}
