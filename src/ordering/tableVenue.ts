import { displayEuroCents, eurosToCents } from '../core/text/money';
import { asArray } from '../core/text/values';
import type { PublicVenueInfo } from './publicVenueModel';

/** The venue as the table's page needs it, with defaults for all that the server leaves out. */
export interface TableVenue {
  /** True once the server has answered. */
  isKnown: boolean;
  name: string;
  customDomain: string | undefined;
  menuDefaultLocale: string;
  menuLocales: string[];
  ayceEnabled: boolean;
  /** Per person, in euros. */
  aycePrice: number | undefined;
  ayceDefaultMaxPerTable: number | undefined;
  copertoCents: number;
  romanaBillEnabled: boolean;
  /** True if guests can choose takeaway or delivery, or can pay or ask for the bill on their phones. */
  hasOrderTerms: boolean;
  dishReviewsEnabled: boolean;
  googleReviewUrl: string | undefined;
  anonymousNotesEnabled: boolean;
  loyaltyEnabled: boolean;
}

const webAddress = (value: unknown) =>
  typeof value === 'string' && /^https?:\/\//i.test(value.trim()) ? value.trim() : undefined;

export function readTableVenue(info: PublicVenueInfo): Omit<TableVenue, 'isKnown'> {
  const ayceEnabled = Boolean(info.ayceEnabled);
  return {
    name: info.name ?? '',
    customDomain: info.customDomain ?? undefined,
    menuDefaultLocale: info.menuDefaultLocale || 'it',
    menuLocales: asArray<string>(info.menuLocales),
    ayceEnabled,
    aycePrice: ayceEnabled ? (info.aycePrice ?? undefined) : undefined,
    ayceDefaultMaxPerTable: info.ayceDefaultMaxPerTable ?? undefined,
    copertoCents: Number(info.copertoCents) || 0,
    romanaBillEnabled: info.romanaBillEnabled === true,
    hasOrderTerms:
      (info.tablePaymentMode || 'DISABLED') !== 'DISABLED' ||
      [info.stripePaymentsEnabled, info.takeawayEnabled, info.deliveryEnabled].includes(true),
    dishReviewsEnabled: info.dishReviewsEnabled !== false,
    googleReviewUrl: webAddress(info.googleReviewUrl),
    anonymousNotesEnabled: info.anonymousNotesEnabled === true,
    loyaltyEnabled: info.loyaltyEnabled === true,
  };
}

/** Returns the price per person, or a dash if the venue hasn't set one. */
export const aycePriceText = (price: number | undefined) =>
  price === undefined ? '—' : displayEuroCents(eurosToCents(price));
