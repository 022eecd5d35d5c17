/** The 14 allergens that a menu must declare, in the order in which they are always listed. */
const ROWS = [
  {
    code: 'GLUTINE',
    displayLabel: 'Glutine',
    file: 'glutine.svg',
  },
  {
    code: 'CROSTACEI',
    displayLabel: 'Crostacei',
    file: 'crostacei.svg',
  },
  {
    code: 'UOVA',
    displayLabel: 'Uova',
    file: 'uova.svg',
  },
  {
    code: 'PESCE',
    displayLabel: 'Pesce',
    file: 'pesce.svg',
  },
  {
    code: 'ARACHIDI',
    displayLabel: 'Arachidi',
    file: 'arachidi.svg',
  },
  {
    code: 'SOIA',
    displayLabel: 'Soia',
    file: 'soia.svg',
  },
  {
    code: 'LATTE',
    displayLabel: 'Latte',
    file: 'latte.svg',
  },
  {
    code: 'FRUTTA_GUSCIO',
    displayLabel: 'Frutta a guscio',
    chipLabel: 'Frutta a\nguscio',
    file: 'frutta-con-guscio.svg',
  },
  {
    code: 'SEDANO',
    displayLabel: 'Sedano',
    file: 'sedano.svg',
  },
  {
    code: 'SENAPE',
    displayLabel: 'Senape',
    file: 'senape.svg',
  },
  {
    code: 'SESAMO',
    displayLabel: 'Sesamo',
    file: 'sesamo.svg',
  },
  {
    code: 'SOLFITI',
    displayLabel: 'Solfiti',
    file: 'solfiti.svg',
  },
  {
    code: 'LUPINI',
    displayLabel: 'Lupini',
    file: 'lupini.svg',
  },
  {
    code: 'MOLLUSCHI',
    displayLabel: 'Molluschi',
    file: 'molluschi.svg',
  },
] as const;

export type EuAllergenCode = (typeof ROWS)[number]['code'];

export interface EuAllergen {
  code: EuAllergenCode;
  label: string;
  displayLabel: string;
  /** With a line break, if the label is too wide for the chip. */
  chipLabel?: string;
  /** The icon's file name. The venues' websites use it, too. */
  file: string;
}

export const euAllergens: readonly EuAllergen[] = ROWS.map((row) => ({ label: row.displayLabel, ...row }));

export const EU_ALLERGEN_CODES: readonly EuAllergenCode[] = euAllergens.map(({ code }) => code);

export const euAllergenByCode: ReadonlyMap<string, EuAllergen> = new Map(
  euAllergens.map((allergen) => [allergen.code, allergen]),
);

export const allergenIconUrl = (file: string) => `/allergens/${file}`;

export const allergenChipLabel = ({ chipLabel, displayLabel }: EuAllergen) => chipLabel ?? displayLabel;

/** Returns the names in the given order. Unknown codes stay as they are. */
export const allergenLabels = (codes: unknown): string[] =>
  Array.isArray(codes) ? codes.map((code) => euAllergenByCode.get(code)?.displayLabel ?? code) : [];

/** Describes a declaration. Don't use it for undeclared records: nothing is known about their allergens. */
export const declaredAllergensText = (codes: unknown) =>
  allergenLabels(codes).length === 0
    ? 'Nessuno dei 14 allergeni'
    : `Allergeni: ${allergenLabels(codes).join(', ')}`;

/** Returns a record's allergen codes in the usual order, without duplicates and unknown ones. */
export function readAllergenCodes(codes: unknown): EuAllergenCode[] {
  if (!Array.isArray(codes)) return [];
  const named = new Set(codes.map((code) => String(code).trim().toUpperCase()));
  return EU_ALLERGEN_CODES.filter((code) => named.has(code));
}
