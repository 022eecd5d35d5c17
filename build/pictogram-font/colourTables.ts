import { fontOf, tablesOf, uint16s } from './fontTables.ts';

/**
 * Browsers keep a pictogram that is followed by U+FE0F for a coloured font, and a font counts as coloured by
 * its tables alone. These say that every glyph has one layer, itself, in the colour of the text around it.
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

/** One palette of one black. Nothing uses it, but the layers are not read without. */
const PALETTE = uint16s(0, 1, 1, 1, 0, 14, 0, 0, 0xff);

/** The same font, uncompressed as it comes, for which pictograms with U+FE0F are its own too. */
export function withColourTables(font: Buffer): Buffer {
  const tables = tablesOf(font);
  const glyphs = tables.get('maxp')?.readUInt16BE(4) ?? 0;
  return fontOf(tables.set('COLR', glyphLayers(glyphs)).set('CPAL', PALETTE));
}
