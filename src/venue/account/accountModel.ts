/*
 * Describes the platform's answers about legal consent, tax data and account deletion, and turns
 * them into what the screens need: notice titles, a key for a notice, error messages by field and
 * the data to save. The functions keep no state and send no requests, so hooks and components can
 * call them at each render. They accept missing values, because many fields are optional or may be
 * null.
 */
import { formatItalianLongDateLower } from '../../core/text/calendarNames';

export interface LegalConsentStatus {
  /**
   * `useGateStatus` ignores an answer in which this isn't a boolean.
   */
  required: boolean;
  /** True if new versions have been announced. */
  pending?: boolean;
  /**
   * `useLegalConsent` compares this with today's date by `>=`, so it must have the same sortable
   * format as `todayInRome()`.
   */
  effectiveFrom?: string | null;
  termsCurrent?: boolean;
  privacyCurrent?: boolean;
  termsVersion?: string;
  privacyVersion?: string;
}

export interface Dac7Data {
  taxSubjectType?: 'IMPRESA' | 'PRIVATO' | null;
  vatNumber?: string | null;
  taxCode?: string | null;
  businessRegistrationNumber?: string | null;
}

export interface Dac7GateStatus extends Dac7Data {
  required: boolean;
}

export interface GdprStatus {
  accountDeletionPending: boolean;
  accountDeletionRequestId?: number | null;
  accountDeletionScheduledFor?: string | null;
}

export interface ConsentRecord {
  id: number;
  consentType: string;
  consentGiven: boolean;
  createdAt: string;
}

export const CONSENT_TYPE_LABELS: Record<string, string> = {
  TERMS: 'Termini e condizioni',
  PRIVACY: 'Privacy policy',
  MARKETING: 'Comunicazioni marketing',
  DATA_PROCESSING: 'Trattamento dati',
};

/** Returns the day from which the announced versions apply. Undefined if none are announced. */
export const announcedDay = (status: LegalConsentStatus | undefined) =>
  (status && !status.required && status.pending && status.effectiveFrom) || undefined;

/**
 * A change in any of the three values gives a new key, so putting off one announcement doesn't
 * hide the next. Missing values become empty: version "2", no privacy version and "2026-03-05"
 * give "2||2026-03-05".
 */
export const legalNoticeKey = ({ termsVersion, privacyVersion, effectiveFrom }: LegalConsentStatus) =>
  [termsVersion, privacyVersion, effectiveFrom].join('|');

export function legalNoticeTitle({
  termsCurrent,
  privacyCurrent,
  effectiveFrom,
}: LegalConsentStatus): string {
  const terms = 'i Termini e condizioni';
  const privacy = "l'Informativa privacy";
  // Names only what is left to accept: the privacy text if the terms are current, the terms if
  // only the privacy text is, and both if neither is.
  const texts = termsCurrent ? privacy : privacyCurrent ? terms : `${terms} e ${privacy}`;
  return `Abbiamo aggiornato ${texts}: si applicano dal ${formatItalianLongDateLower(effectiveFrom ?? '')}`;
}

/** Returns the error messages by field. */
export function dac7Problems({ taxSubjectType, ...form }: Dac7Data) {
  const [isCompany, isPrivate] = [taxSubjectType === 'IMPRESA', taxSubjectType === 'PRIVATO'];
  // `false` means that the field has no error, and a value of blanks only counts as missing. Until
  // a kind is chosen, only the choice itself has a message, because the other checks depend on it.
  return {
    taxSubjectType: !isCompany && !isPrivate && "Scegli se sei un'impresa o un privato.",
    vatNumber: isCompany && !form.vatNumber?.trim() && 'Scrivi la partita IVA.',
    businessRegistrationNumber:
      isCompany && !form.businessRegistrationNumber?.trim() && 'Scrivi il numero di registrazione.',
    taxCode: isPrivate && !form.taxCode?.trim() && 'Scrivi il codice fiscale.',
  };
}

/** Returns only the fields for the chosen kind of taxpayer. Undefined while one of them is missing. */
export function dac7DataToSave(form: Dac7Data): Dac7Data | undefined {
  const { taxSubjectType } = form;
  const vatNumber = form.vatNumber?.trim();
  const taxCode = form.taxCode?.trim();
  const businessRegistrationNumber = form.businessRegistrationNumber?.trim();
  // The field of the other kind is set to null even if it was filled in. A company with the VAT
  // number " 123 " and a tax code is saved with "123" and a null tax code.
  if (taxSubjectType === 'IMPRESA' && vatNumber && businessRegistrationNumber)
    return { taxSubjectType, vatNumber, taxCode: null, businessRegistrationNumber };
  if (taxSubjectType === 'PRIVATO' && taxCode)
    return { taxSubjectType, vatNumber: null, taxCode, businessRegistrationNumber: null };
  return undefined;
}

/** Returns a date like "5/3/2026". Empty if the date is invalid. */
export function formatDeletionDate(instant: string | null | undefined): string {
  // Null and undefined become an empty string, which gives an invalid date and so an empty result.
  // The day is the one in the device's time zone, and `getMonth()` counts from 0, hence the `+ 1`.
  const date = new Date(instant ?? '');
  return Number.isNaN(date.getTime()) ? '' : `${date.getDate()}/${date.getMonth() + 1}/${date.getFullYear()}`;
}
