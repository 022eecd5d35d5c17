/** The privacy notice for the venue's guests. The platform builds it from the profile. */
export interface PrivacyNotice {
  /** The venue's own text at the end of the notice: plain text, with an empty line between paragraphs. */
  integrazione?: string | null;
  /** The names of the details that are missing in the profile. */
  datiMancanti?: string[] | null;
  indirizzoPubblico?: string | null;
}

export const MAX_PRIVACY_NOTICE_EXTRA = 5000;
