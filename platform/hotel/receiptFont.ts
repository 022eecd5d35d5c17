import {
  beginText,
  endText,
  moveText,
  PDFHexString,
  setFontAndSize,
  showText,
  StandardFontEmbedder,
  type PDFDocument,
  type PDFPage,
} from 'pdf-lib';

/** Glyphs are named after their letter and its accent: "ć" is "cacute". */
const ACCENT_NAMES: Record<string, string[]> = {
  '\u0301': ['acute'],
  '\u0304': ['macron'],
  '\u0306': ['breve'],
  '\u0307': ['dotaccent'],
  '\u030a': ['ring'],
  '\u030b': ['hungarumlaut'],
  '\u030c': ['caron'],
  '\u0326': ['commaaccent'],
  '\u0327': ['cedilla', 'commaaccent'],
  '\u0328': ['ogonek'],
};
const STROKED: Record<string, string> = { Ł: 'Lslash', ł: 'lslash', Đ: 'Dcroat', đ: 'dcroat', ı: 'dotlessi' };

/** WinAnsiEncoding doesn't use the codes from 1 to 31. */
const FREE_CODES = 31;

/**
 * A standard font that can also write Central European names. All PDF readers have these glyphs, but pdf-lib's encoding
 * has no codes for them, so each one gets a free code when it is first used. Other letters lose their accent, or become
 * a question mark.
 */
export function receiptFont(pdf: PDFDocument, name: 'Helvetica' | 'Helvetica-Bold') {
  const standard = StandardFontEmbedder.for(name as Parameters<typeof StandardFontEmbedder.for>[0]);
  const added: string[] = [];
  const differences = pdf.context.obj([1]);
  const Encoding = { BaseEncoding: 'WinAnsiEncoding', Differences: differences };
  const font = pdf.context.register(
    pdf.context.obj({ Type: 'Font', Subtype: 'Type1', BaseFont: name, Encoding }),
  );

  function westernCode(letter: string): number | undefined {
    const point = letter.codePointAt(0) ?? 0;
    const { encoding } = standard;
    return encoding.canEncodeUnicodeCodePoint(point)
      ? encoding.encodeUnicodeCodePoint(point).code
      : undefined;
  }

  function addedCode(glyphs: string[]): number | undefined {
    const glyph = glyphs.find((one) => standard.font.getWidthOfGlyph(one));
    if (glyph && !added.includes(glyph) && added.length < FREE_CODES) {
      added.push(glyph);
      differences.push(pdf.context.obj(glyph));
    }
    return added.indexOf(glyph ?? '') + 1 || undefined;
  }

  function codeOf(letter: string): number {
    const [bare = '', accent = ''] = letter.normalize('NFD');
    const glyphs = STROKED[letter]
      ? [STROKED[letter]]
      : (ACCENT_NAMES[accent] ?? []).map((mark) => bare + mark);
    return westernCode(letter) ?? addedCode(glyphs) ?? westernCode(bare) ?? '?'.charCodeAt(0);
  }

  return {
    /** Works for Western characters only. */
    widthOf: (text: string, size: number) => standard.widthOfTextAtSize(text, size),
    write(page: PDFPage, text: string, x: number, y: number, size: number): void {
      const codes = Buffer.from(Array.from(text.normalize(), codeOf));
      page.pushOperators(
        beginText(),
        setFontAndSize(page.node.newFontDictionary(name, font), size),
        moveText(x, y),
        showText(PDFHexString.of(codes.toString('hex'))),
        endText(),
      );
    },
  };
}
