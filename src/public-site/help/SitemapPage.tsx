/*
 * Renders the site map for visitors: fixed groups of links first, then the venues that the server
 * lists. `readVenues` filters and tidies the server's answer, `useSitemapVenues` caches it, and
 * `Venues` shows it. The query runs inside `Venues`, so its result rerenders that section and not
 * the whole page. The page doesn't use `OvtMarketingShell`, so it renders its own `main` element
 * and logo and imports the frame's styles itself.
 */
import { useQuery } from '@tanstack/react-query';
import { readAnswer } from '../../core/http/apiClient';
import { usePageMeta } from '../../core/page/pageMeta';
import { PLATFORM_BASE_URL, publicRestaurantUrl } from '../../core/page/platformAddresses';
import { isRecord, isText, soundItems, trimmedText } from '../../core/text/json';
import { Link } from '../../ui/Link';
import { OvtIcon, type OvtIconName } from '../../ui/OvtIcon';
import { LegalCookiePreferencesFooter } from '../../venue/privacy/LegalCookiePreferencesFooter';
import { MarketingLogo } from '../frame/MarketingLogo';
import { getPageMeta } from '../seo/routeMeta';
import { buildSitemapGroups, sitemapVenueLabel, type SitemapGroup, type SitemapVenue } from './siteMap';
import '../../styles/public-site/frame.css';
import '../../styles/public-site/sitemap.css';

/**
 * Built once when the module loads, because the groups don't depend on the server or on the
 * visitor. Their titles are React keys and must differ.
 */
const GROUPS = buildSitemapGroups();
const XML_INDEX = `${PLATFORM_BASE_URL}/sitemap.xml`;

/**
 * Checks the slug alone, because a venue without one can't be linked. The name and town may still
 * be of any type after this check, despite the declared type, so `readVenues` passes both through
 * `trimmedText`.
 */
const isVenue = (entry: unknown): entry is SitemapVenue =>
  isRecord(entry) && isText(entry.slug) && entry.slug !== '';

/** Reads the venues. Treats names and towns that aren't text as missing. */
const readVenues = async (): Promise<SitemapVenue[]> =>
  soundItems(await readAnswer('/api/public/sitemap-entries'), isVenue).map(({ slug, name, city }) => ({
    slug,
    name: trimmedText(name),
    city: trimmedText(city),
  }));

/**
 * Returns just the data, which is undefined both during loading and after a failed first request.
 * Callers can't tell the two apart.
 */
const useSitemapVenues = () => useQuery({ queryKey: ['sitemap-venues'], queryFn: readVenues }).data;

export default function SitemapPage() {
  usePageMeta(getPageMeta('/mappa-sito'));
  return (
    <main className="sitemap light">
      <div className="sitemap__column">
        <Link className="sitemap__back" to="/">
          ← Torna alla home
        </Link>
        <MarketingLogo />
        <header className="sitemap__hero">
          <p className="sitemap__badge">
            <OvtIcon name="qr" size={14} /> Navigazione
          </p>
          <h1>Mappa del sito</h1>
          <p>
            Panoramica delle pagine pubbliche. Ogni sezione raccoglie i collegamenti più usati, nello stesso
            ordine logico del prodotto: dal menu digitale al blog, fino a privacy e accesso ristoratori.
          </p>
        </header>
        {GROUPS.map((group) => (
          <Group key={group.title} group={group} />
        ))}
        <Venues />
        <p className="sitemap__crawlers">
          <strong>Per i crawler e gli strumenti SEO</strong> è disponibile l'indice sitemap in formato XML,
          con sottomappe per contenuti statici, blog, pagine locali e vetrine ristoranti.{' '}
          <a href={XML_INDEX}>{XML_INDEX}</a>
        </p>
        <LegalCookiePreferencesFooter compact />
      </div>
    </main>
  );
}

interface HeadProps {
  /**
   * Becomes the heading's ID. `Venues` refers to it in `aria-labelledby`, so the two texts there
   * must stay equal.
   */
  id: string;
  icon: OvtIconName;
  title: string;
  subtitle: string;
}

/**
 * Shared by the fixed groups and the venues, so that both kinds of section look the same.
 */
const Head = ({ id, icon, title, subtitle }: HeadProps) => (
  <header className="sitemap__head">
    <OvtIcon name={icon} size={22} />
    <h2 id={id}>{title}</h2>
    <p>{subtitle}</p>
  </header>
);

/** Uses `aria-label`: the heading's ID contains spaces, which `aria-labelledby` would read as several IDs. */
function Group({ group: { items, ...head } }: { group: SitemapGroup }) {
  // `head` is the group without its items. It is spread after `id`, so a field of that name in a
  // group would replace the ID built here. A link without a hint shows its label alone.
  return (
    <section className="sitemap__group" aria-label={head.title}>
      <Head id={`sitemap-h-${head.title}`} {...head} />
      <div className="sitemap__links">
        {items.map(({ to, label, hint }) => (
          <Link key={to} className="sitemap__link" to={to}>
            {label}
            {hint && <small>{hint}</small>}
          </Link>
        ))}
      </div>
    </section>
  );
}

/**
 * Shows the same paragraph while the venues load, after a failure and for an empty list, so its
 * wording has to suit all three and offers the search as another way. Slugs are the React keys, so
 * they must be distinct. Each is encoded before it goes into the address: "bar roma" becomes
 * "bar%20roma".
 */
function Venues() {
  const venues = useSitemapVenues();
  return (
    <section className="sitemap__group" aria-labelledby="sitemap-h-locali">
      <Head
        id="sitemap-h-locali"
        icon="globe"
        title="I locali su Orvetta"
        subtitle="I mini-siti dei ristoranti, lidi e hotel che hanno scelto di comparire nella ricerca."
      />
      {venues?.length ? (
        <div className="sitemap__links">
          {venues.map((venue) => (
            <a
              key={venue.slug}
              className="sitemap__link"
              href={publicRestaurantUrl(encodeURIComponent(venue.slug))}
            >
              {sitemapVenueLabel(venue)}
            </a>
          ))}
        </div>
      ) : (
        <p>
          L'elenco dei locali si carica dalla piattaforma. Puoi comunque sfogliarli tutti dalla{' '}
          <Link to="/cerca-ristoranti">directory di ricerca</Link>.
        </p>
      )}
    </section>
  );
}
