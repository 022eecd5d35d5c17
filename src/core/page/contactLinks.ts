/** Turns a phone number, as people write it, into a link that dials it. */
export const telHref = (phone: string) => `tel:${phone.replace(/[^\d+]/g, '')}`;

export const mailHref = (address: string) => `mailto:${encodeURIComponent(address).replace('%40', '@')}`;
