import type { Landmark, Restaurant } from '../../venue/restaurant';
import type { VocabularyOption } from '../createCachedVocabulary';

/** The payment settings for rooms that are booked online. */
export interface HotelPaymentConfig {
  /** The deposit per room, not per night. 0 for no deposit. */
  caparraPerRoomCents: number;
  allowOnsitePayment: boolean;
  /** The no-show fee. It is never charged automatically, but withheld by staff. Null for no fee. */
  noShowFeeCents: number | null;
}

export const tidyPaymentConfig = (config: Partial<HotelPaymentConfig> | null): HotelPaymentConfig => ({
  caparraPerRoomCents: config?.caparraPerRoomCents ?? 0,
  allowOnsitePayment: config?.allowOnsitePayment ?? true,
  noShowFeeCents: config?.noShowFeeCents ?? null,
});

export const MAX_CIN_LENGTH = 40;

/** The state of the booking engine, with which guests book rooms on the venue's site. */
export type BookingEngineState =
  | { stato: 'attivo' | 'sconosciuto' }
  | { stato: 'spento'; motivo: 'modulo' | 'categoria' };

export function hotelBookingEngineState(
  venue: Partial<Pick<Restaurant, 'hotelModuleEnabled' | 'businessCategories'>> | undefined,
): BookingEngineState {
  if (!venue) return { stato: 'sconosciuto' };
  if (!venue.hotelModuleEnabled) return { stato: 'spento', motivo: 'modulo' };
  if (!venue.businessCategories?.includes('HOTEL')) return { stato: 'spento', motivo: 'categoria' };
  return { stato: 'attivo' };
}

/** Returns the state as one word, which is the reason if the engine is off. */
export const bookingEngineCase = (state: BookingEngineState) =>
  state.stato === 'spento' ? state.motivo : state.stato;

const ENGINE_LABELS = {
  sconosciuto: 'Stato del booking engine non disponibile',
  attivo: 'Attivo — gli ospiti prenotano le camere dal mini-sito',
  modulo: 'Non attivo — il modulo hotel è spento',
  categoria: 'Non attivo — «Hotel» non è fra le attività dichiarate',
};

export const hotelBookingEngineLabel = (state: BookingEngineState) => ENGINE_LABELS[bookingEngineCase(state)];

/** Changes a landmark's kind. The name follows the kind, unless it was typed by hand. */
export function withLandmarkKind(row: Landmark, kind: string, kinds: readonly VocabularyOption[]): Landmark {
  const name = row.label.trim();
  const isTyped = name !== '' && kinds.every(({ label }) => label !== name);
  return {
    ...row,
    kind,
    label: isTyped ? row.label : (kinds.find(({ code }) => code === kind)?.label ?? ''),
  };
}
