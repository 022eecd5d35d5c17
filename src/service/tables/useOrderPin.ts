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

/** A colleague may replace the PIN while staff still tell guests this one. */
const CHECK_EVERY_MS = 20_000;
/** The venue's record may store the same time with fewer digits. */
const SAME_MS = 1_000;

const isNewer = (instant: string | null | undefined, than: string) =>
  Date.parse(instant ?? '') > Date.parse(than) + SAME_MS;

/** Provides the PIN for ordering at a table. A new PIN is only shown on this screen, until staff leave it. */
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
    /** The venue's record, which says when the PIN last changed. */
    read,
    // Hidden while it may be invalid: during a renewal, and after a lost answer until the venue's record is fresh.
    pin:
      renewal.busy || isReplaced || (isInDoubt && (read.isError || read.isFetching))
        ? undefined
        : renewed?.pin,
    isReplaced,
    renewal,
  };
}
