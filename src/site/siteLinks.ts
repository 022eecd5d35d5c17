/** Checks the custom links that owners type for the buttons of their site. */

export const SITE_CTA_HREF_MAX_LENGTH = 500;
export const EXTERNAL_SITE_HREF_PREFIXES = ['https://', 'http://', 'tel:', 'mailto:'];
export const SITE_CTA_HREF_PREFIXES = ['/', '#', ...EXTERNAL_SITE_HREF_PREFIXES];
export const EXAMPLE_SITE_HREF = 'https://prenota.example/il-mio-locale';

type Href = string | null | undefined;

const beginsWithOneOf = (href: Href, prefixes: readonly string[]) =>
  prefixes.some((prefix) => href?.trim().toLowerCase().startsWith(prefix));

/** Returns why the link is refused, or null if it is accepted. */
export function validateSiteCtaHref(href: Href): string | null {
  const link = href?.trim() ?? '';
  if (!link) return `Scrivi l’indirizzo del link personalizzato (es. ${EXAMPLE_SITE_HREF}).`;
  if (link.length > SITE_CTA_HREF_MAX_LENGTH)
    return `L'indirizzo non può superare i ${SITE_CTA_HREF_MAX_LENGTH} caratteri.`;
  if (link.startsWith('//'))
    return `L'indirizzo non può iniziare con «//». Per un sito esterno scrivilo per intero, es. ${EXAMPLE_SITE_HREF}`;
  return beginsWithOneOf(link, SITE_CTA_HREF_PREFIXES)
    ? null
    : 'L’indirizzo deve iniziare con «https://», «tel:», «mailto:» oppure «/» per una pagina di questo sito.';
}

export const isExternalSiteHref = (href: Href) => beginsWithOneOf(href, EXTERNAL_SITE_HREF_PREFIXES);

/** Turns typed text into the slug of a page. */
export const toPageSlug = (text: string) =>
  text
    .trim()
    .replace(/^\/+|\/+$/g, '')
    .replace(/\s+/g, '-')
    .toLowerCase();

/** An empty string is valid, too, and means no page. External addresses contain a dot or a colon. */
export const isPageSlug = (slug: string) => /^[^.:/?#@]*$/.test(slug);
