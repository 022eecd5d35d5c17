import { fontOf, tablesOf, uint16s } from './fontTables.ts';

/**
 * Makes the pictogram font count as a colour font, because browsers draw pictograms followed by U+FE0F only with such a
 * font. The added tables say that every glyph has one layer, itself, in the colour of the text.
 */

const COLOUR_OF_THE_TEXT = 0xffff;

function glyphLayers(glyphs: number): Buffer {
  const header = uint16s(0, glyphs, 0, 14, 0, 14 + 6 * glyphs, glyphs);
  const ids = Array.from({ length: glyphs }, (_, id) => id);
  return Buffer.concat([
    header,
    uint16s(...ids.flatMap((id) => [id, id, 1])),
    uint16s(...ids.flatMap((id) => [id, COLOUR_OF_THE_TEXT])),
  ]);
}

/** A palette with a single black. It is never used, but browsers ignore the layers without it. */
const PALETTE = uint16s(0, 1, 1, 1, 0, 14, 0, 0, 0xff);

/** Returns the uncompressed font with colour tables, so that browsers also use it for pictograms with U+FE0F. */
export function withColourTables(font: Buffer): Buffer {
  const tables = tablesOf(font);
  const glyphs = tables.get('maxp')?.readUInt16BE(4) ?? 0;
  return fontOf(tables.set('COLR', glyphLayers(glyphs)).set('CPAL', PALETTE));
}
