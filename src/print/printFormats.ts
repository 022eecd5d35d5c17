/** The paper formats of each printed product. A pixel on the screen is 1/96 of an inch. */

export interface PrintFormat {
  id: string;
  description: string;
  widthMm: number;
  heightMm: number;
  /**
   * Derived from the millimetres by `format` and rounded to whole pixels. `describePrintSize`
   * recognizes a format by these two numbers alone.
   */
  widthPx: number;
  heightPx: number;
  hint?: string;
  /** Only for folded sheets. */
  panels?: number;
  /**
   * Tells apart two formats that otherwise have the same measures.
   */
  isRound?: boolean;
}

/**
 * The title and the note are optional, so that a product with a plain list of formats can be a
 * single group without a heading.
 */
export interface PrintFormatGroup {
  title?: string;
  note?: string;
  formats: readonly PrintFormat[];
}

/**
 * An inch is 25.4 mm, so a millimetre is about 3.78 pixels.
 */
export const PX_PER_MM = 96 / 25.4;

/**
 * For example, 210 mm is 793.7 and becomes 794 px, and 297 mm is 1122.5 and becomes 1123 px.
 * Projects keep these rounded sizes and are matched by exact equality, so with another rounding
 * existing projects would no longer find their format.
 */
export const mmToPx = (mm: number) => Math.round(mm * PX_PER_MM);
/**
 * Undoes `mmToPx` for whole millimetres: its rounding shifts a size by at most half a pixel, about
 * 0.13 mm, which this rounding removes. 794 px is 210.08 mm and gives 210.
 */
const pxToMm = (px: number) => Math.round(px / PX_PER_MM);

type More = Pick<PrintFormat, 'hint' | 'panels' | 'isRound'>;

/**
 * Computes the pixels from the millimetres, so the two can't disagree. `more` is spread last, but
 * its type only admits the hint, the panels and the round flag, so it can't overwrite a measure.
 */
const format = (
  id: string,
  description: string,
  widthMm: number,
  heightMm: number,
  more: More = {},
): PrintFormat => ({
  id,
  description,
  widthMm,
  heightMm,
  widthPx: mmToPx(widthMm),
  heightPx: mmToPx(heightMm),
  ...more,
});

/**
 * The descriptions name the short side first, but the arguments are width and then height, so
 * these sheets lie in landscape: "210 × 297 mm (A4)" is 297 wide and 210 high, or 1123 × 794 px.
 */
const PLACEMATS = [
  format('A4', '210 × 297 mm (A4)', 297, 210),
  format('GASTRONORM', '280 × 470 mm (Gastronorm)', 470, 280),
  format('A3', '297 × 420 mm (A3)', 420, 297),
  format('300x400', '300 × 400 mm', 400, 300),
  format('310x430', '310 × 430 mm', 430, 310),
  format('EURONORM', '320 × 470 mm (Euronorm)', 470, 320),
  format('XL', '340 × 480 mm (XL)', 480, 340),
];

const TABLECLOTHS = [
  format('600x600', '600 × 600 mm', 600, 600),
  format('700x700', '700 × 700 mm', 700, 700),
  format('700x1000', '700 × 1000 mm', 700, 1000),
];

const COASTERS = [
  format('round93', 'Rotondo 93 × 93 mm', 93, 93, { isRound: true }),
  format('square93', 'Quadrato 93 × 93 mm', 93, 93),
];

/**
 * Several shapes share a size: 297 × 420 mm is offered as a rectangle, a cylinder and a hexagon.
 * The prefix in the id keeps them apart, as the size can't.
 */
const TABLE_DISPLAYS: readonly PrintFormatGroup[] = [
  {
    title: 'Rettangolari',
    formats: [
      format('rect-148x210', '148 × 210 mm (A5)', 148, 210),
      format('rect-150x150', '150 × 150 mm', 150, 150),
      format('rect-210x297-promo', '210 × 297 mm (A4) Promo', 210, 297),
      format('rect-297x420', '297 × 420 mm (A3)', 297, 420),
    ],
  },
  { title: 'Piramide', formats: [format('pyr-218x256', '218 × 256 mm', 218, 256)] },
  {
    title: 'Triangolari',
    formats: [
      format('tri-108x419', '108 × 419 mm', 108, 419),
      format('tri-98x422', '98 × 422 mm', 98, 422),
      format('tri-108x470', '108 × 470 mm', 108, 470),
      format('tri-301x411', '301 × 411 mm', 301, 411),
      format('tri-148x285', '148 × 285 mm', 148, 285),
      format('tri-149x351', '149 × 351 mm', 149, 351),
      format('tri-127x419', '127 × 419 mm', 127, 419),
    ],
  },
  {
    title: 'Cilindrici',
    formats: [
      format('cyl-210x297', '210 × 297 mm (A4)', 210, 297),
      format('cyl-297x420', '297 × 420 mm (A3)', 297, 420),
      format('cyl-148x297', '148 × 297 mm', 148, 297),
    ],
  },
  {
    title: 'Esagonali',
    formats: [
      format('hex-210x297', '210 × 297 mm (A4)', 210, 297),
      format('hex-297x420', '297 × 420 mm (A3)', 297, 420),
    ],
  },
];

