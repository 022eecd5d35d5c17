/** The zero of "+49 (0)151" is for calls within that country. Italy's own is always dialled, and San Marino's. */
const ZERO_AT_HOME = /^(\s*(\+|00)(?!\s*(39|378)).*?)\(0\)/;

/** A land line or a mobile as it is dialled within Italy. A guest who is at home abroad would call somebody there. */
const WITHIN_ITALY = /^(0[1-9]\d{4,9}|3\d{8,9})$/;

/** A number as people write it, as the phone dials it. */
export const telHref = (phone: string) =>
  `tel:${phone
    .replace(ZERO_AT_HOME, '$1')
    .replace(/[^\d+]/g, '')
    .replace(WITHIN_ITALY, '+39$&')}`;

export const mailHref = (address: string) => `mailto:${encodeURIComponent(address).replace('%40', '@')}`;
