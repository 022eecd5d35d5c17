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

const TYPING_PAUSE_MS = 400;
const NOT_A_MAP = `Usa Google Maps → Condividi → Incorpora una mappa e incolla il codice iframe o l’URL che inizia con ${GOOGLE_MAPS_EMBED_PREFIX}`;
const UNREADABLE =
  'Non siamo riusciti a leggere la mappa. Incolla il codice da Incorpora una mappa (iframe o URL embed).';

interface Verdict {
  address: string;
  error?: string;
}

async function askServer(link: string): Promise<Verdict> {
  try {
    const { embedUrl, openUrl, error } = await resolveMapEmbed(link);
    const address = embedUrl?.trim() || openUrl?.trim() || '';
    return error || !/^https?:\/\//i.test(address)
      ? { address: '', error: error || 'Codice mappa non valido.' }
      : { address };
  } catch {
    return { address: '', error: UNREADABLE };
  }
}

/** The text is stored at once; a link's address follows when the server has looked at it, unless the text has moved on. */
export function useMapEmbedField(value: MapEmbed, onChange: (value: MapEmbed) => void) {
  const [draft, setDraft] = useState<{ text: string; checking: boolean; error?: string }>();
  // The stored text may be replaced from outside: then the draft, its check and its error are void.
  const own = draft?.text.trim() === value.mapEmbedUrl ? draft : undefined;
  const link = own?.checking ? value.mapEmbedUrl : undefined;

  function type(text: string): void {
    const mapEmbedUrl = text.trim();
    if (own && mapEmbedUrl === value.mapEmbedUrl) return setDraft({ ...own, text });
    const address = extractGoogleMapsEmbedUrl(mapEmbedUrl) ?? '';
    const isOpen = mapEmbedUrl !== '' && !address;
    const checking = isOpen && looksLikeGoogleMapsInput(mapEmbedUrl);
    setDraft({ text, checking, error: isOpen && !checking ? NOT_A_MAP : undefined });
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
      const verdict = await askServer(link);
      if (wanted) accept(link, verdict);
    }, TYPING_PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [link]);

  return {
    text: own?.text ?? value.mapEmbedUrl,
    type,
    checking: link !== undefined,
    error: own?.error,
    embedUrl: extractGoogleMapsEmbedUrl(value.mapResolvedUrl) ?? extractGoogleMapsEmbedUrl(value.mapEmbedUrl),
  };
}
