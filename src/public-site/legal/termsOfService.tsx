/*
 * Supplies the first part of the terms as three stateless components that wrap literal Italian
 * text in Section, with nothing computed or passed in. Numbers live in the titles and h3 headings,
 * so a page must render TheService, BillRequests and PublishedInformation in that order. The later
 * terms quote sections 4.1, 4.2, 5 and 6 as plain text, so renumbering here means correcting those
 * references by hand. The figure of 133 languages is also a literal, written in sections 2 and 5
 * and again in the platform questions; a change has to reach all three places.
 */
import { Section } from './LegalPage';

/** Sections 1 to 6 of the terms: what the service is, and what the venue is responsible for. */

export const TheService = () => (
  <>
    <Section title="1. Accettazione dei Termini">
      <p>
        Utilizzando Orvetta (il «Servizio») accetti questi termini e condizioni. Se non li accetti, non
        utilizzare il Servizio.
      </p>
    </Section>
    <Section title="2. Descrizione del Servizio">
      <p>
        Orvetta è una piattaforma software-as-a-service multi-tenant per digitalizzare ristoranti e locali di
        ristorazione. Comprende:
      </p>
      <ul>
        <li>
          Menu digitale con un QR code per ogni tavolo, traduzione AI fino a 133 lingue e importazione da foto
          o PDF
        </li>
        <li>Ordini al tavolo in tempo reale e display di cucina</li>
        <li>Richiesta del conto al tavolo, gestita dal pannello (modulo Cassa)</li>
        <li>Modalità all you can eat</li>
        <li>Sito vetrina con SEO e pagine personalizzate</li>
        <li>Prenotazioni, eventi e assegnazione dei tavoli</li>
        <li>Programma fedeltà e CRM propri, con raccolta di recensioni Google</li>
        <li>CRM con automazioni email</li>
        <li>Gestione del personale con accessi granulari: ruoli, figure e permessi per ogni strumento</li>
        <li>Consulente AI, generazione delle foto dei piatti, ricette con note HACCP</li>
        <li>Kiosk per l'ordine in autonomia, Print Studio e forum dei ristoratori</li>
        <li>Dashboard analitiche, super-admin, programma consulenti e affiliazione</li>
      </ul>
    </Section>
    <Section title="3. Registrazione e Account">
      <p>
        Per usare il Servizio serve un account, registrato con dati accurati e completi. Rispondi della sua
        sicurezza e di tutto ciò che viene fatto con esso. Ti impegni a:
      </p>
      <ul>
        <li>Fornire dati veritieri alla registrazione</li>
        <li>Mantenere riservate le credenziali</li>
        <li>Avvisarci subito di ogni uso non autorizzato</li>
        <li>Non cedere l'account ad altri senza il nostro consenso</li>
      </ul>
    </Section>
  </>
);

/**
 * Much of this text describes what the program does, so it has to move together with the bill, VAT
 * and cover charge code. A cover charge applies only above zero: a venue that sets 0 charges
 * nothing, one that sets 2 charges it. A missing VAT rate gets a fallback that the panel points
 * out, whereas a wrong rate that was chosen passes without a warning. Section 4.3 lists three
 * states for a request (waiting, paid, cancelled) and the data recorded, so a new state or stored
 * field needs adding there. The explicit {' '} keeps the space beside a strong element at a line
 * break.
 */
