import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { readQueryKey } from '../../core/page/address';
import { localIsoDate } from '../../core/text/dates';
import { useAction } from '../../ui/useAction';
import { nextDayKey, tomorrowKey } from '../booking/bookingDays';
import { listRoomOffers, publicAgeBandsQuery } from './roomBookingApi';
import { hotelPresetFromQuery, type PublicAgeBand, type RoomOffer } from './roomBookingModel';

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
  const [counts, setCounts] = useState<Record<number, number>>({});
  const bands = read.data ?? [];
  const usaFasce = bands.length > 0;
  const countOf = ({ id, adultBand }: PublicAgeBand) => counts[id] ?? (adultBand ? 1 : 0);
  const people = (areAdults: boolean) =>
    bands
      .filter(({ adultBand }) => Boolean(adultBand) === areAdults)
      .reduce((sum, band) => sum + countOf(band), 0);
  return {
    isReady: !read.isPending,
    bands,
    usaFasce,
    countOf,
    setCount: ({ id }: PublicAgeBand, count: number) => setCounts({ ...counts, [id]: count }),
    setPlain: (fields: Partial<typeof plain>) => setPlain({ ...plain, ...fields }),
    ...(usaFasce ? { adults: Math.max(1, people(true)), children: people(false) } : plain),
    guests: bands.map((band) => ({ bandId: band.id, count: countOf(band) })).filter(({ count }) => count > 0),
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
  const [refusal, setRefusal] = useState<string>();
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

  function searchRooms(): void {
    if (!dates.checkin || dates.checkout <= dates.checkin)
      return setRefusal('Il check-out deve essere successivo al check-in.');
    if (party.usaFasce && party.guests.length === 0)
      return setRefusal('Indica almeno un ospite per cercare le camere disponibili.');
    setRefusal(undefined);
    void searching.run(undefined);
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
    error: refusal ?? searching.error,
    notice: found.notice,
    offers: found.offers.filter(fits),
    areAllTooSmall: found.offers.length > 0 && !found.offers.some(fits),
    room,
    choose,
  };
}

export type RoomSearch = ReturnType<typeof useRoomSearch>;
