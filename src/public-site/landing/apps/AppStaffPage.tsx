/*
 * Renders a static page that explains the staff app to whoever picks tools for a team. The
 * component holds no state: it sets the page metadata, then lays out texts from the shared copy
 * object, mapping its lists to sections, articles and list items. The questions take another path:
 * they are turned into structured data at import and never reach the markup. The page ends with a
 * link to the customers' app and two calls to action, of which only the registration one reports
 * the click.
 */
import { funnelTracker } from '../../../core/page/funnelTracker';
import { usePageMeta } from '../../../core/page/pageMeta';
import { platformUrl } from '../../../core/page/platformAddresses';
import { CustomerAppStoreLink } from '../../../customer/invitation/CustomerAppStoreLink';
import { Link } from '../../../ui/Link';
import { OvtIcon } from '../../../ui/OvtIcon';
import { APP_STAFF_PAGE_COPY as COPY } from '../../appCopy';
import { SectionEyebrow } from '../../blocks/seoBlocks';
import { OvtMarketingShell } from '../../frame/OvtMarketingShell';
import { REGISTER_PATH } from '../../frame/siteNavigation';
import { getPageMeta } from '../../seo/routeMeta';
import { questionsPage } from '../../seo/structuredData';
import '../../../styles/public-site/apps.css';

/** Only for search engines. The page contains the same information, but not as questions. */
const QUESTIONS = [
  {
    q: "Gli ospiti del locale devono scaricare un'app?",
    a: 'Mai. Inquadrano il QR code del tavolo e il menu si apre nel browser: niente da scaricare, nessuna registrazione, nessun aggiornamento.',
  },
  {
    q: "Il personale deve usare l'app?",
    a: "No. Il gestionale funziona nel browser di qualsiasi telefono o computer. L'app, già su Android e in sviluppo per iOS, è in più per chi prende comande tutto il turno.",
  },
  {
    q: "L'app si scarica da Google Play?",
    a: "Ci arriverà come «Orvetta Admin Panel». Intanto si scarica dal pannello del locale, dopo l'accesso: senza un account del locale non mostra nulla.",
  },
];

const META = {
  ...getPageMeta('/app'),
  jsonLd: {
    '@context': 'https://schema.org',
    '@graph': [
      {
        '@type': 'WebPage',
        '@id': platformUrl('/app'),
        url: platformUrl('/app'),
        name: 'App per il personale del locale — Orvetta',
        description:
          "L'app per sala, cucina, cassa e magazzino, già su Android e in sviluppo per iOS. Le schermate si compongono dai permessi del ruolo; gli ospiti del locale non installano nulla e ordinano dal browser con il QR code.",
        inLanguage: 'it-IT',
      },
      questionsPage(QUESTIONS),
    ],
  },
};

/** Explains the staff's phone app to those who choose it for their team. Describes 'src/mobile'. */
export default function AppStaffPage() {
  // The hook runs before any markup is returned and under no condition, as React requires. META
  // lives outside the component, so a new render does not produce a new object.
  usePageMeta(META);
  // The list keys come from the copy itself: kicker, num, icon and the item text. Each must be
  // unique within its list, so two surfaces cannot share an icon without a duplicate key. The icon
  // is hidden from screen readers because the heading beside it already carries the meaning. The
  // arrow function around funnelTracker keeps the click event from being passed to it as an
  // argument.
  return (
    <OvtMarketingShell pageClassName="ovt7-appstaff-page">
      <header className="ovt7-appstaff-page__hero">
        <SectionEyebrow>{COPY.appStaffEyebrow}</SectionEyebrow>
        <h1>{COPY.h1}</h1>
        <p className="ovt7-appstaff-page__status">{COPY.appStaffStatus}</p>
        <p className="ovt7-appstaff-page__lead">{COPY.lead}</p>
      </header>

      <div className="ovt7-appstaff-page__split">
        {COPY.appStaffSplit.map(({ kicker, title, body }) => (
          <section key={kicker}>
            <p className="ovt7-appstaff-page__kicker">{kicker}</p>
            <h2>{title}</h2>
            <p>{body}</p>
          </section>
        ))}
      </div>

      <h2 className="ovt7-appstaff-page__title">{COPY.rulesTitle}</h2>
      <div className="ovt7-appstaff-page__rules">
        {COPY.rules.map(({ num, title, body }) => (
          <article key={num}>
            <p className="ovt7-appstaff-page__num">{num}</p>
            <h3>{title}</h3>
            <p>{body}</p>
          </article>
        ))}
      </div>

      <h2 className="ovt7-appstaff-page__title">{COPY.appStaffSurfacesTitle}</h2>
      <div className="ovt7-appstaff-page__surfaces">
        {COPY.appStaffSurfaces.map(({ icon, title, body }) => (
          <article key={icon}>
            <span className="ovt7-appstaff-page__icon" aria-hidden="true">
              <OvtIcon name={icon} size={20} />
            </span>
            <h3>{title}</h3>
            <p>{body}</p>
          </article>
        ))}
      </div>

      <h2 className="ovt7-appstaff-page__title">{COPY.rolesTitle}</h2>
      <p className="ovt7-appstaff-page__note">{COPY.rolesBody}</p>

      <section className="ovt7-appstaff-page__honest">
        <h2>{COPY.honestTitle}</h2>
        <p>{COPY.honestIntro}</p>
        <ul>
          {COPY.honestItems.map((item) => (
            <li key={item}>{item}</li>
          ))}
        </ul>
      </section>

      <p className="ovt7-appstaff-page__note">{COPY.appStaffNote}</p>
      <CustomerAppStoreLink />
      <div className="ovt7-appstaff-page__cta">
        <Link className="button button--main" to={REGISTER_PATH} onClick={() => funnelTracker()}>
          {COPY.ctaPrimary}
        </Link>
        <Link className="button button--line" to="/blog">
          {COPY.ctaSecondary}
        </Link>
      </div>
    </OvtMarketingShell>
  );
}
