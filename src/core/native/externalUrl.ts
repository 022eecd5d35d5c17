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

/** Opens an address outside the app. A browser tab opens its window at once, within the tap that asked for it. */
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
