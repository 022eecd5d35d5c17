const REFERENCES: Record<string, string> = {
  '&amp;': '&',
  '&lt;': '<',
  '&gt;': '>',
  '&quot;': '"',
  '&#39;': "'",
  '&nbsp;': ' ',
};

/** What a reader sees of a text from the staff's editor, in one line. The server has no document to read it with. */
export const plainText = (text: string) =>
  text
    .replace(/<\/?[a-z][^>]*>/gi, ' ')
    .replace(/&#?\w+;/g, (reference) => REFERENCES[reference] ?? reference)
    .replace(/\s+/g, ' ')
    .trim();
