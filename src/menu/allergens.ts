/** The 14 allergens that a menu must declare, in the order in which they are always listed. */
export const EU_ALLERGEN_CODES = [
  'GLUTINE',
  'CROSTACEI',
  'UOVA',
  'PESCE',
  'ARACHIDI',
  'SOIA',
  'LATTE',
  'FRUTTA_GUSCIO',
  'SEDANO',
  'SENAPE',
  'SESAMO',
  'SOLFITI',
  'LUPINI',
  'MOLLUSCHI',
] as const;

export type EuAllergenCode = (typeof EU_ALLERGEN_CODES)[number];
