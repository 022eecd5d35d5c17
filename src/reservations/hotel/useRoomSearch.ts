import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { readQueryKey } from '../../core/page/address';
import { todayInRome } from '../../core/text/dates';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useDraft } from '../../ui/forms/useDraft';
import { nextDayKey, tomorrowKey } from '../booking/bookingDays';
import { useBookingStep } from '../booking/useBookingStep';
import {
  adultsFromBands,
  bandGuestsBody,
  childrenFromBands,
  initialBandCounts,
  type BandCounts,
  type PublicAgeBand,
} from './guestBands';
import { publicAgeBandsQuery, roomOffersQuery } from './roomBookingApi';
import { hotelPresetFromQuery, type RoomOffer, type StayDates } from './roomBookingModel';

const STEPS = ['dates', 'rooms', 'guest', 'payment'] as const;

const NO_AVAILABILITY = 'Impossibile caricare la disponibilità. Riprova tra qualche istante.';
const CHOSEN = 'La camera che avevi scelto';

function whyNotChosen(isListed: boolean, usaFasce: boolean): string {
  if (isListed) return `${CHOSEN} non basta per il numero di ospiti indicato: qui sotto trovi quelle adatte.`;
  return usaFasce
    ? `${CHOSEN} non è disponibile per queste date o non basta per gli ospiti indicati: qui sotto trovi le altre.`
    : `${CHOSEN} non è più disponibile per queste date: qui sotto trovi le altre libere.`;
}

interface Wish {
  dates: StayDates;
  /** Adults and children are only used if the hotel has no age bands. */
  adults: number;
  children: number;
  /** The number of guests by age band. Only contains the bands that were changed. */
  counts: BandCounts;
  /** The selected room type, or 0. */
  roomTypeId: number;
}

/** The guest's search. A link can start it with its own choices. Each link has a separate search. */
function useWish(slug: string) {
  const [preset] = useState(() => hotelPresetFromQuery(readQueryKey, todayInRome()));
  const link = [preset.roomTypeId, preset.dates?.checkin, preset.dates?.checkout].join(' ').trim();
  const [wish, change] = useDraft<Wish>(
    `room-wish:${slug}:${link}`,
    () => ({
      dates: preset.dates ?? { checkin: tomorrowKey(), checkout: nextDayKey(tomorrowKey()) },
      adults: 1,
      children: 0,
      counts: {},
      roomTypeId: preset.roomTypeId ?? 0,
    }),
    ({ dates }) => !dates || dates.checkin >= todayInRome(),
  );
  return { wish, change, hasRoomFromLink: preset.roomTypeId !== undefined };
}

/** The guests: by age band if the hotel has any, otherwise as adults and children. */
function useParty(slug: string, { adults, children, counts: changed }: Wish) {
  const read = useQuery(publicAgeBandsQuery(slug));
  const bands = read.data ?? [];
  const usaFasce = bands.length > 0;
  const counts = { ...initialBandCounts(bands), ...changed };
  return {
    /** Without this query, it isn't known how the hotel counts its guests, and what a room costs. */
    read,
    bands,
    usaFasce,
    counts,
    ...(usaFasce
      ? { adults: adultsFromBands(bands, counts), children: childrenFromBands(bands, counts) }
      : { adults, children }),
    guests: bandGuestsBody(bands, counts),
  };
}

/** Takes the guest from the dates to a room. A link with a room type leads straight to it if it is free. */
export function useRoomSearch(slug: string) {
  const { wish, change, hasRoomFromLink } = useWish(slug);
  const { dates, roomTypeId } = wish;
  // A half-typed check-in can be after the check-out. The complete one must not find the check-out moved.
  const [checkoutBefore, setCheckoutBefore] = useState(dates.checkout);
  const party = useParty(slug, wish);
  const steps = useBookingStep(STEPS, hasRoomFromLink ? 'guest' : 'dates', 'passo');
  const { step, goTo, backTo } = steps;

  const isReady = party.read.data !== undefined;
  const read = useQuery({
    ...roomOffersQuery(slug, dates, party.guests),
    enabled: isReady && step !== 'dates',
  });
  const fits = ({ capacity }: RoomOffer) => party.usaFasce || capacity >= party.adults;
  const offers = isReady ? read.data?.filter(fits) : undefined;
  const room = offers?.find((offer) => offer.roomTypeId === roomTypeId);

  const isRoomGone = offers !== undefined && !room && (step === 'guest' || step === 'payment');
  const leadToRooms = useEffectEvent(() => backTo('rooms'));
  useEffect(() => {
    if (isRoomGone) leadToRooms();
  }, [isRoomGone]);

  const { errors, check } = useFieldErrors({
    checkin: !dates.checkin && 'Scegli il giorno del check-in.',
    checkout:
      (!dates.checkout || dates.checkout <= dates.checkin) &&
      'Il check-out deve essere successivo al check-in.',
    guests:
      party.usaFasce &&
      party.guests.length === 0 &&
      'Indica almeno un ospite per cercare le camere disponibili.',
  });

  async function searchRooms(): Promise<void> {
    if (!check()) return;
    const { isSuccess } = await read.refetch();
    if (!isSuccess || step !== 'dates') return;
    change({ roomTypeId: 0 });
    goTo('rooms');
  }

  /** Other dates or guests require a new search. */
  function edit(fields: Partial<Wish>): void {
    change(fields);
    if (step !== 'dates') backTo('dates');
  }

  return {
    dates,
    /** Call this before the check-in is edited. */
    rememberCheckout: () => setCheckoutBefore(dates.checkout),
    setCheckin: (checkin: string) =>
      edit({
        dates: { checkin, checkout: checkin >= checkoutBefore ? nextDayKey(checkin) : checkoutBefore },
      }),
    setCheckout: (checkout: string) => edit({ dates: { ...dates, checkout } }),
    party,
    setCount: ({ id }: PublicAgeBand, count: number) => edit({ counts: { ...wish.counts, [id]: count } }),
    setPlain: (fields: Partial<Pick<Wish, 'adults' | 'children'>>) => edit(fields),
    step,
    goTo,
    backTo,
    leaveSteps: steps.leaveSteps,
    searchRooms,
    isSearching: read.isFetching,
    errors,
    error: errors.guests ?? (read.error ? serverMessage(read.error, NO_AVAILABILITY) : undefined),
    /** Undefined until the server has returned them. */
    offers,
    reread: () => void read.refetch(),
    notice:
      offers && roomTypeId && !room
        ? whyNotChosen(read.data?.some((offer) => offer.roomTypeId === roomTypeId) === true, party.usaFasce)
        : undefined,
    areAllTooSmall: offers?.length === 0 && read.data !== undefined && read.data.length > 0,
    room,
    choose(offer: RoomOffer): void {
      change({ roomTypeId: offer.roomTypeId });
      goTo('guest');
    },
  };
}

export type RoomSearch = ReturnType<typeof useRoomSearch>;
