import { extractGoogleMapsEmbedUrl, looksLikeGoogleMapsInput } from './googleMapsEmbed';

/** The pasted text, and the address that was found in it. Always change both together. */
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

/** True if something was pasted, but visitors would get neither a map nor a link. */
export const lacksMapAddress = (map: MapEmbed) =>
  map.mapEmbedUrl.trim() !== '' && !map.mapResolvedUrl.trim() && !googleMapEmbedOf(map);

/** True for a pasted link that the server has to look up, because only the server can tell where it leads. */
export const isUncheckedMapLink = (map: MapEmbed) =>
  lacksMapAddress(map) && looksLikeGoogleMapsInput(map.mapEmbedUrl);
