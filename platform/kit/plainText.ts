const REFERENCES: Record<string, string> = {
  '&amp;': '&',
  '&lt;': '<',
  '&gt;': '>',
  '&quot;': '"',
  '&#39;': "'",
  '&nbsp;': ' ',
};

/** Returns the plain text of formatted text, in one line. It uses patterns, because the server has no DOM. */
export const plainText = (text: string) =>
  text
    .replace(/<\/?[a-z][^>]*>/gi, ' ')
    .replace(/&#?\w+;/g, (reference) => REFERENCES[reference] ?? reference)
    .replace(/\s+/g, ' ')
    .trim();
