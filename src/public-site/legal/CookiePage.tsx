/*
 * Renders the cookie policy as a static document inside the shared legal frame. CookiePage puts
 * the parts in order, and each part returns one or more numbered sections; the table for section 5
 * comes from CookieTable. Consent key names, the lifetime of a choice and the policy version come
 * from cookiePolicy, so the text follows those constants, while the other names and durations are
 * typed in by hand. The page keeps no state: its button hands over to openCookiePreferences.
 */
import {
  COOKIE_CONSENT_MAX_AGE_DAYS,
  COOKIE_POLICY_VERSION,
  openCookiePreferences,
  PLATFORM_CONSENT_KEY,
  SITE_CONSENT_KEY,
} from '../../core/page/cookiePolicy';
import { getSitePageMeta } from '../seo/sitePagesMeta';
import { CookieTable } from './CookieTable';
import { Item, LegalPage, MailLink, Section } from './LegalPage';
import { OutsideDocument } from './OutsideDocument';

/**
 * The section numbers are typed into the titles, so the order here has to match them: 1–2, 3–4, 5,
 * 6, then 7–9. The version must be a YYYY-MM-DD date, because LegalPage formats it for the "Ultimo
 * aggiornamento" line. The parts are constants declared further down, which works because they are
 * read when the page renders, after the module has finished loading.
 */
export default function CookiePage() {
  return (
    <LegalPage title="Cookie Policy" version={COOKIE_POLICY_VERSION} meta={getSitePageMeta('/cookie-policy')}>
      <Introduction />
      <KindsOfCookies />
      <Section title="5. Durata dei Cookie">
        <CookieTable />
      </Section>
      <ManagingCookies />
      <ClosingNotes />
    </LegalPage>
  );
}

/**
 * Makes two promises that the loading code has to keep: visits are counted only with consent, and
 * maps load only on request or after consent. KindsOfCookies repeats the first in 3.4, so the two
 * passages must agree.
 */
const Introduction = () => (
  <>
    <Section title="1. Cosa sono i Cookie">
      <p>
        I cookie sono piccoli file di testo che un sito salva sul tuo dispositivo per ricordare le tue azioni
        e le tue preferenze.
      </p>
    </Section>
    <Section title="2. Come Utilizziamo i Cookie">
      <p>
        Usiamo cookie e tecnologie simili per far funzionare Orvetta, per ricordare le tue preferenze
        (compresa la scelta sul banner) e, solo con il tuo consenso, per contare le visite con Google
        Analytics 4. I mini-siti pubblici dei locali possono incorporare mappe di Google Maps o OpenStreetMap,
        che si caricano solo su tua richiesta o dopo il consenso.
      </p>
    </Section>
  </>
);

/**
 * The 15 minutes, 7 days and 2 years are literals here and again in CookieTable, so change both
 * places. Item adds a space after its bold title but no colon, which is why each title ends with
 * one. The `{' '}` before some links keeps a space that JSX would drop at the line break, and
 * '_ga_<ID>' is a string expression because a bare `<` would start a tag. OutsideDocument gets
 * just a name, so link addresses aren't set on this page.
 */
const KindsOfCookies = () => (
  <>
    <Section title="3. Tipologie di Cookie Utilizzati">
      <h3>3.1 Cookie Tecnici Necessari</h3>
      <p>Servono al funzionamento della piattaforma e non si possono disattivare.</p>
      <ul>
        <Item title="Token di autenticazione (JWT):">
          mantengono la sessione dopo l'accesso. Il token di accesso dura 15 minuti, quello di rinnovo 7
          giorni.
        </Item>
        <Item title="Preferenze di sicurezza:">protezione CSRF e sicurezza della sessione.</Item>
      </ul>
      <h3>3.2 Cookie di Preferenza</h3>
      <ul>
        <Item title={`${PLATFORM_CONSENT_KEY}:`}>
          la tua scelta per le pagine di Orvetta. Dura {COOKIE_CONSENT_MAX_AGE_DAYS} giorni.
        </Item>
        <Item title={`${SITE_CONSENT_KEY}:`}>
          la tua scelta per i siti dei locali. È una scelta separata: accettare sul sito di un locale non vale
          per le pagine di Orvetta, né il contrario. Dura {COOKIE_CONSENT_MAX_AGE_DAYS} giorni.
        </Item>
        <Item title="Preferenze tema/lingua:">
          ricordano le preferenze di visualizzazione (se implementate).
        </Item>
      </ul>
      <h3>3.3 Cookie di Terze Parti (funzionalità del servizio, pagamenti, contenuti incorporati)</h3>
      <p>
        Quando ne usi le funzioni, questi strumenti possono impostare cookie propri o trattare dati tecnici:
      </p>
      <ul>
        <Item title="Stripe:">
          pagamenti sicuri, con cookie antifrode e di sessione sul dominio di Stripe.{' '}
          <OutsideDocument name="Privacy Policy Stripe" />
        </Item>
        <Item title="Google Maps:">
          mappe incorporate, servite dai domini di Google. <OutsideDocument name="Cookie Google" />
        </Item>
        <Item title="OpenStreetMap:">
          mappe incorporate, servite dal sito OpenStreetMap della OpenStreetMap Foundation.{' '}
          <OutsideDocument name="Privacy OpenStreetMap Foundation" />
        </Item>
      </ul>
      <h3>3.4 Cookie Analitici (statistici)</h3>
      <p>
        Contano le visite e partono solo dopo il tuo consenso. Prima, lo script di Google non viene nemmeno
        scaricato e nessun dato parte verso Google.
      </p>
      <ul>
        <li>
          <strong>_ga</strong> e <strong>{'_ga_<ID>'}</strong> (Google Analytics 4): distinguono le visite
          senza identificarti e durano <strong>2 anni</strong>, il valore predefinito di Google Analytics 4,
          che non abbiamo modificato. Possono essere scritti anche sui mini-siti dei locali, dove vale la
          scelta fatta sul banner di quel sito. <OutsideDocument name="Cookie Google" />
        </li>
      </ul>
    </Section>
    <Section title="4. Cosa non utilizziamo">
      <p>Sul sito di presentazione e nell'applicazione per il personale non usiamo:</p>
      <ul>
        <li>Pixel o cookie dei social network per profilazione o remarketing</li>
        <li>Reti pubblicitarie di terzi</li>
        <li>
          Profilazione pubblicitaria dei visitatori: le statistiche partono solo dopo il consenso, per contare
          le visite
        </li>
      </ul>
    </Section>
  </>
);

