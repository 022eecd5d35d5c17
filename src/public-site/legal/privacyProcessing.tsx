/*
 * Explains what personal data is used for, on which legal basis, who receives it and when it is
 * deleted. The text is fixed and exported as three blocks, which the privacy page renders one
 * after the other; the section numbers are written into the headings, so the blocks have to keep
 * that order. Links to other companies' policies go through a shared table of addresses, while
 * links within the site use a path or an id. Periods mentioned both here and in the section on
 * collected data, such as the 90 days of the public chat, must be changed in both places.
 */
import { Link } from '../../ui/Link';
import { Item, Section } from './LegalPage';
import { OutsideDocument } from './OutsideDocument';

/** Sections 4 to 8 of the privacy notice: why data is used, who receives it, and how long it is kept. */

export const Purposes = () => (
  <>
    <Section title="4. Finalità del Trattamento">
      <p>Utilizziamo i tuoi dati per:</p>
      <ul>
        <Item title="Fornitura del servizio:">
          account, menu digitali, ordini, prenotazioni e richieste del conto al tavolo del modulo Cassa.
        </Item>
        <Item title="Comunicazioni:">
          email di conferma, notifiche di ordini e prenotazioni, aggiornamenti sul servizio.
        </Item>
        <Item title="Funzionalità basate su modelli linguistici:">
          le richieste all'assistente AI e alla generazione di ricette sono elaborate da un fornitore esterno,
          OpenAI. Per la chat informativa pubblica: le risposte ai visitatori e l'analisi delle conversazioni,
          registrate in forma anonima e conservate 90 giorni.
        </Item>
        <Item title="Sicurezza:">anti-spam, prevenzione degli abusi e log di sicurezza.</Item>
        <Item title="Miglioramento del servizio:">
          analisi dell'uso, correzione degli errori e nuove funzioni.
        </Item>
        <Item title="Obblighi legali:">adempimenti fiscali e normativi.</Item>
      </ul>
    </Section>
    <Section title="5. Base Giuridica del Trattamento">
      <p>Trattiamo i tuoi dati sulla base di:</p>
      <ul>
        <Item title="Esecuzione del contratto:">per fornirti il servizio.</Item>
        <Item title="Consenso:">per le comunicazioni di marketing, se lo hai dato.</Item>
        <Item title="Interesse legittimo:">
          per la sicurezza, la prevenzione delle frodi e il miglioramento del servizio.
        </Item>
        <Item title="Obblighi legali:">per gli adempimenti fiscali e normativi.</Item>
      </ul>
    </Section>
  </>
);

/**
 * Sections 6 and 7 share one block because they follow each other in the notice. The name given to
 * each policy link must be a key of the table in OutsideDocument, so linking a new recipient's
 * policy starts with an entry there; a recipient without a link needs none. Where the link stands
 * on a line of its own, the {' '} before it keeps it apart from the sentence; where it follows the
 * text on the same line, an ordinary space is enough. The item on OpenStreetMap also binds the
 * pages that embed its maps: they load on request or after consent.
 */
export const Recipients = () => (
  <>
    <Section title="6. Condivisione dei Dati">
      <p>I tuoi dati possono essere condivisi con:</p>
      <ul>
        <Item title="Stripe Inc. / Stripe Payments Europe Ltd.:">
          elaborazione dei pagamenti; è responsabile del trattamento (art. 28 GDPR) per i dati di pagamento
          che passano dalla sua interfaccia. <OutsideDocument name="Privacy Stripe" />
        </Item>
        <Item title="Brevo (Sendinblue):">invio delle email transazionali.</Item>
        <Item title="Google Ireland Limited — Google Maps:">
          mappe incorporate nelle pagine dei locali e nel pannello. <OutsideDocument name="Privacy Google" />
        </Item>
        <Item title="OpenStreetMap Foundation — OpenStreetMap:">
          mappe incorporate nelle pagine dei locali (nella pagina dei contatti, dal segnaposto del profilo) e
          degli eventi, caricate solo su tua richiesta o dopo il consenso.{' '}
          <OutsideDocument name="Privacy OpenStreetMap Foundation" />
        </Item>
        <Item title="OpenAI (es. OpenAI Ireland / OpenAI US):">
          elaborazione dei messaggi inviati alle funzioni AI del pannello e alla chat informativa pubblica.{' '}
          <OutsideDocument name="Privacy Policy OpenAI" />
        </Item>
        <Item title="Sentry (Functional Software Inc., USA):">
          monitoraggio degli errori. In caso di eccezione sono inviati stack trace e breadcrumb, dopo averne
          tolto gli indirizzi email. <OutsideDocument name="Privacy Sentry" />
        </Item>
        <Item title="Provider hosting:">archiviazione dei dati e funzionamento del servizio.</Item>
      </ul>
      <p>
        <strong>Non vendiamo i tuoi dati personali.</strong> Le statistiche di Google Analytics 4 del sito di
        presentazione partono solo con il tuo consenso, come spiega la Cookie Policy. Non facciamo pubblicità
        e non tracciamo conversioni pubblicitarie. Gli altri fornitori agiscono come responsabili del
        trattamento o nel ruolo previsto dal GDPR.
      </p>
    </Section>
    <Section title="7. Multi-Tenancy e Isolamento Dati">
      <p>
        Orvetta è una piattaforma multi-tenant: i dati di ogni locale sono isolati e nessun locale può
        accedere a quelli di un altro.
      </p>
    </Section>
  </>
);

