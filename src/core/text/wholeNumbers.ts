/** The whole number with which a field's text begins: 1500 of "1500.5", none of an empty one. */
export function leadingInteger(text: string): number | undefined {
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? undefined : number;
}

/** Digits only; null for anything else. */
export function parseWholeNumber(text: string): number | null {
  return /^\d+$/.test(text.trim()) && Number.isSafeInteger(Number(text)) ? Number(text) : null;
}
