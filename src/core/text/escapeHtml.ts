const REFERENCES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Plain text on its way into markup. */
export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (character) => REFERENCES[character] ?? character);
