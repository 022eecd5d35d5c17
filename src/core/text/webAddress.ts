/** The only addresses from records that are opened. */
export const HTTP_URL_PATTERN = /^https?:\/\//i;

/** "www.facebook.com/osteria" as people type it, with the https:// that a link needs. */
export function completeWebAddress(typed: string): string {
  const address = typed.trim();
  return address === '' || /^[a-z][a-z\d+.-]*:/i.test(address) ? address : `https://${address}`;
}

/** Undefined for what is no address. `URL.canParse` is unknown to iPhones that stay with iOS 16. */
export function parseAddress(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** Whether the text leads somewhere, once it is complete. */
export function isWebAddress(typed: string): boolean {
  const address = completeWebAddress(typed);
  const url = /\s/.test(address) ? undefined : parseAddress(address);
  return url !== undefined && /^https?:$/.test(url.protocol) && url.hostname.includes('.');
}

/** The domain of "https://www.tuolocale.example/menu"; none in what holds none. */
export const readDomain = (typed: string) =>
  /^(?:[a-z]+:\/\/)?([^\s./?#]+(?:\.[^\s./?#]+)+)(?:[/?#].*)?$/i.exec(typed.trim())?.[1];
