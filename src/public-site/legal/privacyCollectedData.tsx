/*
 * Renders section 3 of the privacy notice, which tells readers what data is collected and under
 * which conditions. One exported component joins the paragraphs on data given by the user, data
 * gathered automatically, payments and the panel's action log. All of it is fixed text, without
 * props or state. Some items and one heading have an id, so that links can lead straight to them;
 * the retention section uses one of these for the action log. Several periods stated here are
 * repeated in the sections on purposes and retention, so a change to one has to be carried over
 * there.
 */
import { Item, Section } from './LegalPage';

/**
 * The order of the children must follow the numbers in their headings: 3.1 and 3.2 come from the
 * first two components, 3.3 is written in place and 3.4 comes from the last. Moving one would put
 * the numbers out of sequence, since nothing computes them. The three components are constants
 * declared further down, which works because they are read when this one renders, after the whole
 * module has been evaluated. Calling this component while the module is still loading would fail.
 */
export const CollectedData = () => (
  <Section title="3. Dati Raccolti">
    <DataGiven />
    <DataGathered />
    <h3>3.3 Dati di pagamento</h3>
    <p>
      I pagamenti con carta passano da Stripe e Orvetta non memorizza dati delle carte. I clienti dei locali
      pagano il conto presso il locale: Orvetta non riceve, non tratta e non conserva mai i dati delle loro
      carte.
    </p>
    <ActionLog />
  </Section>
);

/**
 * Each item names a situation in which someone enters data, and the longer ones also give the
 * legal basis. The ids are link targets, so renaming one breaks the links that point to it. Two
 * periods recur elsewhere in the notice and must agree: 90 days for the public chat, also in
 * section 4, and 7 days for the connection fingerprint of a report, also in section 8. The forms
 * have to match the text as well: the adult declaration and the marketing consent are both
 * described as boxes that are not preselected, and the second must not be needed to collect
 * points.
 */
const DataGiven = () => (
  <>
    <h3>3.1 Dati forniti dall'utente</h3>
    <ul>
      <Item title="Registrazione ristorante:">
        nome del locale, email, password (cifrata), slug scelto, indirizzo e telefono.
      </Item>
      <Item title="Contenuti caricati:">
        immagini, descrizioni dei piatti, menu e informazioni sul locale.
      </Item>
      <Item title="Prenotazioni:">
        nome del cliente, email, telefono, numero di persone, data e ora della prenotazione.
      </Item>
      <Item title="Ordini:">
        numero del tavolo, piatti ordinati e note; per l'asporto anche nome, telefono ed email di chi ordina.
      </Item>
      <Item title="Richieste del conto (modulo Cassa):">
        numero del tavolo, totale, modalità di gestione, ora della richiesta e della risoluzione, stato (in
        attesa, pagata, annullata) e note.
      </Item>
      <Item title="Assistente AI e strumenti simili (account ristorante):">
        i testi inviati alla chat e alle funzioni che generano contenuti, che possono contenere nomi di
        piatti, ingredienti o altre informazioni inserite dal locale.
      </Item>
      <Item title="Chat assistente AI sul sito pubblico (visitatori):">
        i messaggi scritti nella chat informativa della home page. Li registriamo in forma anonima (senza
        account, con l'indirizzo IP solo come hash non reversibile) per migliorare il servizio, per legittimo
        interesse (art. 6.1.f GDPR), e li cancelliamo automaticamente entro 90 giorni. Ti chiediamo di non
        scrivervi dati personali.
      </Item>
      <Item title="Candidatura al programma consulenti:" id="candidature-consulenti">
        nome, cognome, email, telefono, partita IVA e ragione sociale inseriti nel modulo della pagina
        «Programma consulenti». Li usiamo solo per valutare la candidatura e risponderti; se è accettata
        diventano i dati del tuo account di consulente. La base giuridica è la tua richiesta in vista di un
        possibile contratto (art. 6.1.b GDPR), perciò non chiediamo un consenso.
      </Item>
      <Item title="Dichiarazione di maggiore età (account cliente):" id="maggiore-eta">
        per creare un account cliente (dal sito di Orvetta, dall'app o dalla carta fedeltà di un locale) devi
        dichiarare di avere almeno 18 anni, con una casella non preselezionata; senza, l'account non viene
        creato. La dichiarazione e la sua data sono conservate finché esiste l'account, fanno parte
        dell'esportazione dei tuoi dati e sono cancellate con esso. Se sei entrato con Google, o se un locale
        ha aperto l'account con il tuo indirizzo, te la chiediamo al primo accesso all'area clienti. Non
        chiediamo data di nascita né documenti. La base giuridica è l'esecuzione del contratto (art. 6.1.b
        GDPR): il servizio per i clienti è riservato ai maggiorenni.
      </Item>
      <Item title="Carta fedeltà di un locale (clienti):" id="fedelta-consensi">
        titolare dei dati della carta è il locale, la cui informativa è la pagina «Privacy» del suo sito;
        Orvetta li conserva per suo conto. Se il locale ha scritto un regolamento del programma punti, la
        carta registra quale versione hai accettato e quando. Il consenso a ricevere per email{' '}
        <strong>novità e offerte</strong> del locale è una casella separata, mai preselezionata, non
        necessaria per raccogliere punti e non implicita nell'iscrizione; la carta ne registra la data e la
        versione del testo. Puoi revocarlo dalla carta o dal link in fondo a ogni email; la data del consenso
        precedente resta come prova.
      </Item>
      <Item title="Segnalazione di un contenuto (pagina «Segnala», aperta a chiunque):" id="segnalazioni">
        che cosa riguarda la segnalazione, l'indirizzo della pagina segnalata e la tua descrizione.{' '}
        <strong>Nome ed email sono facoltativi</strong>: senza, la segnalazione è anonima e il suo esito si
        legge solo con il <strong>codice</strong> ricevuto all'invio. Se lasci un'email la usiamo solo per
        comunicarti la decisione. Un'impronta della connessione (non l'indirizzo IP in chiaro) limita il
        numero di segnalazioni ed è cancellata dopo 7 giorni. La base giuridica è il legittimo interesse a un
        canale di segnalazione aperto e protetto dagli abusi (art. 6.1.f GDPR).
      </Item>
    </ul>
  </>
);

