/** Returns the whole number at the start of a text: 1500 for "1500.5", and undefined for an empty text. */
export function leadingInteger(text: string): number | undefined {
  const number = Number.parseInt(text, 10);
  return Number.isNaN(number) ? undefined : number;
}

/** Accepts only digits, and returns null for anything else. */
export function parseWholeNumber(text: string): number | null {
  return /^\d+$/.test(text.trim()) && Number.isSafeInteger(Number(text)) ? Number(text) : null;
}
