/** The text as searches compare it: "Caffè" and "CAFFE" are the same. */
export const foldForSearch = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .trim();
