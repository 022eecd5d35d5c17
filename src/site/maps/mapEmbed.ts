import { extractGoogleMapsEmbedUrl, looksLikeGoogleMapsInput } from './googleMapsEmbed';

/** What the venue pasted, and the address that was found in it. They are always written together. */
export interface MapEmbed {
  mapEmbedUrl: string;
  mapResolvedUrl: string;
}

export const readMapEmbed = (pasted: string): MapEmbed => ({
  mapEmbedUrl: pasted.trim(),
  mapResolvedUrl: extractGoogleMapsEmbedUrl(pasted) ?? '',
});

export const googleMapEmbedOf = ({ mapResolvedUrl, mapEmbedUrl }: MapEmbed) =>
  extractGoogleMapsEmbedUrl(mapResolvedUrl) ?? extractGoogleMapsEmbedUrl(mapEmbedUrl);

/** Visitors would get neither map nor link. */
export const lacksMapAddress = (map: MapEmbed) =>
  map.mapEmbedUrl.trim() !== '' && !map.mapResolvedUrl.trim() && !googleMapEmbedOf(map);

/** Only the server can tell where a link leads. */
export const isUncheckedMapLink = (map: MapEmbed) =>
  lacksMapAddress(map) && looksLikeGoogleMapsInput(map.mapEmbedUrl);
