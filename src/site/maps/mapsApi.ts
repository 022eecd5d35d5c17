import { readRecord } from '../../core/http/apiClient';

export interface MapEmbedResolution {
  embedUrl?: string | null;
  /** An ordinary link to the place, where nothing embeddable was found. */
  openUrl?: string | null;
  error?: string | null;
}

export const resolveMapEmbed = (url: string) =>
  readRecord<MapEmbedResolution>('/api/maps/resolve-embed', { params: { url } });
