/** Only addresses that match this are opened from records. */
export const HTTP_URL_PATTERN = /^https?:\/\//i;

/** Adds the "https://" that a link needs, but people don't type: "www.facebook.com/osteria". */
export function completeWebAddress(typed: string): string {
  const address = typed.trim();
  return address === '' || /^[a-z][a-z\d+.-]*:/i.test(address) ? address : `https://${address}`;
}

/** Returns undefined if the address is invalid. iPhones that are stuck on iOS 16 don't have `URL.canParse`. */
export function parseAddress(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** True if the text, once completed, is a web address. */
export function isWebAddress(typed: string): boolean {
  const address = completeWebAddress(typed);
  const url = /\s/.test(address) ? undefined : parseAddress(address);
  return url !== undefined && /^https?:$/.test(url.protocol) && url.hostname.includes('.');
}

/** Returns the domain of "https://www.tuolocale.example/menu", or undefined if the text has none. */
export const readDomain = (typed: string) =>
  /^(?:[a-z]+:\/\/)?([^\s./?#]+(?:\.[^\s./?#]+)+)(?:[/?#].*)?$/i.exec(typed.trim())?.[1];
