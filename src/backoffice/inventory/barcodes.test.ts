/*
 * Pins down the verdict and the deciding rule for sample barcodes, and the common form of short
 * and long codes.
 */
import { expect, it } from 'vitest';
import { classifyBarcode, normalizeBarcode } from './barcodes';

// Twelve digits are judged with a leading zero: 212345678909 becomes 0212345678909 and so falls
// under PREFISSO_02.
it.each([
  // [code, format, verdict, rule]
  ['8001234567897', 'EAN_13', 'IDONEO', 'EAN_13'],
  [' 8001234567897 ', null, 'IDONEO', 'EAN_13'],
  ['8001234567898', 'EAN_13', 'CIFRA_DI_CONTROLLO_ERRATA', 'CIFRA_DI_CONTROLLO'],
  ['2112345678900', 'EAN_13', 'ESCLUSO', 'PREFISSO_20_29'],
  ['9788806219451', null, 'ESCLUSO', 'PREFISSO_978_979'],
  ['036000291452', 'UPC_A', 'IDONEO', 'UPC_A'],
  ['212345678909', 'UPC_A', 'ESCLUSO', 'PREFISSO_02'],
  ['96385074', null, 'IDONEO', 'EAN_8'],
  ['20123451', null, 'ESCLUSO', 'EAN8_PREFISSO_0_2'],
  // The short form of 042100005264.
  ['04252614', null, 'IDONEO', 'UPC_E'],
  ['04252614', 'EAN_8', 'CIFRA_DI_CONTROLLO_ERRATA', 'CIFRA_DI_CONTROLLO'],
  ['01234565', 'UPC_E', 'IDONEO', 'UPC_E'],
  ['01234565', 'EAN_8', 'ESCLUSO', 'EAN8_PREFISSO_0_2'],
  ['01234565', null, 'AMBIGUO', 'OTTO_CIFRE_AMBIGUE'],
  ['8001234567897', 'QR_CODE', 'FORMATO_NON_IDONEO', 'SIMBOLOGIA'],
  ['1234567890', null, 'FORMATO_NON_IDONEO', 'FORMATO'],
  ['', null, 'FORMATO_NON_IDONEO', 'FORMATO'],
])('the barcode %s with the format %s is %s by the rule %s', (code, format, esito, regola) => {
  // Compares only these two fields; `motivo` is not checked.
  expect(classifyBarcode(code, format)).toMatchObject({ esito, regola });
});

it('the short and the long barcode of a product are normalised to the same code', () => {
  // From 01234565: the 6 before the check digit 5 expands the code to 012345000065, and a zero in
  // front makes thirteen digits.
  const long = '0012345000065';
  expect(normalizeBarcode('01234565', 'UPC_E')).toBe(long);
  expect(normalizeBarcode('012345000065', 'UPC_A')).toBe(long);
  // Without a format, both eight-digit readings fit, so the code stays unchanged.
  expect(normalizeBarcode('01234565')).toBe('01234565');
  expect(normalizeBarcode('LOTTO-7')).toBe('LOTTO-7');
});