export const BillRequests = () => (
  <Section title="4. Richiesta del conto al tavolo">
    <h3>4.1 Funzionalità del modulo Cassa</h3>
    <p>
      I clienti chiedono il conto dal tavolo tramite il QR code e il personale gestisce le richieste dal
      pannello. Il modulo riepiloga quanto è stato ordinato e ne segue lo stato; il ristoratore può
      disattivarlo.
    </p>
    <p>
      Il pagamento avviene presso il ristorante, con i mezzi che questo offre.{' '}
      <strong>Orvetta non incassa, non detiene e non trasferisce denaro dei clienti</strong> e non è parte
      della vendita.
    </p>
    <p>
      Emettere, trasmettere e conservare i documenti fiscali che il ristorante deve ai clienti non fa parte
      del Servizio. Orvetta non offre un servizio di conservazione ai sensi del D.M. 17 giugno 2014 e delle
      linee guida AgID e non è soggetto emittente, registratore telematico, intermediario fiscale o sostituto
      d'imposta. <strong>La responsabilità fiscale è solo del ristoratore</strong> e il Servizio non
      costituisce consulenza fiscale.
    </p>
    <h3>4.2 Aliquote IVA e voci addebitate</h3>
    <p>
      <strong>
        Il ristoratore sceglie l'aliquota IVA di ogni piatto, prodotto o servizio e ne risponde.
      </strong>{' '}
      Orvetta la registra e la riporta come è stata configurata, senza verificarla: nessun passaggio
      successivo segnala un'aliquota sbagliata. Dove non ne è stata scelta una si applica un'aliquota di
      ripiego, segnalata nel pannello, che non è una qualificazione fiscale.
    </p>
    <p>
      Il coperto è addebitato solo se configurato con un importo maggiore di zero. Spetta al ristoratore
      informarne il cliente prima dell'ordine e rispettare le norme regionali: per esempio, la legge regionale
      del Lazio n. 21 del 29 novembre 2006 vieta la voce «pane e coperto» e ammette la voce «servizio».
    </p>
    <h3>4.3 Dati registrati per le richieste di conto</h3>
    <p>
      Di ogni richiesta registriamo numero del tavolo, importo totale, modalità di gestione, ora della
      richiesta e della risoluzione, stato (in attesa, pagata, annullata) e note. Questi dati sono visibili
      solo al personale autorizzato del ristorante e sono trattati secondo l’informativa sulla privacy.
    </p>
  </Section>
);

/**
 * Section 5 sets out how the AI marker behaves, and two points are easy to break. The marker
 * follows the words and not the field: a dish description written by the AI and pasted unchanged
 * into a site page is marked there as well. Making a word bold leaves the marker on, while
 * rewriting the text in the venue's own words removes it. Images carry theirs inside the file data
 * instead of the page. Code that changes this matching has to be reflected here. The liability
 * list in section 11 points to sections 5 and 6 by number.
 */
export const PublishedInformation = () => (
  <>
    <Section title="5. Funzionalità AI e Contenuti Generati">
      <p>
        Le funzioni AI (importazione del menu da foto o PDF, traduzione fino a 133 lingue, descrizioni e foto
        dei piatti, consulente AI) sono un aiuto operativo.{' '}
        <strong>Il ristoratore deve verificare ogni contenuto generato prima di pubblicarlo</strong>: nomi,
        descrizioni, prezzi, allergeni e traduzioni. Orvetta non ne garantisce la correttezza.
      </p>
      <p>
        I testi che l'AI scrive per il locale (descrizioni e note dei piatti, testi delle pagine del sito,
        traduzioni) portano nella pagina pubblicata un contrassegno leggibile dalle macchine, che li indica
        come generati dall'AI e non cambia nulla di ciò che vede il cliente. Il contrassegno scompare quando
        il ristoratore riscrive il testo con parole sue; cambiare la formattazione non basta.
      </p>
      <p>
        Il contrassegno segue le parole, non il campo: un testo identico parola per parola a uno che l'AI ha
        scritto per il locale lo porta ovunque si trovi. Le immagini generate portano lo stesso contrassegno
        nei dati del file.
      </p>
    </Section>
    <Section title="6. Allergeni e Informazioni sui Prodotti">
      <p>
        Le informazioni sugli allergeni sono inserite e pubblicate dal ristoratore ai sensi del Regolamento
        (UE) 1169/2011 e della normativa italiana.{' '}
        <strong>
          Della loro esattezza, completezza e aggiornamento, e della formazione del personale in materia,
          risponde solo il ristoratore.
        </strong>{' '}
        Orvetta fornisce gli strumenti e non verifica i dati.
      </p>
    </Section>
  </>
);
