import { useRef, useState } from 'react';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import type { Restaurant } from '../../venue/restaurant';
import { restaurantQuery, venueChanged } from '../../venue/restaurantApi';
import { AYCE_PRICE_PROBLEM, readAycePrice } from '../../venue/settings/ayceModel';
import { saveAyceSettings } from '../../venue/settings/settingsApi';
import { IN_PLACE, withHaptics } from '../outcomes';

/**
 * All you can eat on the phone: a switch and a price, each saved at once. The formula never runs without a
 * price, so switching it on only opens the field until there is one.
 */
export function useAyceSwitch(venue: Restaurant) {
  const [typed, setTyped] = useState<string>();
  const [awaitsPrice, setAwaitsPrice] = useState(false);
  const [priceError, setPriceError] = useState<string>();
  const [isSwitching, setIsSwitching] = useState(false);
  const priceText = typed ?? venue.aycePrice?.toFixed(2).replace('.', ',') ?? '';

  const saving = useAction(
    async (aycePrice: number | null): Promise<void> => {
      await venueChanged(await saveAyceSettings({ ayceEnabled: aycePrice !== null, aycePrice }));
    },
    {
      failed: "L'AYCE non è stato aggiornato.",
      isDone: (client, price) =>
        confirmedBy(
          restaurantQuery,
          ({ ayceEnabled, aycePrice }) => ayceEnabled === (price !== null) && aycePrice === price,
        )(client),
      ...IN_PLACE,
    },
  );

  // A tap on the switch first leaves the price field: its request waits for that of the price.
  const lastSave = useRef(Promise.resolve(true));
  const saveInTurn = (price: number | null) =>
    (lastSave.current = lastSave.current.then(() => withHaptics(saving.run(price))));

  async function savePrice(): Promise<void> {
    if (typed === undefined) return;
    const price = readAycePrice(typed);
    if (price === null) return setPriceError(AYCE_PRICE_PROBLEM);
    if (!(await saveInTurn(price))) return;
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
