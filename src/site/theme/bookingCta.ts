import { asArray } from '../../core/text/values';
import { isExternalSiteHref } from '../siteLinks';
import { textOr } from './siteNav';

/** The site's «Prenota» button. The venue edits the first three fields. The others describe its site. */
export interface SiteBookingCta {
  /** If empty, the button shows `labelAutomatica`. */
  label: string;
  /** An external address, or a page's slug. If empty, the button leads to where the venue takes bookings. */
  href: string;
  footerEnabled: boolean;
  labelAutomatica: string;
  external: boolean;
  pages: { slug: string; title: string }[];
  reservationsPageSlug: string;
  reservationsPageEnabled: boolean;
}

export const parseSiteBookingCta = (answer: Record<string, unknown>): SiteBookingCta => ({
  label: textOr(answer.label),
  href: textOr(answer.href),
  footerEnabled: answer.footerEnabled !== false,
  labelAutomatica: textOr(answer.labelAutomatica, 'Prenota'),
  external: answer.external === true,
  pages: asArray<Record<string, unknown> | null>(answer.pages).flatMap((page) =>
    typeof page?.slug === 'string' && typeof page.title === 'string'
      ? { slug: page.slug, title: page.title }
      : [],
  ),
  reservationsPageSlug: textOr(answer.reservationsPageSlug),
  reservationsPageEnabled: answer.reservationsPageEnabled !== false,
});

export const BOOKING_CTA_MODES = {
  AUTO: 'Come adesso (la tua pagina di prenotazione o la chat WhatsApp)',
  PAGINA: 'Una pagina di questo sito',
  ESTERNO: 'Un indirizzo esterno (portale, telefono, email)',
};

export type BookingCtaMode = keyof typeof BOOKING_CTA_MODES;

export function bookingCtaMode(href: string): BookingCtaMode {
  if (!href.trim()) return 'AUTO';
  return isExternalSiteHref(href) ? 'ESTERNO' : 'PAGINA';
}

/** Removes the slash that the booking settings write before a page's slug. */
export const pageSlugIn = (href: string) => href.trim().replace(/^\//, '');

/** Returns the address after a change of mode: the current one if it fits, but a half-typed address is no page. */
export function hrefForMode({ href, pages }: SiteBookingCta, mode: BookingCtaMode): string {
  if (mode !== 'PAGINA') return bookingCtaMode(href) === mode ? href : '';
  return pages.some(({ slug }) => slug === pageSlugIn(href)) ? href : (pages[0]?.slug ?? '');
}
