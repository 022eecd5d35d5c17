import { useEffect, useEffectEvent, useState } from 'react';
import { GOOGLE_MAPS_EMBED_PREFIX } from './googleMapsEmbed';
import {
  googleMapEmbedOf,
  isUncheckedMapLink,
  lacksMapAddress,
  readMapEmbed,
  type MapEmbed,
} from './mapEmbed';
import { findMapAddress } from './mapsApi';

const TYPING_PAUSE_MS = 400;

export const MAP_EMBED_HOWTO_HINT =
  'Per la mappa di Google: su Google Maps apri il locale → Condividi → scheda «Incorpora una mappa» → «Copia HTML», e incolla qui il codice.';

export const MAP_UNREADABLE = 'Non siamo riusciti a leggere la mappa.';
const ON_DESKTOP = {
  notAMap: `Usa Google Maps → Condividi → Incorpora una mappa e incolla il codice iframe o l’URL che inizia con ${GOOGLE_MAPS_EMBED_PREFIX}`,
  unreadable: `${MAP_UNREADABLE} Incolla il codice da Incorpora una mappa (iframe o URL embed).`,
};

/**
 * Stores the text immediately. The server then looks up the address of a link, and the answer is ignored if the text
 * has changed. Links that were stored without an address are looked up when the field appears.
 */
export function useMapEmbedField(
  value: MapEmbed,
  onChange: (value: MapEmbed) => void,
  { notAMap, unreadable } = ON_DESKTOP,
) {
  // Includes the spaces at both ends, which aren't stored.
  const [typed, setTyped] = useState('');
  const [refusal, setRefusal] = useState({ link: '', reason: '' });
  const stored = value.mapEmbedUrl.trim();
  const refused = refusal.link === stored ? refusal.reason : '';
  const link = isUncheckedMapLink(value) && !refused ? stored : undefined;

  function type(text: string): void {
    setTyped(text);
    if (text.trim() !== stored) onChange(readMapEmbed(text));
  }

  const accept = useEffectEvent((mapEmbedUrl: string, mapResolvedUrl: string) =>
    onChange({ mapEmbedUrl, mapResolvedUrl }),
  );

  useEffect(() => {
    if (!link) return undefined;
    let wanted = true;
    const timer = setTimeout(async () => {
      const { address, error } = await findMapAddress(link, unreadable);
      if (!wanted) return;
      if (error) setRefusal({ link, reason: error });
      else accept(link, address);
    }, TYPING_PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [link, unreadable]);

  return {
    text: typed.trim() === stored ? typed : value.mapEmbedUrl,
    type,
    /** Looks up the link again. */
    check(): void {
      setRefusal({ link: '', reason: '' });
      onChange(readMapEmbed(stored));
    },
    checking: link !== undefined,
    error: lacksMapAddress(value) && !link ? refused || notAMap : undefined,
    embedUrl: googleMapEmbedOf(value),
  };
}
