/** Returns the text that a reader sees. Nothing in the markup is loaded or run. */
export const withoutMarkup = (text: string) =>
  text.includes('<') || text.includes('&')
    ? (new DOMParser().parseFromString(text, 'text/html').body.textContent ?? '')
    : text;

/** The same as one line, with a space in place of each tag, so that words don't run together. */
export const stripHtml = (text: string | null | undefined) =>
  withoutMarkup((text ?? '').replace(/<\/?[a-z][^>]*>/gi, ' '))
    .replace(/\s+/g, ' ')
    .trim();
