/** The notice that a venue's guests read. The platform composes it from the profile. */
export interface PrivacyNotice {
  /** What the venue adds at its foot: plain text, an empty line between paragraphs. */
  integrazione?: string | null;
  /** What the profile lacks, by name. */
  datiMancanti?: string[] | null;
  indirizzoPubblico?: string | null;
}

export const MAX_PRIVACY_NOTICE_EXTRA = 5000;
