/** What a reader sees of a text with markup. Nothing in it is loaded or run. */
export const withoutMarkup = (text: string) =>
  text.includes('<') || text.includes('&')
    ? (new DOMParser().parseFromString(text, 'text/html').body.textContent ?? '')
    : text;
