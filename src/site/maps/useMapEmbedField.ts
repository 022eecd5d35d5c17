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
const AT_THE_DESK = {
  notAMap: `Usa Google Maps → Condividi → Incorpora una mappa e incolla il codice iframe o l’URL che inizia con ${GOOGLE_MAPS_EMBED_PREFIX}`,
  unreadable: `${MAP_UNREADABLE} Incolla il codice da Incorpora una mappa (iframe o URL embed).`,
};

/**
 * The text is stored at once; a link's address follows when the server has looked at it, unless the text has
 * moved on. A link that was stored without one is looked at as soon as the field is there.
 */
export function useMapEmbedField(
  value: MapEmbed,
  onChange: (value: MapEmbed) => void,
  { notAMap, unreadable } = AT_THE_DESK,
) {
  // With the blanks at its ends, which are not stored.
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
    /** Looks at the link once more. */
    check(): void {
      setRefusal({ link: '', reason: '' });
      onChange(readMapEmbed(stored));
    },
    checking: link !== undefined,
    error: lacksMapAddress(value) && !link ? refused || notAMap : undefined,
    embedUrl: googleMapEmbedOf(value),
  };
}
