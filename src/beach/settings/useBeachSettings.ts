/*
 * Provides the state behind two settings forms, online booking and the loyalty discount. Both
 * hooks build on `useRecordForm`, translate between the stored record and the typed fields, and
 * return a `read` object next to the editing functions. The booking hook also waits for a second
 * query, on whether the venue can collect payments, because the deposit rules depend on it.
 */
import { depositToSave } from '../../cassa/deposits/depositForm';
import { useOnlineCollection } from '../../cassa/deposits/useOnlineCollection';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import type { BeachBookingConfig } from '../beachBookingConfig';
import { beachBookingConfigQuery, saveBeachBookingConfig } from '../beachBookingConfigApi';
import { beachLoyaltyQuery, saveBeachLoyalty } from './beachLoyaltyApi';

/** The messages after saving, which differ between the web page and the phone app. */
interface Wording {
  failed: string;
  done?: string;
  inPlace?: boolean;
  describe?: (error: unknown, fallback: string) => string;
}

export const BEACH_DEPOSIT_EXAMPLE = [
  { count: 2, singular: 'ombrellone', plural: 'ombrelloni' },
  { count: 3, singular: 'giorno', plural: 'giorni' },
];

/**
 * Gives the deposit fields the names that `depositToSave` works with. `save` below turns
 * `caparraCents` back into the stored name.
 */
const depositOf = ({ caparraPerUmbrellaDayCents, allowOnsitePayment }: BeachBookingConfig) => ({
  caparraCents: caparraPerUmbrellaDayCents,
  allowOnsitePayment,
});

/** Edits online booking and its deposit. The form needs the settings, and whether the venue can collect payments. */
export function useBeachBookingSettings(wording: Wording) {
  const collection = useOnlineCollection('venue');
  const { read, form, ...editing } = useRecordForm({
    ...wording,
    query: beachBookingConfigQuery,
    toForm: (config) => ({ bookingEnabled: config.bookingEnabled, ...depositOf(config) }),
    save: (typed, stored) => {
      // The page gets no form data before `collection.data` is there, but `save` can still be
      // called. Throwing here keeps a deposit from being saved without knowing whether it can be
      // collected.
      if (!collection.data) throw new Error('whether the venue can collect is not known yet');
      const { caparraCents, allowOnsitePayment } = depositToSave(typed, depositOf(stored), collection.data);
      return saveBeachBookingConfig({
        bookingEnabled: typed.bookingEnabled,
        caparraPerUmbrellaDayCents: caparraCents,
        allowOnsitePayment,
      });
    },
  });
  // Takes the place of the stored deposit when working out the terms in force: nothing to pay
  // ahead, and payment on site allowed.
  const none = { caparraCents: 0, allowOnsitePayment: true };
  const data = form &&
    collection.data && {
      form,
      collection: collection.data,
      /** The terms that guests get: no deposit as long as the venue can't collect one. */
      inForce: depositToSave(form, none, collection.data),
    };
  return {
    ...editing,
    read: {
      data,
      error: read.error ?? collection.error,
      // `error` can come from either query, so a retry has to repeat both.
      refetch: () => Promise.all([read.refetch(), collection.refetch()]),
    },
  };
}

/**
 * `outOfRange` is taken out first, so that only the saving messages reach `useRecordForm`.
 */
export function useBeachLoyaltySettings({ outOfRange, ...wording }: Wording & { outOfRange: string }) {
  const { read, form, ...editing } = useRecordForm({
    ...wording,
    query: beachLoyaltyQuery,
    // The type allows undefined because staff can empty the field while typing.
    toForm: ({ enabled, discountPercent }): { enabled: boolean; percent: number | undefined } => ({
      enabled,
      percent: discountPercent,
    }),
    // An emptied field is saved as 0.
    save: ({ enabled, percent = 0 }) => saveBeachLoyalty({ enabled, discountPercent: percent }),
  });
  const { percent = 0 } = form ?? {};
  // 0 and 100 are both allowed. The range test is negated as a whole, so NaN also counts as out of
  // range.
  const { errors, check } = useFieldErrors({ percent: !(percent >= 0 && percent <= 100) && outOfRange });
  return {
    ...editing,
    read: { data: form, error: read.error, refetch: read.refetch },
    // Resolves to false without sending anything when the percentage is out of range.
    save: async () => check() && editing.save(),
    percentField: {
      placeholder: '10',
      decimals: 3, // Accepts "12,5", which is rounded to 13.
      disabled: !form?.enabled,
      error: errors.percent,
      value: form?.percent,
      // `typed &&` passes undefined through, so an emptied field stays empty instead of becoming
      // NaN.
      onChange: (typed: number | undefined) => editing.change({ percent: typed && Math.round(typed) }),
    },
  };
}
