/** Whether umbrellas can be booked online, and how they are paid. */
export interface BeachBookingConfig {
  bookingEnabled: boolean;
  /** 0 for no deposit. */
  caparraPerUmbrellaDayCents: number;
  allowOnsitePayment: boolean;
}

export const tidyBeachBookingConfig = (config: Partial<BeachBookingConfig> | null): BeachBookingConfig => ({
  bookingEnabled: config?.bookingEnabled ?? true,
  caparraPerUmbrellaDayCents: config?.caparraPerUmbrellaDayCents ?? 0,
  allowOnsitePayment: config?.allowOnsitePayment ?? true,
});
