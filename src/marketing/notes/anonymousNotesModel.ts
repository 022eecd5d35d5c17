/** A guest's suggestion to the venue. It doesn't say who or where the guest was. */
export interface AnonymousNote {
  id: number;
  note: string;
  /** True if the venue has seen the note. */
  viewed: boolean;
  createdAt: string;
}
