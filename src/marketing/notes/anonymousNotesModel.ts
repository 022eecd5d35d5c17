/** What a guest suggested to the venue. Nothing in it says who or where he was. */
export interface AnonymousNote {
  id: number;
  note: string;
  /** The venue has been shown it. */
  viewed: boolean;
  createdAt: string;
}
