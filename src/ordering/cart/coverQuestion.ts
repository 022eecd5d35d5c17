/** The question about the cover charge, with the guest's answers. */
export interface CoverQuestion {
  perPersonCents: number;
  guests: number;
  setGuests: (guests: number) => void;
  /**
   * Whether this guest's cover charge is part of another guest's order. `null` until the guest answers, because the
   * server doesn't know. Undefined if nobody else at the table has ordered.
   */
  isCounted?: boolean | null;
  setCounted: (isCounted: boolean) => void;
  /** True after a lost answer: the number of guests is part of the order that may have arrived, so it can't change. */
  isFixed?: boolean;
}

/** Returns how many guests pay the cover charge with this order. */
export const coveredGuests = ({ guests, isCounted }: CoverQuestion) =>
  isCounted === undefined || isCounted === false ? guests : 0;

export const coverCents = (cover: CoverQuestion | undefined) =>
  cover ? cover.perPersonCents * coveredGuests(cover) : 0;
