export const MAX_EXEMPTIONS = 20;
export const MAX_EXEMPTION_LENGTH = 80;
export const MAX_TAX_PERIODS = 12;
export const MAX_REGISTRATION_NUMBER_LENGTH = 40;

export interface TassaEsenzione {
  /** Assigned by the server. */
  id?: number;
  /** Identifies a new exemption on the screen while it has no `id`. Never sent. */
  rowId?: string;
  etichetta: string;
}

/** Days of the year, both included: MM-DD. A period may span the New Year. */
export interface TassaPeriodo {
  dal: string;
  al: string;
}

/** The municipality's tourist tax, as the owner has copied it from the regulation. */
export interface TassaSoggiornoConfig {
  /** The tax per paying guest and taxed night. */
  cents: number;
  enabled: boolean;
  /** How many nights are taxed, counted from the arrival. 0 or null for no limit. */
  maxNotti: number | null;
  esenzioni: TassaEsenzione[];
  /** Empty if the tax applies all year. */
  periodi: TassaPeriodo[];
}

/** The data on booked stays that the platform reports to the tax authority. */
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

/** Formats an amount for the tax pages: "€1,50". */
export const formatTaxAmount = (cents: number) => `€${(cents / 100).toFixed(2).replace('.', ',')}`;
