/** What a reader sees of a text with markup. Nothing in it is loaded or run. */
export const withoutMarkup = (text: string) =>
  text.includes('<') || text.includes('&')
    ? (new DOMParser().parseFromString(text, 'text/html').body.textContent ?? '')
    : text;

/** The same in one line: where a tag was, two words stay apart. */
export const stripHtml = (text: string | null | undefined) =>
  withoutMarkup((text ?? '').replace(/<\/?[a-z][^>]*>/gi, ' '))
    .replace(/\s+/g, ' ')
    .trim();
