/**
 * Escapes in a single pass, so inserted ampersands aren't escaped again.
 */
const REFERENCES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (character) => REFERENCES[character] ?? character);