/**
 * Shows the version as the raw YYYY-MM-DD value, unlike the long Italian date at the top, though
 * both come from the same constant. The paragraph on proof of consent lists what may be recorded,
 * so it must change whenever that record does. React passes the click event to
 * openCookiePreferences as its first argument, so wrap the call if that function ever gains an
 * optional parameter.
 */
const ManagingCookies = () => (
  <Section title="6. Gestione dei Cookie">
    <p>Puoi gestire o cancellare i cookie in qualsiasi momento, dal browser o dal nostro banner.</p>
    <h3>6.1 Tramite il Browser</h3>
    <ul>
      <li>
        <OutsideDocument name="Google Chrome" />
      </li>
      <li>
        <OutsideDocument name="Mozilla Firefox" />
      </li>
      <li>
        <OutsideDocument name="Safari" />
      </li>
      <li>
        <OutsideDocument name="Microsoft Edge" />
      </li>
    </ul>
    <h3>6.2 Tramite il Banner Cookie</h3>
    <p>
      Alla prima visita un banner ti permette di accettare o rifiutare i cookie non necessari. Dopo la scelta
      non ricompare per un massimo di {COOKIE_CONSENT_MAX_AGE_DAYS} giorni, trascorsi i quali potremo
      chiederti di nuovo il consenso. Puoi riaprire le preferenze quando vuoi: dal pulsante «Preferenze
      cookie» in fondo alle pagine di Orvetta, da questa pagina, dalle pagine della privacy e dei termini,
      oppure cancellando i cookie del browser. Il sito di un locale ha in fondo il proprio pulsante
      «Preferenze cookie»: quello di questa pagina riguarda solo le pagine di Orvetta.
    </p>
    <p>
      Per dimostrare il consenso (art. 7 GDPR) la scelta può essere registrata anche sui nostri sistemi, con
      data e ora, un identificativo anonimo del browser, la versione di questa policy (
      <strong>versione documento: {COOKIE_POLICY_VERSION}</strong>), la pagina di provenienza e, se hai
      effettuato l'accesso, il tuo account. La registrazione avviene quando è possibile: in caso di errore di
      rete la scelta resta comunque salvata sul dispositivo.
    </p>
    <button
      type="button"
      className="button button--line legal-cookie-prefs-btn"
      onClick={openCookiePreferences}
    >
      Apri preferenze cookie
    </button>
    <p className="warning">
      ⚠️ <strong>Attenzione:</strong> se disattivi i cookie tecnici necessari la piattaforma non funziona, a
      cominciare dall'accesso e dalla gestione dell'account.
    </p>
  </Section>
);

/**
 * Section 8 points to the date at the top, which LegalPage shows only if it gets a version, so
 * CookiePage must keep passing one. The mail subject appears twice, in the link and in the
 * sentence after it, and both must stay equal. MailLink encodes it, so "Cookie Policy - Orvetta"
 * becomes "Cookie%20Policy%20-%20Orvetta" in the address. Section 7 states that the three
 * advertising signals stay denied, which binds the code that sets them.
 */
const ClosingNotes = () => (
  <>
    <Section title="7. Cookie e GDPR">
      <p>
        Secondo il GDPR e il provvedimento del Garante per la Protezione dei Dati Personali del 10 giugno
        2021, i cookie strettamente necessari non richiedono un consenso preventivo.
      </p>
      <p>
        Per i cookie di preferenza e per le statistiche di Google Analytics 4 del sito principale chiediamo il
        consenso con il banner; puoi revocarlo dalle preferenze cookie. Non usiamo tag pubblicitari: i segnali
        di consenso ad_storage, ad_user_data e ad_personalization restano sempre negati. Sui mini-siti dei
        locali le scelte del banner sono gestite dal loro script di consenso, «site-cookie».
      </p>
    </Section>
    <Section title="8. Aggiornamenti alla Cookie Policy">
      <p>Possiamo aggiornare questa policy. La data dell'ultimo aggiornamento è in cima alla pagina.</p>
    </Section>
    <Section title="9. Contatti">
      <p>
        Per domande sui cookie <MailLink subject="Cookie Policy - Orvetta">scrivici</MailLink>, indicando
        nell'oggetto «Cookie Policy - Orvetta».
      </p>
    </Section>
  </>
);
