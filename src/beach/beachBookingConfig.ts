export interface BeachBookingConfig {
  bookingEnabled: boolean;
  /** The deposit ("caparra") per umbrella and day. 0 if there is none. */
  caparraPerUmbrellaDayCents: number;
  allowOnsitePayment: boolean;
}

export const tidyBeachBookingConfig = (config: Partial<BeachBookingConfig> | null): BeachBookingConfig => ({
  bookingEnabled: config?.bookingEnabled ?? true,
  caparraPerUmbrellaDayCents: config?.caparraPerUmbrellaDayCents ?? 0,
  allowOnsitePayment: config?.allowOnsitePayment ?? true,
});