/**
 * The item on the consent register gives no list of its own but refers to paragraph 2.4 by number,
 * in plain text, so renumbering the controller's section means editing it here. The anonymous
 * statistics involve two separate periods. The request counter that uses the IP address empties 15
 * minutes after the last request, not the first: with requests at 10:00 and 10:10, it empties at
 * 10:25. The statistics themselves are kept for 13 months from collection. For the form field
 * where a visitor stopped, the text allows its name to be counted but not its content.
 */
const DataGathered = () => (
  <>
    <h3>3.2 Dati raccolti automaticamente</h3>
    <ul>
      <Item title="Dati tecnici:">indirizzo IP, browser, dispositivo e sistema operativo.</Item>
      <Item title="Cookie:">cookie tecnici e di preferenza (vedi la Cookie Policy).</Item>
      <Item title="Cookie di preferenza:">la memorizzazione delle scelte fatte sul banner.</Item>
      <Item title="Log di sicurezza:">tentativi di ordine e indirizzi IP bloccati contro lo spam.</Item>
      <Item title="Registro consensi cookie (banner):">
        i dati del paragrafo 2.4, conservati per dimostrare la scelta.
      </Item>
      <Item title="Visitatori dei mini-siti pubblici dei ristoranti:">
        i contenuti di terzi caricati da quelle pagine (mappe di Google Maps o OpenStreetMap, script da reti
        di distribuzione per la sicurezza della pagina) possono trattare dati tecnici secondo le proprie
        informative.
      </Item>
      <Item title="Statistiche anonime sull'uso del sito:" id="statistiche-anonime">
        sulle pagine pubbliche di Orvetta, nel modulo di registrazione e nella prima configurazione del
        pannello contiamo: la pagina aperta, fin dove e per quanto tempo è stata scorsa, il clic sul pulsante
        di registrazione, l'inizio della compilazione, l'invio e l'esito della registrazione, il campo a cui
        ti sei fermato (il suo nome, mai il contenuto), l'inizio e la fine della configurazione, il sito e la
        campagna di provenienza e il tipo di dispositivo. Non usiamo cookie né altri identificativi e con
        questi dati non conserviamo l'indirizzo IP, che alimenta solo un contatore di richieste che si svuota
        15 minuti dopo l'ultima. La base giuridica è il legittimo interesse; i dati sono cancellati 13 mesi
        dopo la raccolta.
      </Item>
    </ul>
  </>
);

/**
 * Two periods run from the same operation. After 6 months the name, the account link and the IP
 * address are removed from the row; the row itself goes when the term of its category ends. A
 * signed allergen declaration, for example, stays for 10 years, of which the last nine and a half
 * show the role but no name. The retention section sums up these terms as 2 to 10 years, the
 * shortest and the longest in this list, so a new category outside that range changes that
 * sentence too. It also links to the heading's id. Titles without a colon continue in brackets,
 * and the colon follows there.
 */
const ActionLog = () => (
  <>
    <h3 id="registro-azioni">3.4 Registro delle azioni del pannello</h3>
    <p>
      Per ricostruire chi ha fatto che cosa nel pannello di un locale, di alcune operazioni registriamo: il
      locale, l'ora, il tipo di operazione e il suo oggetto (per esempio il piatto modificato, con il valore
      prima e dopo), l'esito, il canale (pannello o assistente AI), chi l'ha eseguita (nome, account e ruolo)
      e, se disponibile, l'indirizzo IP della richiesta.{' '}
      <strong>
        Il testo scritto all'assistente AI non viene registrato: solo l'operazione che ha eseguito.
      </strong>
    </p>
    <p>Le operazioni registrate, e per quanto tempo:</p>
    <ul>
      <Item title="Operazioni eseguite dall'assistente AI:">2 anni</Item>
      <Item title="Accessi e operazioni di un consulente nel pannello del locale:">2 anni</Item>
      <Item title="Creazione, modifica e cancellazione degli account del personale:">5 anni</Item>
      <Item title="Modifiche ai dati che finiscono su un documento fiscale">
        (come l'aliquota IVA di un piatto): 8 anni
      </Item>
      <Item title="Rettifiche manuali del credito di piattaforma:">8 anni</Item>
      <Item title="Firma e ritiro della dichiarazione degli allergeni di un piatto:">10 anni</Item>
      <Item title="Rimozioni di messaggi del forum decise da noi">
        (con il motivo, non il testo rimosso): 5 anni
      </Item>
      <Item title="Accessi al nostro pannello di piattaforma e operazioni del nostro personale da lì">
        (operazione, oggetto ed esito, non i dati inviati): 2 anni
      </Item>
    </ul>
    <p>
      Trascorsi <strong>6 mesi</strong> da ogni operazione togliamo dalla riga il nome, il collegamento
      all'account e l'indirizzo IP: restano che cosa è stato fatto, quando e con quale ruolo. Al termine
      previsto per la sua categoria la riga è cancellata. La base giuridica è il legittimo interesse ad
      accertare che cosa è successo dopo un errore, una contestazione o un incidente di sicurezza. Il titolare
      del locale può leggere dal pannello il registro del proprio locale.
    </p>
  </>
);
