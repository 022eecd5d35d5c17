/** Returns what may be wrong with an Italian VAT number. Foreign ones start with letters, and aren't checked. */
export function vatNumberWarning(typed: string): string | undefined {
  const number = typed.replace(/[\s.]/g, '').replace(/^IT/i, '');
  if (!number || /^[a-z]{2}/i.test(number)) return undefined;
  if (!/^\d{11}$/.test(number)) return 'La partita IVA ha 11 cifre: controllala.';
  const sum = [...number].map(Number).reduce((total, digit, index) => {
    const counted = index % 2 ? digit * 2 : digit;
    return total + (counted > 9 ? counted - 9 : counted);
  }, 0);
  return sum % 10 ? 'Una cifra non torna: ricontrolla la partita IVA.' : undefined;
}
