import { importPlugin, isNativeApp } from './plugins';

/** The phone's system browser; nothing in a browser tab. */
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

/**
 * Opens an address outside the app. A browser tab opens its window at once, within the tap that asked for it.
 */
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
 * Opens an address that the server has yet to tell; false when there is none. A tab must open its window
 * within the tap, or the browser holds it back: the window waits empty meanwhile.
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

/** The opened page gets neither `opener` nor `referrer`. */
function leadTo(page: Window, url: string): void {
  page.opener = null;
  const link = page.document.createElement('a');
  link.href = url;
  link.rel = 'noreferrer';
  page.document.body.append(link);
  link.click();
}
