/*
 * Offers two ways to ask for custom work, by email and by WhatsApp, with the same prepared text in
 * both links.
 */
import {
  EMAIL_ASSISTENZA,
  mailtoAssistenza,
  TELEFONO_ASSISTENZA,
  WHATSAPP_ASSISTENZA_URL,
} from '../../core/page/contattaci';
import { ExternalLink } from '../../ui/ExternalLink';
import { bespokeRequestBody } from './appearanceModel';

const SUBJECT = 'Richiesta appuntamento — tema e servizi personalizzati';

export function BespokeThemeCard({ nomeLocale }: { nomeLocale: string | null }) {
  // The name may be null, and it is passed on as it is: the text builder has to cope with a venue
  // that has no title.
  const body = bespokeRequestBody(nomeLocale);
  // The text goes into a query parameter, so it must be encoded: a bare `&` or `#` in the venue's
  // name would cut it short. The WhatsApp link is left out if there is no phone number.
  return (
    <section className="card appearance-card">
      <h2>Tema e servizi personalizzati</h2>
      <p className="help">
        Chiaro e scuro li scegli da solo qui sopra. <strong>I colori della tua insegna</strong> e le
        lavorazioni su misura li realizziamo <strong>su richiesta</strong>, sul tuo pannello.
      </p>
      <p className="help">
        Raccontaci cosa hai in mente: fissiamo un <strong>appuntamento gratuito</strong>, ti diciamo cosa si
        può fare e quanto costa. Senza impegno.
      </p>
      <div className="cluster">
        <a className="button button--line" href={mailtoAssistenza(SUBJECT, body)}>
          ✉️ Scrivi a {EMAIL_ASSISTENZA}
        </a>
        {TELEFONO_ASSISTENZA && (
          <ExternalLink
            className="button button--line"
            href={`${WHATSAPP_ASSISTENZA_URL}?text=${encodeURIComponent(body)}`}
          >
            💬 Scrivici su WhatsApp
          </ExternalLink>
        )}
      </div>
    </section>
  );
}
