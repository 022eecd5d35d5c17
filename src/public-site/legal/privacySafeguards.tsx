/*
 * Returns fixed Italian JSX for the last part of the privacy notice, split over three components
 * that take no props and keep no state. Apart from the literal text, the content depends on two
 * fields of COMPANY, which Safeguards reads when it renders. The section numbers are typed into
 * the titles, so a page has to place Rights, Safeguards and ClosingNotes in that order for the
 * numbering to run on.
 */
import { COMPANY } from '../company';
import { Bullets, Item, MailLink, Section } from './LegalPage';
import { OutsideDocument } from './OutsideDocument';

/** Sections 9 to 14 of the privacy notice: users' rights, and how their data is protected. */

export const Rights = () => (
  <Section title="9. I Tuoi Diritti (GDPR)">
    <p>Hai diritto a:</p>
    <ul>
      <Item title="Accesso:">sapere quali tuoi dati trattiamo e averne una copia.</Item>
      <Item title="Rettifica:">far correggere i dati inesatti o incompleti.</Item>
      <Item title="Cancellazione:">far cancellare i tuoi dati.</Item>
      <Item title="Limitazione:">far limitare il trattamento.</Item>
      <Item title="Portabilità:">
        ricevere i tuoi dati in un formato strutturato e leggibile da una macchina.
      </Item>
      <Item title="Opposizione:">opporti al trattamento.</Item>
      <Item title="Revoca consenso:">ritirare in qualsiasi momento un consenso che hai dato.</Item>
    </ul>
    <p>
      Per esercitare questi diritti, <MailLink subject="Privacy - Orvetta - diritti">contattaci</MailLink>.
    </p>
  </Section>
);

/**
 * COMPANY.securityMeasures goes whole to the bullet list, while serverLocation is dropped in
 * straight after "su server", so its wording must read on from there. The providers are written
 * out by hand: a new one that handles data abroad needs its own Item. The OpenAI and Sentry
 * entries describe filtering done in other code, so a change to what is stripped there must be
 * matched here. JSX drops line breaks next to a tag, which is why the brackets around the OpenAI
 * document gain no inner spaces.
 */
export const Safeguards = () => (
  <>
    <Section title="10. Sicurezza dei Dati">
      <p>Proteggiamo i tuoi dati con misure tecniche e organizzative:</p>
      <Bullets items={COMPANY.securityMeasures} />
    </Section>
    <Section title="11. Trasferimenti Internazionali">
      <p>
        I dati sono conservati su server {COMPANY.serverLocation}. Alcuni sub-responsabili li trattano anche
        fuori dall'Unione, ciascuno con le garanzie degli artt. 44–49 GDPR:
      </p>
      <ul>
        <Item title="Stripe Inc. (USA):">
          EU-US Data Privacy Framework e, per i dati dei ristoratori, Clausole Contrattuali Standard. I dati
          di chi paga passano da Stripe Payments Europe Ltd. (Irlanda). <OutsideDocument name="DPA Stripe" />
        </Item>
        <Item title="OpenAI LLC (USA):">
          Clausole Contrattuali Standard (
          <OutsideDocument name="openai.com/policies/data-processing-addendum" />
          ). Inviamo contenuti dell'attività, come menu, configurazioni e statistiche. Dagli elenchi che
          l'assistente legge togliamo prima dell'invio email, numeri di telefono, indirizzi di consegna e
          allergeni dichiarati dai clienti; restano il nome della prenotazione e il contenuto dell'ordine.
        </Item>
        <Item title="Sentry / Functional Software Inc. (USA):">
          Data Privacy Framework, con opzione di residenza dei dati nell'UE. Gli indirizzi email sono tolti
          dagli eventi dall'hook «beforeSend». <OutsideDocument name="DPA Sentry" />
        </Item>
        <Item title="Brevo SAS (Francia):">
          ha sede nell'UE, quindi non c'è trasferimento. <OutsideDocument name="Privacy Brevo" />
        </Item>
      </ul>
      <p>
        <em>
          L'adesione dei fornitori al Data Privacy Framework va verificata periodicamente su{' '}
          <OutsideDocument name="dataprivacyframework.gov" />. È raccomandata ogni anno una revisione legale
          formale della valutazione d'impatto dei trasferimenti.
        </em>
      </p>
    </Section>
  </>
);

/**
 * Two age limits stand side by side and must not be merged: 16 for using the service, 18 for
 * opening a customer account. A person of 17 is thus within the first limit but cannot make the
 * second declaration. The quoted label and "paragrafo 3.1" are plain text, so renaming or
 * renumbering that entry means editing this sentence too. Section 13 relies on the page showing
 * its update date at the top.
 */
export const ClosingNotes = () => (
  <>
    <Section title="12. Minori">
      <p>
        Il servizio non è destinato a chi ha meno di 16 anni e non ne raccogliamo consapevolmente i dati. Se
        vieni a sapere che un minore ci ha fornito i suoi dati, scrivici subito. Per un account cliente
        occorre dichiarare di avere almeno 18 anni (voce «Dichiarazione di maggiore età» del paragrafo 3.1).
      </p>
    </Section>
    <Section title="13. Modifiche all'Informativa">
      <p>
        Possiamo aggiornare questa informativa. Comunichiamo le modifiche significative per email o con un
        avviso sulla piattaforma. La data dell'ultimo aggiornamento è in cima alla pagina.
      </p>
    </Section>
    <Section title="14. Reclami">
      <p>
        Hai il diritto di presentare reclamo all'autorità di controllo, il Garante per la Protezione dei Dati
        Personali.
      </p>
    </Section>
  </>
);