/**
 * The measures of a folded format are those of the open sheet, and `panels` divides its width: 297
 * mm in three gives 99 mm each, 420 mm in four gives 105 mm. Folded and flat formats can therefore
 * have the same size, and differ only in their id, panels and texts.
 */
const MENU_SHEETS: readonly PrintFormatGroup[] = [
  {
    title: 'Foglio singolo',
    note: 'Un foglio piatto, una facciata stampata.',
    formats: [
      format('a4', '210 × 297 mm (A4) verticale', 210, 297, { hint: 'Il classico menu su foglio.' }),
      format('a4-landscape', '297 × 210 mm (A4) orizzontale', 297, 210, {
        hint: 'Foglio disteso, due colonne comode.',
      }),
      format('a3', '297 × 420 mm (A3) verticale', 297, 420, { hint: 'Foglio grande, molte portate.' }),
      format('a3-landscape', '420 × 297 mm (A3) orizzontale', 420, 297, { hint: 'Foglio grande disteso.' }),
    ],
  },
  {
    title: 'Volantino',
    note: 'Poche voci, titolo forte: si legge in piedi, si distribuisce.',
    formats: [
      format('flyer-a5', '148 × 210 mm (A5) volantino', 148, 210, {
        hint: 'Mezzo A4: promozioni e menu del giorno.',
      }),
      format('flyer-a6', '105 × 148 mm (A6) volantino', 105, 148, {
        hint: 'Cartolina da banco o da asporto.',
      }),
      format('flyer-dl', '99 × 210 mm (DL) volantino', 99, 210, {
        hint: 'Formato busta, sta nel portamenu.',
      }),
    ],
  },
  {
    title: 'A colonna',
    note: 'Striscia alta e stretta, una colonna sola dall’alto in basso.',
    formats: [
      format('column-a4', '105 × 297 mm colonna (mezzo A4)', 105, 297, {
        hint: 'Lista dei vini, taglieri, cocktail.',
      }),
      format('column-a3', '99 × 420 mm colonna alta', 99, 420, { hint: 'Colonna lunga per liste corpose.' }),
    ],
  },
  {
    title: 'Ripiegato',
    note: 'La misura è quella del foglio APERTO: l’AI disegna il piano di stampa piatto, con le ante separate dalle pieghe.',
    formats: [
      format('bifold-a4', 'A4 piegato in 2 — aperto 297 × 210 mm', 297, 210, {
        panels: 2,
        hint: '2 ante: libretto formato A5.',
      }),
      format('bifold-a3', 'A3 piegato in 2 (libretto A4) — aperto 420 × 297 mm', 420, 297, {
        panels: 2,
        hint: '2 ante da 210 mm: libretto formato A4.',
      }),
      format('trifold-a4', 'A4 a 3 ante — aperto 297 × 210 mm', 297, 210, {
        panels: 3,
        hint: '3 ante da 99 mm, chiusura a portafoglio.',
      }),
      format('trifold-a3', 'A3 a 3 ante — aperto 420 × 297 mm', 420, 297, {
        panels: 3,
        hint: '3 ante da 140 mm, più spazio per anta.',
      }),
      format('zfold-a4', 'A4 a soffietto 3 ante — aperto 297 × 210 mm', 297, 210, {
        panels: 3,
        hint: '3 ante a fisarmonica: si apre a scalare.',
      }),
      format('zfold-a3', 'A3 a soffietto 4 ante — aperto 420 × 297 mm', 420, 297, {
        panels: 4,
        hint: '4 ante da 105 mm a fisarmonica.',
      }),
    ],
  },
  {
    title: 'Tovaglietta',
    note: 'Il menu stampato sulla tovaglietta del coperto: si legge mentre si aspetta.',
    formats: [
      format('mat-420x297', 'Tovaglietta 420 × 297 mm', 420, 297, { hint: 'Misura classica del coperto.' }),
      format('mat-350x250', 'Tovaglietta 350 × 250 mm', 350, 250, {
        hint: 'Tovaglietta piccola, bar e caffetterie.',
      }),
    ],
  },
];

