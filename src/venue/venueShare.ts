import { copyToClipboard } from '../core/page/clipboard';
import { platformUrl } from '../core/page/platformAddresses';

/** Shares the venue's public address. */

const HOST_NAME = /^[a-z0-9]([a-z0-9-]{0,61}[a-z0-9])?(\.[a-z0-9]([a-z0-9-]{0,61}[a-z0-9])?)+$/;

export function venueShareUrl(slug: string, customDomain?: unknown): string {
  const host = typeof customDomain === 'string' ? customDomain.trim().toLowerCase() : '';
  return HOST_NAME.test(host) ? `https://${host}` : platformUrl(`/${encodeURIComponent(slug)}`);
}

/** Opens the device's share dialog, or copies the address if that isn't possible. */
export async function shareVenue(url: string, venueName?: string): Promise<'shared' | 'copied' | 'failed'> {
  const text = venueName ? `Dai un'occhiata a ${venueName}` : 'Dai un’occhiata a questo locale';
  try {
    if (typeof navigator.share === 'function') {
      await navigator.share({ title: venueName || 'Orvetta', text, url });
      return 'shared';
    }
  } catch (error) {
    // The user closed the dialog on purpose, so don't copy the address either.
    if (error instanceof DOMException && error.name === 'AbortError') return 'shared';
  }
  return (await copyToClipboard(url)) ? 'copied' : 'failed';
}
