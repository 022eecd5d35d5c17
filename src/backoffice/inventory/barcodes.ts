/**
 * Checks barcodes. Only product codes mean the same in every shop, so only they may enter the catalogue that all venues
 * share. Codes from scales, coupons and books don't.
 */

export const ELIGIBLE_SYMBOLOGIES = ['EAN_13', 'UPC_A', 'EAN_8', 'UPC_E'] as const;
type Symbology = (typeof ELIGIBLE_SYMBOLOGIES)[number];

type ExclusionReason = 'PESO_O_PREZZO_VARIABILE' | 'USO_INTERNO' | 'COUPON' | 'EDITORIA';

interface ExclusionRule {
  id: string;
  length: number;
  prefixes: string[];
  reason: ExclusionReason;
}

/** The first rule that matches decides. */
export const BARCODE_EXCLUSION_RULES: ExclusionRule[] = [
  { id: 'PREFISSO_02', length: 13, prefixes: ['02'], reason: 'PESO_O_PREZZO_VARIABILE' },
  { id: 'PREFISSO_04', length: 13, prefixes: ['04'], reason: 'USO_INTERNO' },
  { id: 'PREFISSO_05', length: 13, prefixes: ['05'], reason: 'COUPON' },
  { id: 'PREFISSO_20_29', length: 13, prefixes: ['2'], reason: 'PESO_O_PREZZO_VARIABILE' },
  { id: 'PREFISSO_977', length: 13, prefixes: ['977'], reason: 'EDITORIA' },
  { id: 'PREFISSO_978_979', length: 13, prefixes: ['978', '979'], reason: 'EDITORIA' },
  {
    id: 'PREFISSO_980_984',
    length: 13,
    prefixes: ['980', '981', '982', '983', '984'],
    reason: 'COUPON',
  },
  { id: 'PREFISSO_99', length: 13, prefixes: ['99'], reason: 'COUPON' },
  { id: 'EAN8_PREFISSO_0_2', length: 8, prefixes: ['0', '2'], reason: 'USO_INTERNO' },
];

export interface BarcodeEligibility {
  esito: 'IDONEO' | 'FORMATO_NON_IDONEO' | 'CIFRA_DI_CONTROLLO_ERRATA' | 'AMBIGUO' | 'ESCLUSO';
  /** The rule that decided. */
  regola: string;
  motivo: ExclusionReason | null;
}

/** The last digit is calculated from the others, which are weighted 3 and 1 in turn from the right. */
function hasRightCheckDigit(digits: string): boolean {
  const [check = 0, ...others] = [...digits].map(Number).toReversed();
  const sum = others.reduce((total, digit, index) => total + digit * (index % 2 === 0 ? 3 : 1), 0);
  return check === (10 - (sum % 10)) % 10;
}

/** Expands the short code of small packages to the twelve digits that it stands for. */
function expandUpcE(code: string): string {
  const [system = '', a = '', b = '', c = '', d = '', e = '', last = '', check = ''] = code;
  const whole = (middle: string) => system + middle + check;
  if (Number(last) <= 2) return whole(`${a}${b}${last}0000${c}${d}${e}`);
  if (last === '3') return whole(`${a}${b}${c}00000${d}${e}`);
  if (last === '4') return whole(`${a}${b}${c}${d}00000${e}`);
  return whole(`${a}${b}${c}${d}${e}0000${last}`);
}

const isUpcE = (code: string) => /^[01]/.test(code) && hasRightCheckDigit(expandUpcE(code));

interface Reading {
  symbology: Symbology;
  /** Thirteen digits, or eight for an EAN-8 code. */
  digits: string;
}

