/** The dates that the legal pages show, and that are recorded when somebody accepts them. */
export const TERMS_VERSION = '2026-09-26';
export const PRIVACY_VERSION = '2026-09-26';

/** How many days in advance the venues are told about a new version. */
export const LEGAL_NOTICE_DAYS = 15;
