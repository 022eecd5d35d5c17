import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { readQueryKey } from '../../core/page/address';
import { localIsoDate } from '../../core/text/dates';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/useAction';
import { nextDayKey, tomorrowKey } from '../booking/bookingDays';
import {
  adultsFromBands,
  bandGuestsBody,
  childrenFromBands,
  initialBandCounts,
  type BandCounts,
  type PublicAgeBand,
} from './guestBands';
import { listRoomOffers, publicAgeBandsQuery } from './roomBookingApi';
import { hotelPresetFromQuery, type RoomOffer } from './roomBookingModel';

const NO_AVAILABILITY = 'Impossibile caricare la disponibilità. Riprova tra qualche istante.';
const CHOSEN = 'La camera che avevi scelto';

function whyNotPreselected(isListed: boolean, usaFasce: boolean): string {
  if (isListed) return `${CHOSEN} non basta per il numero di ospiti indicato: qui sotto trovi quelle adatte.`;
  return usaFasce
    ? `${CHOSEN} non è disponibile per queste date o non basta per gli ospiti indicati: qui sotto trovi le altre.`
    : `${CHOSEN} non è più disponibile per queste date: qui sotto trovi le altre libere.`;
}

/** Who comes: by the hotel's age bands where it has some, else as adults and children. */
function useParty(slug: string) {
  const read = useQuery(publicAgeBandsQuery(slug));
  const [plain, setPlain] = useState({ adults: 1, children: 0 });
  const [changed, setChanged] = useState<BandCounts>({});
  const bands = read.data ?? [];
  const usaFasce = bands.length > 0;
  const counts = { ...initialBandCounts(bands), ...changed };
  return {
    isReady: !read.isPending,
    bands,
    usaFasce,
    counts,
    setCount: ({ id }: PublicAgeBand, count: number) => setChanged({ ...changed, [id]: count }),
    setPlain: (fields: Partial<typeof plain>) => setPlain({ ...plain, ...fields }),
    ...(usaFasce
      ? { adults: adultsFromBands(bands, counts), children: childrenFromBands(bands, counts) }
      : plain),
    guests: bandGuestsBody(bands, counts),
  };
}

/** From the dates to a chosen room. A link that names a room type leads straight to it, when it is free. */
export function useRoomSearch(slug: string) {
  const [preset] = useState(() => hotelPresetFromQuery(readQueryKey, localIsoDate()));
  const [dates, setDates] = useState(
    () => preset.dates ?? { checkin: tomorrowKey(), checkout: nextDayKey(tomorrowKey()) },
  );
  const party = useParty(slug);
  const [step, setStep] = useState<'dates' | 'rooms' | 'guest' | 'payment'>('dates');
  const [found, setFound] = useState<{ offers: RoomOffer[]; notice?: string }>({ offers: [] });
  const [room, setRoom] = useState<RoomOffer>();
  const fits = ({ capacity }: RoomOffer) => party.usaFasce || capacity >= party.adults;

  function choose(offer: RoomOffer): void {
    setRoom(offer);
    setStep('guest');
  }

  const searching = useAction(
    async (wantedId: number | undefined) => ({
      wantedId,
      offers: await listRoomOffers(slug, dates, party.guests),
    }),
    {
      failed: NO_AVAILABILITY,
      inPlace: true,
      onDone({ wantedId, offers }) {
        const wanted = offers.find(({ roomTypeId }) => roomTypeId === wantedId);
        const isFitting = wanted !== undefined && fits(wanted);
        setFound({
          offers,
          notice: wantedId && !isFitting ? whyNotPreselected(Boolean(wanted), party.usaFasce) : undefined,
        });
        if (isFitting) choose(wanted);
        else setStep('rooms');
      },
    },
  );

  const { errors, check } = useFieldErrors({
    checkout:
      (!dates.checkin || dates.checkout <= dates.checkin) &&
      'Il check-out deve essere successivo al check-in.',
  });

  function searchRooms(): void {
    if (!check()) searching.clearError();
    else if (party.usaFasce && party.guests.length === 0)
      searching.fail('Indica almeno un ospite per cercare le camere disponibili.');
    else void searching.run(undefined);
  }

  const searchPreset = useEffectEvent(() => void (preset.roomTypeId && searching.run(preset.roomTypeId)));
  useEffect(() => {
    if (party.isReady) searchPreset();
  }, [party.isReady]);

  return {
    dates,
    setCheckin: (checkin: string) =>
      setDates({ checkin, checkout: checkin >= dates.checkout ? nextDayKey(checkin) : dates.checkout }),
    setCheckout: (checkout: string) => setDates({ ...dates, checkout }),
    party,
    step,
    setStep,
    searchRooms,
    isSearching: searching.busy,
    errors,
    error: searching.error,
    notice: found.notice,
    offers: found.offers.filter(fits),
    areAllTooSmall: found.offers.length > 0 && !found.offers.some(fits),
    room,
    choose,
  };
}

export type RoomSearch = ReturnType<typeof useRoomSearch>;
