import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAction } from '../../ui/writing/useAction';
import { freshRestaurantQuery, venueChanged } from '../../venue/restaurantApi';
import { renewOrderPin, type RenewedPin } from './tablesApi';

interface OrderPinOptions {
  failed: string;
  onRenewed?: (pin: string) => void;
  describe?: (error: unknown, fallback: string) => string;
  inPlace?: boolean;
}

const PIN_NOT_KNOWN =
  'La risposta non è arrivata: il PIN di prima forse non vale più. Rigeneralo ancora per vedere quello nuovo.';

export const PIN_REPLACED =
  "Il PIN che vedevi qui non vale più. Chiedi quello nuovo a chi l'ha rigenerato, oppure rigeneralo.";

/** A colleague may renew the PIN while staff read this one out to guests. */
const CHECK_EVERY_MS = 20_000;
/** The same instant may be written with fewer digits in the venue's record. */
const SAME_MS = 1_000;

const isNewer = (instant: string | null | undefined, than: string) =>
  Date.parse(instant ?? '') > Date.parse(than) + SAME_MS;

/** The PIN that guests type to order at a table. A new one is known to this screen alone, until it is left. */
export function useOrderPin({ onRenewed, ...wording }: OrderPinOptions) {
  const [renewed, setRenewed] = useState<RenewedPin>();
  const read = useQuery({ ...freshRestaurantQuery, refetchInterval: renewed && CHECK_EVERY_MS });
  const [isInDoubt, setInDoubt] = useState(false);
  const isReplaced = renewed !== undefined && isNewer(read.data?.orderPinUpdatedAt, renewed.updatedAt);

  const renewal = useAction(renewOrderPin, {
    ...wording,
    ifUnconfirmed: PIN_NOT_KNOWN,
    onUnconfirmed: () => setInDoubt(true),
    onDone(answer) {
      setInDoubt(false);
      setRenewed(answer);
      void venueChanged({ orderPinUpdatedAt: answer.updatedAt });
      onRenewed?.(answer.pin);
    },
  });

  return {
    /** The venue's record tells when the PIN was last changed. */
    read,
    // Nobody reads out digits that may be dead: they go with the press, and in doubt they wait for a fresh record.
    pin:
      renewal.busy || isReplaced || (isInDoubt && (read.isError || read.isFetching))
        ? undefined
        : renewed?.pin,
    isReplaced,
    renewal,
  };
}