/**
 * Products without headings are wrapped in one untitled group, so that each product can be read in
 * the same way. `satisfies` checks the groups but keeps the exact keys, from which `PrintProduct`
 * is derived: a key added here extends that type.
 */
export const PRINT_FORMATS = {
  PLACEMAT: [{ formats: PLACEMATS }],
  TABLECLOTH: [{ formats: TABLECLOTHS }],
  COASTER: [{ formats: COASTERS }],
  TABLE_DISPLAY: TABLE_DISPLAYS,
  MENU_SHEET: MENU_SHEETS,
} satisfies Record<string, readonly PrintFormatGroup[]>;

export type PrintProduct = keyof typeof PRINT_FORMATS;

/**
 * A project's type is just a string and may belong to a sheet that has no formats here. This check
 * narrows it, so that `formatsOf` can be called.
 */
const isPrintProduct = (type: string): type is PrintProduct => type in PRINT_FORMATS;

/**
 * Flattens the groups in the order of their declaration and drops their titles and notes.
 */
export const formatsOf = (product: PrintProduct): readonly PrintFormat[] =>
  PRINT_FORMATS[product].flatMap(({ formats }: PrintFormatGroup) => formats);

interface Sized {
  templateType: string;
  widthPx: number;
  heightPx: number;
}

/**
 * Takes pixels, and gives millimetres: 1123 and 794 become "297 × 210 mm". The order of the sides
 * is the caller's.
 */
const inMm = (...sides: number[]) => `${sides.map(pxToMm).join(' × ')} mm`;

/** Describes a project's size. For displays and menus, it only names the format if no other one has the same size. */
export function describePrintSize({ templateType, widthPx, heightPx }: Sized): string {
  // Without a list of formats there is nothing to match, so the size stays in pixels, as it was
  // given.
  if (!isPrintProduct(templateType)) return `${widthPx}×${heightPx}px`;
  // Width and height are compared separately, so the portrait and the landscape version of a paper
  // are different formats.
  const same = formatsOf(templateType).filter(
    (paper) => paper.widthPx === widthPx && paper.heightPx === heightPx,
  );
  // In these two products a size can be ambiguous. A menu of 1123 × 794 px fits the landscape A4
  // and three folded A4 sheets, so it is described as "297 × 210 mm"; one of 559 × 794 px only
  // fits the A5 flyer, and gets that name.
  const isGrouped = templateType === 'TABLE_DISPLAY' || templateType === 'MENU_SHEET';
  if (same[0] && (same.length === 1 || !isGrouped)) return same[0].description;
  if (templateType === 'COASTER') return '93 × 93 mm';
  // A placemat that matches no format is described with its long side first, however it is turned:
  // both 1000 × 800 px and 800 × 1000 px give "265 × 212 mm". Other products keep width before
  // height.
  return templateType === 'PLACEMAT'
    ? inMm(Math.max(widthPx, heightPx), Math.min(widthPx, heightPx))
    : inMm(widthPx, heightPx);
}

/** The sizes in which the AI can draw. The images are then cropped to the paper. */
const AI_IMAGE_SIZES = [
  { name: '1536x1024', ratio: 1.5 },
  { name: '1024x1024', ratio: 1 },
  { name: '1024x1536', ratio: 1024 / 1536 },
];

/**
 * Compares proportions only, not the number of pixels. A portrait A4 of 794 × 1123 px has a ratio
 * of 0.71, which is 0.79 from the landscape size, 0.29 from the square and 0.04 from the portrait
 * size, so the last is chosen.
 */
export function nearestAiImageSize({ widthPx, heightPx }: Pick<PrintFormat, 'widthPx' | 'heightPx'>): string {
  const distance = ({ ratio }: { ratio: number }) => Math.abs(widthPx / heightPx - ratio);
  // The strict comparison keeps the earlier entry on a tie: a ratio of 1.25 is equally far from
  // 1.5 and 1, and gives the landscape size.
  return AI_IMAGE_SIZES.reduce((best, size) => (distance(size) < distance(best) ? size : best)).name;
}
