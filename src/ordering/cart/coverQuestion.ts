/** What a guest is asked about the cover charge, and what he has said. */
export interface CoverQuestion {
  perPersonCents: number;
  guests: number;
  setGuests: (guests: number) => void;
  /**
   * Others at this table have ordered, perhaps for him too: no call tells for how many. `null` until he has said
   * whether he was counted with them, absent where nobody else has ordered.
   */
  isCounted?: boolean | null;
  setCounted: (isCounted: boolean) => void;
  /** It has been sent, and nobody knows whether it arrived. */
  isFixed?: boolean;
}

/** For how many people this order pays the cover charge. */
export const coveredGuests = ({ guests, isCounted }: CoverQuestion) =>
  isCounted === undefined || isCounted === false ? guests : 0;

export const coverCents = (cover: CoverQuestion | undefined) =>
  cover ? cover.perPersonCents * coveredGuests(cover) : 0;
