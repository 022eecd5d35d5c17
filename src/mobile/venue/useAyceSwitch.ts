import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { WordedError } from '../../core/http/errors';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import type { Restaurant } from '../../venue/restaurant';
import { restaurantQuery, venueChanged } from '../../venue/restaurantApi';
import { AYCE_PRICE_PROBLEM, readAycePrice } from '../../venue/settings/ayceModel';
import { saveAyceSettings } from '../../venue/settings/settingsApi';
import { hapticOutcome } from '../outcomes';

/**
 * All you can eat on the phone: a switch and a price, each saved at once. It is never active without a price, so
 * switching it on only opens the field until there is one.
 */
export function useAyceSwitch(venue: Restaurant) {
  const client = useQueryClient();
  const [typed, setTyped] = useState<string>();
  const [awaitsPrice, setAwaitsPrice] = useState(false);
  const [priceError, setPriceError] = useState<string>();
  const [isSwitching, setIsSwitching] = useState(false);
  const priceText = typed ?? venue.aycePrice?.toFixed(2).replace('.', ',') ?? '';

  const saving = useAction<[price: number | null, isOnlyPrice?: boolean], void>(
    async (aycePrice, isOnlyPrice) => {
      // The request needs both values, so a new price would switch on again what a colleague has switched off.
      if (isOnlyPrice && !(await fetchNow(client, restaurantQuery)).ayceEnabled)
        throw new WordedError(
          "Nel frattempo qualcuno ha spento l'AYCE: il nuovo prezzo non è stato salvato.",
        );
      await venueChanged(await saveAyceSettings({ ayceEnabled: aycePrice !== null, aycePrice }));
    },
    {
      ...hapticOutcome("L'AYCE non è stato aggiornato."),
      isDone: (reader, price) =>
        confirmedBy(
          restaurantQuery,
          ({ ayceEnabled, aycePrice }) => ayceEnabled === (price !== null) && aycePrice === price,
        )(reader),
    },
  );

  // Tapping the switch first leaves the price field, which saves the price. The switch has to wait for that request.
  const lastSave = useRef(Promise.resolve(true));
  const saveInTurn = (price: number | null, isOnlyPrice?: boolean) =>
    (lastSave.current = lastSave.current.then(() => saving.run(price, isOnlyPrice)));

  async function savePrice(): Promise<void> {
    if (typed === undefined) return;
    const price = readAycePrice(typed);
    if (price === null) return setPriceError(AYCE_PRICE_PROBLEM);
    if (!(await saveInTurn(price, !awaitsPrice))) return;
    setAwaitsPrice(false);
    setTyped((now) => (now === typed ? undefined : now));
  }

  async function switchTo(on: boolean): Promise<void> {
    const price = on ? readAycePrice(priceText) : null;
    setPriceError(undefined);
    setAwaitsPrice(on && price === null);
    if (on && price === null) return;
    setIsSwitching(true);
    await saveInTurn(price);
    setIsSwitching(false);
  }

  return {
    isOn: venue.ayceEnabled === true || awaitsPrice,
    awaitsPrice,
    isSwitching,
    switchTo,
    priceText,
    typePrice(text: string): void {
      setTyped(text);
      setPriceError(undefined);
    },
    savePrice,
    priceError,
    error: saving.error,
  };
}
