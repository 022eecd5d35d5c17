import { readRecord } from '../../core/http/apiClient';

export interface MapEmbedResolution {
  embedUrl?: string | null;
  /** A normal link to the place, if no map to embed was found. */
  openUrl?: string | null;
  error?: string | null;
}

/** Returns the address behind a pasted link, or the reason why there is none. */
export async function findMapAddress(
  link: string,
  unreadable: string,
): Promise<{ address: string; error?: string }> {
  try {
    const { embedUrl, openUrl, error } = await readRecord<MapEmbedResolution>('/api/maps/resolve-embed', {
      params: { url: link },
    });
    const address = embedUrl?.trim() || openUrl?.trim() || '';
    return error || !/^https?:\/\//i.test(address)
      ? { address: '', error: error || 'Codice mappa non valido.' }
      : { address };
  } catch {
    return { address: '', error: unreadable };
  }
}
