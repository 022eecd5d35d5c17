import { importPlugin, isNativeApp } from './plugins';

/** Returns the phone's system browser, or undefined in a browser tab. */
export async function getNativeBrowser(): Promise<
  { open(options: { url: string }): Promise<void> } | undefined
> {
  if (!isNativeApp()) return undefined;
  try {
    const { Browser } = await importPlugin('browser');
    return { open: (options) => Browser.open(options) };
  } catch {
    return undefined;
  }
}

const openWindow = (url: string) => void window.open(url, '_blank', 'noopener,noreferrer');

/** Opens an address outside the app. A browser tab does this at once, because a window may only open during the tap. */
export function openExternalUrl(url: string): void {
  if (!isNativeApp()) return openWindow(url);
  void getNativeBrowser().then(async (browser) => {
    try {
      if (!browser) return openWindow(url);
      await browser.open({ url });
    } catch (error) {
      console.error('[openExternalUrl] Browser.open fallito, fallback su window.open:', error);
      openWindow(url);
    }
  });
}

/**
 * Opens an address that the server has yet to provide. Returns false if there is none. In a browser tab, an empty
 * window opens at once and waits, because browsers block windows that open after the tap.
 */
export async function openExternalUrlFrom(ask: () => Promise<string | undefined>): Promise<boolean> {
  const waiting = isNativeApp() ? null : window.open('', '_blank');
  const url = await ask().catch((error) => {
    waiting?.close();
    throw error;
  });
  if (!url) waiting?.close();
  else if (waiting) leadTo(waiting, url);
  else openExternalUrl(url);
  return Boolean(url);
}

/** Leads a waiting window to its address, without `opener` or `referrer`. */
function leadTo(page: Window, url: string): void {
  page.opener = null;
  const link = page.document.createElement('a');
  link.href = url;
  link.rel = 'noreferrer';
  page.document.body.append(link);
  link.click();
}
