import { depositToSave } from '../../cassa/deposits/depositForm';
import { useOnlineCollection } from '../../cassa/deposits/useOnlineCollection';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import type { ActionOptions } from '../../ui/writing/useAction';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { INVALID_PRICE_MESSAGE, isUnreadablePrice, parseRoomPrice, roomPriceInput } from '../roomPricing';
import { hotelPaymentConfigQuery, saveHotelPaymentConfig } from './hotelSettingsApi';
import type { HotelPaymentConfig } from './hotelSettingsModel';

const depositOf = ({ caparraPerRoomCents, allowOnsitePayment }: HotelPaymentConfig) => ({
  caparraCents: caparraPerRoomCents,
  allowOnsitePayment,
});

/** The rooms in the example that explains the deposit. */
export const TWO_ROOMS = [{ count: 2, singular: 'camera', plural: 'camere' }];

/** The deposit, balance and no-show fee of room bookings. They can't be saved until both queries are loaded. */
export function useHotelPayments(wording: Pick<ActionOptions<[], void>, 'failed' | 'describe'>) {
  const collection = useOnlineCollection('status');
  const [isSaved, markSaved] = useTimedFlag(3_000);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: hotelPaymentConfigQuery,
    toForm: (config) => ({
      ...depositOf(config),
      noShowFee: roomPriceInput(config.noShowFeeCents),
    }),
    save: (typed, stored) => {
      if (!collection.data) throw new Error('whether the venue can collect is not known yet');
      const { caparraCents, allowOnsitePayment } = depositToSave(typed, depositOf(stored), collection.data);
      return saveHotelPaymentConfig({
        caparraPerRoomCents: caparraCents,
        allowOnsitePayment,
        noShowFeeCents: parseRoomPrice(typed.noShowFee),
      });
    },
    ...wording,
    inPlace: true,
  });
  const { errors, check } = useFieldErrors({
    noShowFee: isUnreadablePrice(form?.noShowFee ?? '') && INVALID_PRICE_MESSAGE,
  });
  // A failed refresh doesn't prevent saving, because each save reads the record again.
  const canSave = read.data !== undefined && collection.data !== undefined;

  return {
    /** For `AsyncView`, with the form as its data. */
    read: { data: form, error: read.error, refetch: read.refetch },
    collection,
    /** The deposit settings that a save would store. */
    deposit:
      form && read.data && collection.data && depositToSave(form, depositOf(read.data), collection.data),
    change,
    errors,
    canSave,
    save: async () => canSave && check() && save(markSaved),
    busy,
    error,
    isSaved: isSaved && !busy && !error,
  };
}
