/*
 * Works on plain values without sending requests: loose and strict checks of pasted text, then
 * formatting of addresses and coordinates. Where the input is unusable, the functions that can
 * fail return null instead of throwing.
 */
import { isNumber } from '../../core/text/json';

/** Recognises the addresses of Google Maps in pasted texts, and builds links to Google Maps and OpenStreetMap. */

export const GOOGLE_MAPS_EMBED_PREFIX = 'https://www.google.com/maps/embed';
const OPEN_STREET_MAP = 'https://www.openstreetmap.org';

const MARKERS = ['<iframe', 'google.com/maps', 'maps.app.goo.gl', 'goo.gl/maps', 'maps.google.'];
const FRAME_SOURCE = /<iframe[^>]*?\ssrc\s*=\s*["']([^"']*)["']/i;
const EMBED_ADDRESS = /https:\/\/(?:www\.)?google\.com\/maps\/embed\?[^\s"'<>]*/i;

/**
 * A loose hint, not a validation. The markers are lower case because the text is lowercased first,
 * and a missing text gives false.
 */
export const looksLikeGoogleMapsInput = (text: string | null | undefined) =>
  MARKERS.some((marker) => text?.toLowerCase().includes(marker));

/** Returns the address in an embed code, or a plain one. No other address may ever be loaded in a frame. */
export function extractGoogleMapsEmbedUrl(pasted: string | null | undefined): string | null {
  const text = pasted?.trim() ?? '';
  // The frame's `src` wins, then the first embed address within the text, then the whole text.
  const candidate = FRAME_SOURCE.exec(text)?.[1] ?? EMBED_ADDRESS.exec(text)?.[0] ?? text;
  const address = candidate.replace(/^\/\//, 'https://');
  // The match must start at index 0, so an address that merely contains an embed address further
  // on gives null.
  return EMBED_ADDRESS.exec(address)?.index === 0 ? address : null;
}

export function formatItalianAddressLine(
  street: string | null | undefined,
  city: string | null | undefined,
  municipality?: { denominazione: string; provinciaSigla?: string | null } | null,
): string | null {
  // Missing parts are dropped: "Via Roma 1", no city, and Roma with RM give "Via Roma 1, Roma RM,
  // Italia".
  const town = [municipality?.denominazione, municipality?.provinciaSigla].filter(Boolean).join(' ');
  const parts = [street, city, town].filter(Boolean);
  return parts.length > 0 ? `${parts.join(', ')}, Italia` : null;
}

export const googleMapsSearchUrl = (query: string) =>
  `https://www.google.com/maps/search/?api=1&query=${encodeURIComponent(query)}`;

const MARGIN_DEGREES = 0.008;

export function openStreetMapEmbedUrl(lat: number, lng: number): string {
  // The order is west, south, east, north. Latitude 41.9 and longitude 12.5 give about 12.492,
  // 41.892, 12.508, 41.908.
  const box = [lng - MARGIN_DEGREES, lat - MARGIN_DEGREES, lng + MARGIN_DEGREES, lat + MARGIN_DEGREES];
  return `${OPEN_STREET_MAP}/export/embed.html?bbox=${box.join('%2C')}&layer=mapnik&marker=${lat}%2C${lng}`;
}

export const openStreetMapUrl = (lat: number, lng: number, zoom = 16) =>
  `${OPEN_STREET_MAP}/?mlat=${lat}&mlon=${lng}#map=${zoom}/${lat}/${lng}`;

export const toLatLng = (lat: number | null | undefined, lng: number | null | undefined) =>
  isNumber(lat) && isNumber(lng) ? { lat, lng } : null;
