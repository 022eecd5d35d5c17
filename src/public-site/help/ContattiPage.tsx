/*
 * Renders the contact page from the constants in `contattaci`, so the number, the email address
 * and the hours come from one source wherever they are repeated. The page has no state and loads
 * nothing: its metadata and the text of the hours are computed once, when the module loads.
 * `Channel` gives the three ways of contact the same card, and each passes in its own link.
 */
import type { ReactNode } from 'react';
import {
  EMAIL_ASSISTENZA,
  MAILTO_ASSISTENZA_URL,
  ORARI_ASSISTENZA,
  TEL_ASSISTENZA_URL,
  TELEFONO_ASSISTENZA_LEGGIBILE,
  WHATSAPP_ASSISTENZA_URL,
} from '../../core/page/contattaci';
import { usePageMeta } from '../../core/page/pageMeta';
import { ExternalLink } from '../../ui/ExternalLink';
import { Link } from '../../ui/Link';
import { LANDING_THEME } from '../../ui/ovtTheme';
import { SectionEyebrow, SeoBrief, SeoPublicPage, SeoSection, SeoTable } from '../blocks/seoBlocks';
import { getPageMeta } from '../seo/routeMeta';
import { contattiJsonLd } from './contattiJsonLd';

/**
 * Stays outside the component, so that every render passes the same object to `usePageMeta`.
 * `jsonLd` comes after the spread and therefore wins over a value from the route's metadata.
 */
const META = { ...getPageMeta('/contatti'), jsonLd: contattiJsonLd() };

/** The support hours: "9:30–12:30 e 14:00–17:00". */
const orariAssistenzaTesto = ORARI_ASSISTENZA.map(
  ({ apre, chiude }) => `${apre.replace(/^0/, '')}–${chiude}`,
).join(' e ');

/**
 * The hours follow `ORARI_ASSISTENZA`, but the days are fixed text: "Monday to Saturday" and the
 * closed Sunday appear both in the brief and in the table, and have to be changed together. The
 * text of the hours drops a leading zero from opening times only, so "09:30" becomes "9:30".
 * WhatsApp and telephone show the same number, and the wording says so, which would no longer hold
 * with two numbers. Their links have an `aria-label`, because the number alone wouldn't tell them
 * apart.
 */
export default function ContattiPage() {
  usePageMeta(META);
  return (
    <SeoPublicPage>
      <header className="seo-pub-hero">
        <SectionEyebrow color={LANDING_THEME.accent2}>Contatti</SectionEyebrow>
        <h1>Parla con Orvetta</h1>
        <p className="seo-pub-hero__lead">
          Rispondiamo prima su WhatsApp. Qui sotto trovi il numero, l’email e gli orari.
        </p>
        <div className="seo-pub-hero__actions">
          <ExternalLink className="button button--main seo-pub-btn" href={WHATSAPP_ASSISTENZA_URL}>
            Scrivici su WhatsApp
          </ExternalLink>
        </div>
      </header>
      <SeoBrief>
        Per chiedere informazioni o ricevere assistenza su Orvetta il canale da preferire è WhatsApp, al
        numero {TELEFONO_ASSISTENZA_LEGGIBILE}: è lì che rispondiamo prima. Allo stesso numero si può anche
        telefonare, oppure si può scrivere un’email all’indirizzo {EMAIL_ASSISTENZA}. Rispondiamo dal lunedì
        al sabato, negli orari {orariAssistenzaTesto}; la domenica siamo chiusi.
      </SeoBrief>
      <SeoSection id="contatti-canali" title="Come raggiungerci">
        <div className="seo-pub-cards seo-pub-cards--thirds">
          <Channel emoji="💬" title="WhatsApp" text="Il contatto da preferire.">
            <ExternalLink
              className="seo-pub-recapito"
              href={WHATSAPP_ASSISTENZA_URL}
              aria-label={`Scrivici su WhatsApp al ${TELEFONO_ASSISTENZA_LEGGIBILE}`}
            >
              {TELEFONO_ASSISTENZA_LEGGIBILE}
            </ExternalLink>
          </Channel>
          <Channel emoji="📞" title="Telefono" text="Lo stesso numero, per chiamare.">
            <a
              className="seo-pub-recapito"
              href={TEL_ASSISTENZA_URL}
              aria-label={`Chiama il ${TELEFONO_ASSISTENZA_LEGGIBILE}`}
            >
              {TELEFONO_ASSISTENZA_LEGGIBILE}
            </a>
          </Channel>
          <Channel emoji="✉️" title="Email" text="Se preferisci scrivere un’email.">
            <a className="seo-pub-recapito" href={MAILTO_ASSISTENZA_URL}>
              {EMAIL_ASSISTENZA}
            </a>
          </Channel>
        </div>
      </SeoSection>
      <SeoSection id="contatti-orari" title="Gli orari in cui rispondiamo">
        <SeoTable
          caption="Orari in cui rispondiamo"
          columns={['Giorni', 'Orari']}
          rows={[
            ['Dal lunedì al sabato', orariAssistenzaTesto],
            ['Domenica', 'Chiuso'],
          ]}
        />
      </SeoSection>
      <p className="seo-pub-related">
        Vedi anche <Link to="/faq">le domande frequenti</Link> e{' '}
        <Link to="/segnala">come segnalare un contenuto</Link>.
      </p>
    </SeoPublicPage>
  );
}

interface ChannelProps {
  /**
   * Decoration, hidden from screen readers, so the title must make sense without it.
   */
  emoji: string;
  title: string;
  text: string;
  /**
   * The link itself. It is passed in whole because WhatsApp uses `ExternalLink`, while telephone
   * and email use a plain link.
   */
  children: ReactNode;
}

const Channel = ({ emoji, title, text, children }: ChannelProps) => (
  <article className="seo-pub-card">
    <span className="seo-pub-card__emoji" aria-hidden="true">
      {emoji}
    </span>
    <h3>{title}</h3>
    <p>{text}</p>
    {children}
  </article>
);
