/** The text as searches compare it: "L'Acqua è" and "L'ACQUA E" are the same, and so are "Groß" and "Gross". */
export const foldForSearch = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/ß/g, 'ss')
    .replace(/[‘’]/g, "'")
    .trim();

/** Whether a text holds all the words that were searched for: "Rossi Mario" is Mario Rossi. An empty search finds everything. */
export function matchesSearch(text: string, search: string): boolean {
  const known = foldForSearch(text);
  return foldForSearch(search)
    .split(/\s+/)
    .every((word) => known.includes(word));
}
