/*
 * Keeps a customer's favourites as hearts by slug and changes them with immediate feedback. The
 * hearts load once the customer is known. A tap then goes through send, which fills or empties the
 * heart first and corrects it after the answer. A signed-out tap is stored, leads to the sign-in,
 * and is sent when the hearts are loaded on the page where it was made.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { errorStatus, isAnswerLost } from '../../core/http/errors';
import {
  addFavoriteBySlug,
  getCustomerFavorites,
  removeFavoriteBySlug,
} from '../../core/session/customerAccountApi';
import { useCustomer } from '../../core/session/customerSession';
import { conRitornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { keepWaitingFavorite, takeWaitingFavorite } from './preferitoInAttesa';

export interface EsitoPreferito {
  tipo: 'ok' | 'errore';
  testo: string;
}

export interface Preferiti {
  /** True if hearts can be shown: nobody is signed in, or the customer's favourites are known. */
  pronto: boolean;
  eInPreferiti: (slug: string) => boolean;
  inCorso: (slug: string) => boolean;
  esito: (slug: string) => EsitoPreferito | null;
  alterna: (slug: string, nome: string) => void;
}

interface Heart {
  filled: boolean;
  sending?: boolean;
  outcome?: EsitoPreferito;
}

function failureText(error: unknown, nome: string, adding: boolean): string {
  const status = errorStatus(error);
  if (status === 404) return `«${nome}» non è più disponibile.`;
  if (status === 401) return 'La sessione è scaduta: accedi di nuovo.';
  return adding
    ? `Non sono riuscito a salvare «${nome}» nei preferiti. Controlla la connessione e riprova.`
    : `Non sono riuscito a togliere «${nome}» dai preferiti. Controlla la connessione e riprova.`;
}

const favoriteSlugs = async () =>
  (await getCustomerFavorites<{ restaurantSlug: string }>()).map(({ restaurantSlug }) => restaurantSlug);

/** The customer's hearts by slug. Undefined until they are known, and never those of another customer. */
function useHearts(customerId: number | undefined) {
  // The customer's id is stored beside the hearts, so that a render right after a change of
  // customer can tell that they belong to somebody else.
  const [loaded, setLoaded] = useState<{ customerId: number; hearts: Map<string, Heart> }>();

  useEffect(() => {
    if (customerId === undefined) return undefined;
    // Ignores an answer that arrives after the customer has changed or the component is gone.
    let gone = false;
    favoriteSlugs().then(
      (slugs) => {
        if (!gone) setLoaded({ customerId, hearts: new Map(slugs.map((slug) => [slug, { filled: true }])) });
      },
      () => !gone && setLoaded(undefined),
    );
    return () => {
      gone = true;
    };
  }, [customerId]);

  // Copies the map, because React wouldn't notice a change inside the old one. If customer 7's
  // answer arrives once customer 8's hearts are loaded, the ids differ and nothing changes.
  const setHeart = (slug: string, heart: Heart) =>
    setLoaded((now) =>
      now && now.customerId === customerId ? { ...now, hearts: new Map(now.hearts).set(slug, heart) } : now,
    );
  return {
    hearts: loaded?.customerId === customerId ? loaded?.hearts : undefined,
    /** If the session has expired, the customer is already signed out when the message appears. */
    told: customerId === undefined || loaded?.customerId === customerId ? loaded?.hearts : undefined,
    setHeart,
  };
}

/** The hearts on a screen, with optimistic updates: a tap shows at once, and is undone if the server refuses it. */
export function usePreferiti(): Preferiti {
  const { customer, isLoading, sessionUnverifiable } = useCustomer();
  const { pathname, search } = useLocation();
  const navigate = useNavigate();
  const { hearts, told, setHeart } = useHearts(customer?.id);
  // A ref rather than state, so that a second tap is blocked even before the next render.
  const running = useRef(new Set<string>());
  const signedOut = !isLoading && !customer && !sessionUnverifiable;
  const loaded = hearts !== undefined;
  const eInPreferiti = (slug: string) => hearts?.get(slug)?.filled ?? false;

  async function send(slug: string, nome: string, adding: boolean, outcome?: EsitoPreferito): Promise<void> {
    if (running.current.has(slug)) return;
    running.current.add(slug);
    setHeart(slug, { filled: adding, sending: true });
    try {
      await (adding ? addFavoriteBySlug(slug) : removeFavoriteBySlug(slug));
      setHeart(slug, { filled: adding, outcome });
    } catch (error) {
      // The change may have been made after all, so check the favourites.
      const known = isAnswerLost(error) && (await retryUntilAnswered(favoriteSlugs));
      // known is false if the server did answer, undefined if the check got no answer either, and
      // otherwise the list of favourites. When adding "lido", a list with "lido" means success;
      // when removing it, a list without it does.
      const hasWorked = known && known.includes(slug) === adding;
      const testo =
        known === undefined
          ? `Non sappiamo se «${nome}» è tra i preferiti: la risposta non è arrivata.`
          : failureText(error, nome, adding);
      // Without proof of success the heart returns to its earlier state, even if the result is
      // unknown, and the message says which case it is.
      setHeart(
        slug,
        hasWorked ? { filled: adding, outcome } : { filled: !adding, outcome: { tipo: 'errore', testo } },
      );
    }
    running.current.delete(slug);
  }

  // An effect event reads the latest hearts without making the effect below run again whenever one
  // changes. A heart that is already filled isn't sent again.
  const resume = useEffectEvent((path: string) => {
    const heart = takeWaitingFavorite(path);
    if (!heart || eInPreferiti(heart.slug)) return;
    void send(heart.slug, heart.nome, true, { tipo: 'ok', testo: `«${heart.nome}» è tra i tuoi preferiti.` });
  });
  useEffect(() => {
    if (!loaded) return undefined;
    // Taking the waiting heart removes it from the store, so it is left to a timer that the
    // cleanup can still cancel, for example when React runs effects twice in development.
    const timer = setTimeout(() => resume(pathname));
    return () => clearTimeout(timer);
  }, [loaded, pathname]);

  return {
    pronto: signedOut || loaded,
    eInPreferiti,
    inCorso: (slug) => hearts?.get(slug)?.sending ?? false,
    esito: (slug) => told?.get(slug)?.outcome ?? null,
    // While the hearts are loading or the session can't be verified, a tap does nothing.
    alterna(slug, nome) {
      if (loaded) void send(slug, nome, !eInPreferiti(slug));
      else if (signedOut) {
        // Stored without the query, because resume compares it with the bare path. The way back
        // after the sign-in does keep the query.
        keepWaitingFavorite({ slug, nome, percorso: pathname });
        void navigate(conRitornoDopoAccesso('/cliente/accedi', pathname + search));
      }
    },
  };
}