/**
 * The event that starts each period matters as much as its length. A deleted account can be
 * restored for 30 days from the request, and after that its data is gone unless the law requires
 * keeping it. For a forum report closed without removal, the 6 months run from the closing: one
 * closed 4 months after it was opened loses its copy of the message 10 months after opening. While
 * it is open, no period runs. The links to #registro-azioni need the heading with that id on the
 * same page, which the section on collected data provides.
 */
export const Retention = () => (
  <Section title="8. Conservazione dei Dati">
    <p>Conserviamo i tuoi dati per:</p>
    <ul>
      <Item title="Account attivi:">
        finché usi il servizio. Un account che nessuno usa più non viene cancellato da noi: resta, con i suoi
        dati, finché non ne viene chiesta la cancellazione.
      </Item>
      <Item title="Account cancellati:">
        la richiesta apre un periodo di ripensamento di <strong>30 giorni</strong>, nel quale puoi annullarla.
        I dati sono <strong>cancellati definitivamente dopo 30 giorni</strong> e non si possono ripristinare,
        salvo quanto la legge impone di conservare. Come fare è spiegato in{' '}
        <Link to="/cancellazione-account">questa pagina</Link>.
      </Item>
      <Item title="Candidature al programma consulenti:">
        una candidatura respinta è cancellata, con tutti i dati del modulo, 12 mesi dopo il rifiuto; una in
        attesa resta fino alla risposta; una accettata diventa i dati dell'account di consulente. Puoi
        chiederne la cancellazione all'indirizzo del paragrafo 2.1.
      </Item>
      <Item title="Dati fiscali:">10 anni, per obbligo di legge.</Item>
      <Item title="Log di sicurezza:">90 giorni.</Item>
      <Item title="Registro delle azioni del pannello:">
        da 2 a 10 anni secondo il tipo di operazione; il nome dell'autore è tolto dopo 6 mesi (vedi il{' '}
        <Link to="#registro-azioni">paragrafo 3.4</Link>).
      </Item>
      <Item title="Messaggi del forum rimossi dalla moderazione:">
        il messaggio scompare dal forum per tutti. Il suo testo resta come prova, nascosto, per 6 mesi dalla
        rimozione, anche nella copia allegata alle segnalazioni, poi è cancellato. Il motivo resta nel
        registro delle azioni (vedi il <Link to="#registro-azioni">paragrafo 3.4</Link>).
      </Item>
      <Item title="Segnalazioni di messaggi del forum chiuse senza rimozione:">
        la copia del messaggio e il nome del suo autore restano nella segnalazione per 6 mesi dalla chiusura,
        poi sono cancellati; una segnalazione aperta resta finché non è chiusa. Se l'autore cancella
        l'account, sono tolti subito da ogni segnalazione.
      </Item>
      <Item title="Segnalazioni dal canale pubblico:">
        segnalazione, decisione e motivazione restano come prova, con nome ed email se indicati (li togliamo
        su richiesta all'indirizzo del paragrafo 2.1). L'impronta della connessione è cancellata dopo 7
        giorni.
      </Item>
      <Item title="Recapiti degli ordini d'asporto:">
        nome, telefono ed email di chi ordina sono mascherati 30 giorni dopo l'ordine, che resta al locale
        senza il nome.
      </Item>
      <Item title="Richieste di pagamento (modulo Cassa):">
        2 anni dalla data della richiesta, per i controlli operativi e contabili del locale, salvo termini di
        legge più lunghi.
      </Item>
      <Item title="Registro delle scelte sul banner cookie:">
        fino a 5 anni dalla registrazione di ogni evento, salvo che la legge o una controversia richiedano un
        tempo più breve o più lungo.
      </Item>
    </ul>
  </Section>
);