/** Returns the product codes that these digits can stand for. None if the check digit is wrong. */
function readingsOf(code: string, format: string): Reading[] {
  if (code.length !== 8) {
    const symbology = code.length === 12 ? 'UPC_A' : 'EAN_13';
    const digits = code.padStart(13, '0');
    return hasRightCheckDigit(digits) ? [{ symbology, digits }] : [];
  }
  const readings: Reading[] = [];
  if (format !== 'UPC_E' && hasRightCheckDigit(code)) readings.push({ symbology: 'EAN_8', digits: code });
  if (format !== 'EAN_8' && isUpcE(code))
    readings.push({ symbology: 'UPC_E', digits: `0${expandUpcE(code)}` });
  return readings;
}

const verdict = (
  esito: BarcodeEligibility['esito'],
  regola: string,
  motivo: ExclusionReason | null = null,
): BarcodeEligibility => ({ esito, regola, motivo });

/** Decides whether a code may enter the shared catalogue, and gives the reason. */
export function classifyBarcode(
  scanned: string | null | undefined,
  scannedFormat?: string | null,
): BarcodeEligibility {
  const code = scanned?.trim() ?? '';
  const format = scannedFormat?.trim() ?? '';
  if (format && !ELIGIBLE_SYMBOLOGIES.some((known) => known === format))
    return verdict('FORMATO_NON_IDONEO', 'SIMBOLOGIA');
  if (!/^(\d{8}|\d{12,13})$/.test(code)) return verdict('FORMATO_NON_IDONEO', 'FORMATO');

  const [reading, other] = readingsOf(code, format);
  if (!reading) return verdict('CIFRA_DI_CONTROLLO_ERRATA', 'CIFRA_DI_CONTROLLO');
  if (other) return verdict('AMBIGUO', 'OTTO_CIFRE_AMBIGUE');
  const excluded = BARCODE_EXCLUSION_RULES.find(
    ({ length, prefixes }) =>
      reading.digits.length === length && prefixes.some((prefix) => reading.digits.startsWith(prefix)),
  );
  return excluded ? verdict('ESCLUSO', excluded.id, excluded.reason) : verdict('IDONEO', reading.symbology);
}

/** Returns the same code for the same product, whichever form was printed. Other codes stay as they are. */
export function normalizeBarcode(scanned: string, format?: string | null): string {
  const code = scanned.trim();
  const [reading, other] = /^(\d{8}|\d{12,13})$/.test(code) ? readingsOf(code, format?.trim() ?? '') : [];
  return reading && !other ? reading.digits : code;
}

const EXCLUSION_TEXTS: Record<ExclusionReason, string> = {
  PESO_O_PREZZO_VARIABILE:
    'È un codice a peso o prezzo variabile (bilancia o banco): cambia da una confezione all’altra, quindi non entra nel catalogo comune.',
  USO_INTERNO:
    'È un codice interno di un negozio o di un’azienda: altrove lo stesso numero può indicare un altro prodotto, quindi non entra nel catalogo comune.',
  COUPON: 'È il codice di un buono o di un coupon, non di un prodotto: non entra nel catalogo comune.',
  EDITORIA:
    'È il codice di un libro o di una rivista (ISBN o ISSN): non entra nel catalogo comune del magazzino.',
};

const VERDICT_TEXTS = {
  FORMATO_NON_IDONEO:
    'Questo non è il codice a barre di un prodotto (EAN o UPC): puoi associarlo a un articolo del tuo magazzino, ma non entra nel catalogo comune.',
  CIFRA_DI_CONTROLLO_ERRATA:
    'Le cifre di questo codice non tornano come in un EAN o UPC: può essere un codice interno. Puoi associarlo a un articolo del tuo magazzino, ma non entra nel catalogo comune.',
  AMBIGUO:
    'Questo codice a otto cifre si può leggere in due modi: per non sbagliare non entra nel catalogo comune, ma puoi associarlo a un articolo del tuo magazzino.',
  IDONEO: undefined,
};

export function barcodeEligibilityMessage({ esito, motivo }: BarcodeEligibility): string | undefined {
  if (esito === 'ESCLUSO') return motivo ? EXCLUSION_TEXTS[motivo] : undefined;
  return VERDICT_TEXTS[esito];
}
