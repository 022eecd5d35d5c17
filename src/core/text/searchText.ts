/** Normalises a text for searches: "L'Acqua è" equals "L'ACQUA E", and "Groß" equals "Gross". */
export const foldForSearch = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/ß/g, 'ss')
    .replace(/[‘’]/g, "'")
    .trim();

/** True if the text has all words of the search: "Rossi Mario" finds Mario Rossi. An empty search finds everything. */
export function matchesSearch(text: string, search: string): boolean {
  const known = foldForSearch(text);
  return foldForSearch(search)
    .split(/\s+/)
    .every((word) => known.includes(word));
}
