/*
 * Renders sections 1 and 2 of the privacy notice: who is responsible for the data, how to reach
 * them, and what is recorded when someone answers the cookie banner. Company name, country, site
 * address and support email come from shared constants, so a change to those appears here without
 * editing the text. Other sections refer to paragraphs 2.1 and 2.4 by number in plain text, so
 * these numbers have to stay where they are.
 */
import { EMAIL_ASSISTENZA } from '../../core/page/contattaci';
import { PLATFORM_BASE_URL, platformUrl } from '../../core/page/platformAddresses';
import { ExternalLink } from '../../ui/ExternalLink';
import { COMPANY } from '../company';
import { MailLink, Section } from './LegalPage';

/**
 * The subject for requests about the registered office is written twice, in the link and in the
 * sentence after it, and both must stay equal for readers who write the email by hand. Paragraph
 * 2.2 rests on the company's country: the constant fills the brackets, but the conclusion that no
 * representative is needed is fixed text and holds for a country in the European Union. The last
 * sentence of 2.4 sets a rule for the banner: a choice must take effect on the device even when
 * saving it on the server fails.
 */
export const Controller = () => (
  <>
    <Section title="1. Introduzione">
      <p>
        Orvetta ({PLATFORM_BASE_URL}) tutela la privacy di chi usa il servizio. Questa informativa è resa
        secondo il Regolamento (UE) 2016/679 (GDPR) e la normativa italiana sulla privacy.
      </p>
    </Section>
    <Section title="2. Identificazione del titolare e contatti">
      <h3>2.1 Titolare del trattamento</h3>
      <p>
        Il <strong>titolare del trattamento</strong> è {COMPANY.name}, che gestisce il sito, l'applicazione
        web e le pagine collegate all'indirizzo {PLATFORM_BASE_URL}.
      </p>
      <address className="legal-controller-address">
        <p>
          <strong>{COMPANY.name}</strong>
        </p>
        <p>
          <strong>Sito web del servizio:</strong>{' '}
          <ExternalLink href={platformUrl('/')}>{platformUrl('/')}</ExternalLink>
        </p>
        <p>
          <strong>Sede legale:</strong> {COMPANY.country}. Per l'indirizzo postale completo scrivi a{' '}
          <MailLink subject="Sede legale - privacy Orvetta">{EMAIL_ASSISTENZA}</MailLink> con oggetto «Sede
          legale - privacy Orvetta».
        </p>
        <p>
          <strong>Email per richieste privacy, esercizio diritti GDPR e reclami:</strong>{' '}
          <MailLink subject="Privacy - Orvetta - richiesta">{EMAIL_ASSISTENZA}</MailLink>
        </p>
        <p>
          <strong>Partita IVA / codice fiscale:</strong> comunicati su richiesta allo stesso indirizzo, con
          oggetto «Dati societari - privacy Orvetta», dove rilevanti per il rapporto.
        </p>
      </address>
      <h3>2.2 Rappresentante del titolare (art. 27 GDPR)</h3>
      <p>
        Il titolare è stabilito nell'Unione Europea ({COMPANY.country}), perciò non è designato un
        rappresentante ai sensi dell'art. 27. Per ogni domanda rivolgiti al titolare, ai contatti del
        paragrafo 2.1.
      </p>
      <h3>2.3 Responsabile della protezione dei dati (DPO)</h3>
      <p>
        Non è nominato un responsabile della protezione dei dati: per i trattamenti svolti la nomina non è
        obbligatoria ai sensi dell'art. 37 GDPR. Valgono i contatti del paragrafo 2.1.
      </p>
      <h3>2.4 Registro delle scelte sui cookie non necessari</h3>
      <p>
        Per dimostrare il consenso (art. 7 GDPR), quando accetti o rifiuti dal banner i cookie non necessari
        registriamo, dove tecnicamente possibile:
      </p>
      <ul>
        <li>Data e ora della scelta</li>
        <li>Un identificativo tecnico anonimo del browser</li>
        <li>La versione dell'informativa a cui la scelta si riferisce (vedi la Cookie Policy)</li>
        <li>Se la scelta è stata fatta sul sito principale o sul mini-sito di un locale</li>
        <li>Indirizzo IP e user agent, per quanto utili come prova</li>
        <li>Il collegamento al tuo account, se hai effettuato l'accesso</li>
      </ul>
      <p>La scelta resta efficace sul dispositivo anche se la registrazione sul server non riesce.</p>
    </Section>
  </>
);
