export const MAX_EXEMPTIONS = 20;
export const MAX_EXEMPTION_LENGTH = 80;
export const MAX_TAX_PERIODS = 12;
export const MAX_REGISTRATION_NUMBER_LENGTH = 40;

export interface TassaEsenzione {
  /** Given by the server. */
  id?: number;
  /** The screen's own, for a new one that has no id yet. It is never sent. */
  rowId?: string;
  etichetta: string;
}

/** Days of the year as MM-DD, both included. It may span the New Year. */
export interface TassaPeriodo {
  dal: string;
  al: string;
}

/** The municipality's tourist tax, as the owner has copied it from the regulation. */
export interface TassaSoggiornoConfig {
  /** For each paying person and taxable night. */
  cents: number;
  enabled: boolean;
  /** Counted from the arrival; 0 or null for no cap. */
  maxNotti: number | null;
  esenzioni: TassaEsenzione[];
  /** None: all year. */
  periodi: TassaPeriodo[];
}

/** What the platform reports to the tax authority about the stays booked through it. */
export interface HotelDac7Data {
  vatNumber?: string | null;
  taxCode?: string | null;
  address?: string | null;
  taxSubjectType?: string | null;
  businessRegistrationNumber?: string | null;
  year: number;
  nightsRented: number;
  rentalsCount?: number | null;
  grossConsiderationCents: number;
  platformFeesCents?: number | null;
  unknownOriginRentalsCount?: number | null;
  unknownOriginNightsRented?: number | null;
  unknownOriginGrossConsiderationCents?: number | null;
  excludedRentalsCount?: number | null;
  openStaysCount?: number | null;
}

/** "€1,50": how the tax pages write an amount. */
export const formatTaxAmount = (cents: number) => `€${(cents / 100).toFixed(2).replace('.', ',')}`;
