import { useEffect, useEffectEvent, useState } from 'react';
import {
  extractGoogleMapsEmbedUrl,
  GOOGLE_MAPS_EMBED_PREFIX,
  looksLikeGoogleMapsInput,
} from './googleMapsEmbed';
import { resolveMapEmbed } from './mapsApi';

/** What the venue pasted, and the address that was found in it. They are always written together. */
export interface MapEmbed {
  mapEmbedUrl: string;
  mapResolvedUrl: string;
}

export const googleMapEmbedOf = ({ mapResolvedUrl, mapEmbedUrl }: MapEmbed) =>
  extractGoogleMapsEmbedUrl(mapResolvedUrl) ?? extractGoogleMapsEmbedUrl(mapEmbedUrl);

const TYPING_PAUSE_MS = 400;
const AT_THE_DESK = {
  notAMap: `Usa Google Maps → Condividi → Incorpora una mappa e incolla il codice iframe o l’URL che inizia con ${GOOGLE_MAPS_EMBED_PREFIX}`,
  unreadable:
    'Non siamo riusciti a leggere la mappa. Incolla il codice da Incorpora una mappa (iframe o URL embed).',
};

interface Verdict {
  address: string;
  error?: string;
}

async function askServer(link: string, unreadable: string): Promise<Verdict> {
  try {
    const { embedUrl, openUrl, error } = await resolveMapEmbed(link);
    const address = embedUrl?.trim() || openUrl?.trim() || '';
    return error || !/^https?:\/\//i.test(address)
      ? { address: '', error: error || 'Codice mappa non valido.' }
      : { address };
  } catch {
    return { address: '', error: unreadable };
  }
}

/** The text is stored at once; a link's address follows when the server has looked at it, unless the text has moved on. */
export function useMapEmbedField(
  value: MapEmbed,
  onChange: (value: MapEmbed) => void,
  { notAMap, unreadable } = AT_THE_DESK,
) {
  const [draft, setDraft] = useState<{ text: string; checking: boolean; error?: string }>();
  // The stored text may be replaced from outside: then the draft, its check and its error are void.
  const own = draft?.text.trim() === value.mapEmbedUrl ? draft : undefined;
  const link = own?.checking ? value.mapEmbedUrl : undefined;

  function type(text: string): void {
    if (own && text.trim() === value.mapEmbedUrl) setDraft({ ...own, text });
    else check(text);
  }

  function check(text: string): void {
    const mapEmbedUrl = text.trim();
    const address = extractGoogleMapsEmbedUrl(mapEmbedUrl) ?? '';
    const isOpen = mapEmbedUrl !== '' && !address;
    const checking = isOpen && looksLikeGoogleMapsInput(mapEmbedUrl);
    setDraft({ text, checking, error: isOpen && !checking ? notAMap : undefined });
    onChange({ mapEmbedUrl, mapResolvedUrl: address });
  }

  const accept = useEffectEvent((mapEmbedUrl: string, { address, error }: Verdict) => {
    setDraft((typed) => typed && { text: typed.text, checking: false, error });
    onChange({ mapEmbedUrl, mapResolvedUrl: address });
  });

  useEffect(() => {
    if (!link) return undefined;
    let wanted = true;
    const timer = setTimeout(async () => {
      const verdict = await askServer(link, unreadable);
      if (wanted) accept(link, verdict);
    }, TYPING_PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [link, unreadable]);

  return {
    text: own?.text ?? value.mapEmbedUrl,
    type,
    check,
    checking: link !== undefined,
    error: own?.error,
    embedUrl: googleMapEmbedOf(value),
  };
}
