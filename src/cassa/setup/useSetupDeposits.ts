/*
 * Gives the setup wizard one form for each kind of deposit and a single save for them all. Each
 * form has its own query and its own server record, while beach and hotel amounts are translated
 * to a shared DepositRule for the screen. On saving, each form first asks whether the venue issues
 * receipts, because the deposit it may store depends on that. The venue's business categories
 * decide whether the beach and hotel forms are read, returned and saved.
 */
import { useQueryClient } from '@tanstack/react-query';
import { beachBookingConfigQuery, saveBeachBookingConfig } from '../../beach/beachBookingConfigApi';
import { hotelPaymentConfigQuery, saveHotelPaymentConfig } from '../../hotel/settings/hotelSettingsApi';
import { reservationPrepay } from '../../reservations/settings/reservationConfig';
import {
  reservationConfigQuery,
  saveReservationConfig,
} from '../../reservations/settings/reservationConfigApi';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { normalizeBusinessCategories, type Restaurant } from '../../venue/restaurant';
import { freshFiscalStatusQuery } from '../cassaApi';
import type { DepositRule } from '../deposits/depositForm';

const MODULES_FAILED = 'Errore nel salvataggio della caparra dei moduli attivi.';

export type SetupDeposits = ReturnType<typeof useSetupDeposits>;

/**
 * Manages the deposits for tables, umbrellas and rooms. Each is only saved if its record was loaded, together with the
 * record's other fields.
 */
export function useSetupDeposits(venue: Restaurant) {
  const client = useQueryClient();
  const categories = normalizeBusinessCategories(venue.businessCategories);
  // The beach and hotel hooks below run in either case, since React needs the same hooks in each
  // render. These flags switch off their queries instead.
  const hasBeach = categories.includes('BALNEAZIONE');
  const hasHotel = categories.includes('HOTEL');

  /** Reads the status again for each save, which fails without an answer: a guess could delete the deposit. */
  const issuesReceipts = async () => (await client.fetchQuery(freshFiscalStatusQuery)).enabled === true;

  // Keeps the asked rule if receipts are issued. Otherwise a deposit of 2000 cents becomes 0 and
  // payment on site is allowed, so that guests still have a way to pay.
  const collectable = async (asked: DepositRule): Promise<DepositRule> =>
    (await issuesReceipts()) ? asked : { caparraCents: 0, allowOnsitePayment: true };

  const tables = useRecordForm({
    query: reservationConfigQuery,
    // The form holds the whole configuration, so saving sends back the fields that the wizard
    // doesn't show as well.
    toForm: (config) => config,
    async save(form) {
      const config = reservationPrepay(form, await issuesReceipts());
      await saveReservationConfig(config);
      // Returns what was sent instead of the form, because reservationPrepay may have adapted it
      // to the receipt status.
      return config;
    },
    failed: 'Errore nel salvataggio della configurazione prepagamento.',
  });
  const beach = useRecordForm({
    query: { ...beachBookingConfigQuery, enabled: hasBeach },
    toForm: ({ caparraPerUmbrellaDayCents, allowOnsitePayment }): DepositRule => ({
      caparraCents: caparraPerUmbrellaDayCents,
      allowOnsitePayment,
    }),
    // Spreads the stored record first and the two edited fields over it. In the opposite order the
    // old deposit would win.
    async save(form, stored) {
      const { caparraCents, allowOnsitePayment } = await collectable(form);
      return saveBeachBookingConfig({
        ...stored,
        caparraPerUmbrellaDayCents: caparraCents,
        allowOnsitePayment,
      });
    },
    failed: MODULES_FAILED,
  });
  const hotel = useRecordForm({
    query: { ...hotelPaymentConfigQuery, enabled: hasHotel },
    toForm: ({ caparraPerRoomCents, allowOnsitePayment }): DepositRule => ({
      caparraCents: caparraPerRoomCents,
      allowOnsitePayment,
    }),
    // Works like the beach form, but the amount is stored per room instead of per umbrella and
    // day.
    async save(form, stored) {
      const { caparraCents, allowOnsitePayment } = await collectable(form);
      return saveHotelPaymentConfig({ ...stored, caparraPerRoomCents: caparraCents, allowOnsitePayment });
    },
    failed: MODULES_FAILED,
  });

  return {
    tables,
    beach: hasBeach ? beach : undefined,
    hotel: hasHotel ? hotel : undefined,
    // Saves the tables first, then the modules the venue has, side by side. A module it lacks puts
    // false into the list, which Promise.all passes through.
    async save(): Promise<void> {
      await tables.save();
      await Promise.all([hasBeach && beach.save(), hasHotel && hotel.save()]);
    },
  };
}
