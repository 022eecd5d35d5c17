/*
 * Public page for reporting content and for following up a report by its code. It explains the
 * rules, then shows either the form or, once a report is registered, its code. The lookup and the
 * contact details stay in place in both cases.
 */
import { useState } from 'react';
import { EMAIL_ASSISTENZA, MAILTO_ASSISTENZA_URL } from '../../core/page/contattaci';
import { platformUrl } from '../../core/page/platformAddresses';
import { LegalPage, Section } from '../../public-site/legal/LegalPage';
import { getSitePageMeta } from '../../public-site/seo/sitePagesMeta';
import { Link } from '../../ui/Link';
import { REPORT_FOLLOW_UP_DAYS } from './contentReports';
import { ReportForm } from './ReportForm';
import { ReportLookup } from './ReportLookup';
import '../../styles/community/reports.css';

/**
 * The spread comes first, so the two fields after it win over any of the same name from
 * getSitePageMeta.
 */
const META = {
  ...getSitePageMeta('/segnala'),
  ogDescription:
    'Segnala un contenuto pubblicato attraverso Orvetta: il canale è aperto a chiunque, senza account.',
  ogUrl: platformUrl('/segnala'),
};

export default function SegnalaPage() {
  // Undefined until ReportForm passes the reference to onSent, which swaps the form for the code.
  // Nothing here sets it back, so the form returns only when the page is mounted anew. The code is
  // held in this state alone: a reload loses it, hence the advice to write it down.
  const [reference, setReference] = useState<string>();
  // ReportLookup sits outside the condition, so a code typed there survives the swap. The days in
  // the text come from REPORT_FOLLOW_UP_DAYS, which also sets the date that the lookup shows;
  // changing the constant keeps them in step.
  return (
    <LegalPage title="Segnala un contenuto" meta={META}>
      <div className="report-rules">
        <p>
          Chiunque può segnalare un contenuto pubblicato attraverso Orvetta che ritiene illecito, ingannevole
          o lesivo di un suo diritto. <strong>Non serve un account.</strong>
        </p>
        <p>
          Diamo seguito a ogni segnalazione senza ritardo,{' '}
          <strong>entro {REPORT_FOLLOW_UP_DAYS} giorni</strong>. Se il contenuto segnalato è pubblicato
          attraverso Orvetta, <strong>lo rimuoviamo</strong>. Se non si trova più, o non è stato pubblicato
          attraverso Orvetta, te lo diciamo quando la segnalazione si chiude.
        </p>
        <p>
          Con l'invio ricevi <strong>un codice</strong>: ti permette di leggere in qualsiasi momento a che
          punto è e, alla fine, la decisione, il motivo e se ha deciso una persona o una regola automatica.
        </p>
        <p>
          L'email è <strong>facoltativa</strong>. Senza, la segnalazione resta anonima e la trattiamo lo
          stesso, ma non possiamo risponderti: il codice è l'unico modo per leggere l'esito.
        </p>
      </div>
      {reference ? <Registered reference={reference} /> : <ReportForm onSent={setReference} />}
      <ReportLookup />
      <Section title="Come raggiungerci">
        <p>
          Per qualunque altra cosa, comprese le richieste che arrivano da un'autorità:{' '}
          <a href={MAILTO_ASSISTENZA_URL}>{EMAIL_ASSISTENZA}</a>.
        </p>
        <p>
          Rispondiamo in <strong>italiano</strong> e in <strong>inglese</strong>.
        </p>
        <p>
          Vedi anche i <Link to="/terms">Termini e condizioni</Link> — sezione 8, come moderiamo i contenuti —
          e l'<Link to="/privacy#segnalazioni">Informativa privacy</Link>, che dice quali dati raccoglie
          questa pagina e per quanto li tiene.
        </p>
      </Section>
    </LegalPage>
  );
}

/**
 * Declared as a const below its use, which works because SegnalaPage reads it only when rendering,
 * after the module has been evaluated.
 */
const Registered = ({ reference }: { reference: string }) => (
  <div role="status">
    <Section title="Segnalazione registrata">
      <p>Il codice della tua segnalazione è:</p>
      <p className="report-code">{reference}</p>
      <p>
        Conservalo: è l'unico modo per rileggere lo stato e la decisione. Non te lo possiamo rimandare se lo
        perdi. Le diamo seguito entro {REPORT_FOLLOW_UP_DAYS} giorni.
      </p>
    </Section>
  </div>
);
