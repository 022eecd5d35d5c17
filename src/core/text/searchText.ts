/** The text as searches compare it: "L'Acqua è" and "L'ACQUA E" are the same. */
export const foldForSearch = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[‘’]/g, "'")
    .trim();

/** Whether a text is among what was searched for; an empty search finds everything. */
export const matchesSearch = (text: string, search: string) =>
  foldForSearch(text).includes(foldForSearch(search));
