import { copyToClipboard } from '../core/page/clipboard';
import { platformUrl } from '../core/page/platformAddresses';

/** Sends the venue's public address to somebody else. */

const HOST_NAME = /^[a-z0-9]([a-z0-9-]{0,61}[a-z0-9])?(\.[a-z0-9]([a-z0-9-]{0,61}[a-z0-9])?)+$/;

export function venueShareUrl(slug: string, customDomain?: unknown): string {
  const host = typeof customDomain === 'string' ? customDomain.trim().toLowerCase() : '';
  return HOST_NAME.test(host) ? `https://${host}` : platformUrl(`/${encodeURIComponent(slug)}`);
}

/** By the phone's own share sheet, else through the clipboard. */
export async function shareVenue(url: string, venueName?: string): Promise<'shared' | 'copied' | 'failed'> {
  const text = venueName ? `Dai un'occhiata a ${venueName}` : 'Dai un’occhiata a questo locale';
  try {
    if (typeof navigator.share === 'function') {
      await navigator.share({ title: venueName || 'Orvetta', text, url });
      return 'shared';
    }
  } catch (error) {
    // Whoever closes the sheet has changed his mind.
    if (error instanceof DOMException && error.name === 'AbortError') return 'shared';
  }
  return (await copyToClipboard(url)) ? 'copied' : 'failed';
}
