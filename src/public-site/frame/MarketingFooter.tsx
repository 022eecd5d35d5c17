import type { ReactNode } from 'react';
import { EMAIL_ASSISTENZA, MAILTO_ASSISTENZA_URL } from '../../core/page/contattaci';
import { openCookiePreferences } from '../../core/page/cookiePolicy';
import { funnelTracker } from '../../core/page/funnelTracker';
import { ExternalLink } from '../../ui/ExternalLink';
import { Link } from '../../ui/Link';
import { COMPANY } from '../company';
import { MarketingLogo } from './MarketingLogo';
import {
  DEMO_URL,
  NAV_DISCOVER,
  NAV_SOLUTIONS,
  REGISTER_PATH,
  SIGN_IN_PATH,
  type SiteLink,
} from './siteNavigation';
import type { DeviceClass } from './useDeviceClass';
import '../../styles/public-site/footer.css';

/**
 * Leaves out the logo and slogan on mobile; the columns are the same on every device. The cookie
 * entry is a button, because it runs a function and has no address to open. Its handler and that
 * of the registration link are wrapped in arrow functions, so the click event isn't passed on as
 * an argument.
 */
export function MarketingFooter({ device }: { device: DeviceClass }) {
  return (
    <footer className="ovt-footer">
      <div className="ovt-footer__columns">
        {device !== 'mobile' && (
          <div className="ovt-footer__brand">
            <MarketingLogo />
            <p>Il menù digitale che fa ordinare di più. Made in Italy.</p>
          </div>
        )}
        <Column title="Soluzioni">{NAV_SOLUTIONS.map(linkTo)}</Column>
        <Column title="Prodotto">
          <Link to="/funzioni">Funzionalità</Link>
          <Link to="/app-cliente">App per chi prenota</Link>
          <Link to="/app">App per il personale</Link>
          <ExternalLink href={DEMO_URL}>Demo</ExternalLink>
          <Link to="/eventi">Eventi per ristoratori</Link>
          <Link to="/programma-consulenti">Programma consulenti</Link>
        </Column>
        <Column title="Scopri & prenota">{NAV_DISCOVER.map(linkTo)}</Column>
        <Column title="Per il tuo locale">
          <Link to="/per-ristoranti">Ristoranti</Link>
          <Link to="/per-pizzerie">Pizzerie</Link>
          <Link to="/per-bar">Bar</Link>
          <Link to="/per-trattorie">Trattorie</Link>
        </Column>
        <Column title="Risorse & legale">
          <Link to="/faq">FAQ</Link>
          <Link to="/contatti">Contatti</Link>
          <Link to="/blog">Blog & guide</Link>
          <Link to="/privacy">Privacy</Link>
          <Link to="/terms">Termini</Link>
          <Link to="/cookie-policy">Cookie Policy</Link>
          <Link to="/segnala">Segnala un contenuto</Link>
          <Link to="/cancellazione-account">Cancellare l’account</Link>
          <button type="button" onClick={() => openCookiePreferences()}>
            Preferenze cookie
          </button>
          <Link to="/mappa-sito">Mappa del sito</Link>
          <Link to={SIGN_IN_PATH}>Accedi</Link>
          <Link to={REGISTER_PATH} onClick={() => funnelTracker()}>
            Registrati
          </Link>
        </Column>
      </div>
      <div className="ovt-footer__bottom">
        <p>
          © {COMPANY.copyrightYear} {COMPANY.name}
        </p>
        <a href={MAILTO_ASSISTENZA_URL}>{EMAIL_ASSISTENZA}</a>
      </div>
    </footer>
  );
}

/**
 * Goes straight into `map` and ignores the emoji and description that the menu entries also carry.
 * The address is the React key, so it must not occur twice in one list.
 */
const linkTo = ({ label, to }: SiteLink) => (
  <Link key={to} to={to}>
    {label}
  </Link>
);

/**
 * Makes each column a navigation landmark of its own. The visible title is a plain paragraph, so
 * `aria-label` repeats it to let screen readers tell the landmarks apart. Two columns should
 * therefore not share a title.
 */
function Column({ title, children }: { title: string; children: ReactNode }) {
  return (
    <nav className="ovt-footer__column" aria-label={title}>
      <p className="ovt-landing__group-title">{title}</p>
      {children}
    </nav>
  );
}
