import { PLATFORM_HOST } from '../../core/page/platformAddresses';
import {
  article,
  details,
  facts,
  heading,
  lead,
  list,
  steps,
  text,
  tip,
  warn,
  where,
} from '../articleMarkup';
import { WITH_MENU_CATEGORIES, type GuideArticle } from '../guideModel';
import { atDesk, beforePayments, beforeRanking, onPhone, withRanking } from '../conditionalTexts';

/** Articles on the ranking, forum, events, emails, loyalty points, AI, accounts, stock and expenses. */
export const growthArticles: readonly GuideArticle[] = [
  article(
    'classifica',
    {
      describes: ['src/community/rank'],
      title: 'Classifica e credito',
      subtitle: 'Obiettivi concreti, punti a ogni traguardo, e credito.',
    },
    [
      beforeRanking(
        tip(
          '**La classifica non è ancora attiva.** Per ora non misura traguardi e non dà né punti né credito. Il credito che hai già resta tuo e si spende come sempre. Qui leggi come funzionerà.',
        ),
      ),
      lead(
        "**La classifica mette a confronto i locali che usano Orvetta.** Non ci si iscrive: ci sei già. Lavorando come sempre (servire ordini, far tornare i clienti, portare visite al sito) raggiungi dei traguardi, e ognuno dà punti, e quasi sempre un po' di credito in euro.",
      ),
      where('«Classifica», in alto nel menu, sotto le statistiche', 'Altro → Cruscotto → Classifica'),
      beforeRanking(
        warn(
          "La prima stagione non è ancora aperta: fino ad allora la pagina dice «Nessuna stagione in corso». Non è un guasto, e non c'è una data. Gli obiettivi qui sotto sono quelli con cui comincerà.",
        ),
      ),
      heading('Come si fanno i punti'),
      text(
        "Non c'è nulla da accendere o dichiarare: i numeri vengono dal lavoro di ogni giorno. Gli obiettivi ricominciano da capo ogni volta che li raggiungi, fino al loro limite per stagione.",
      ),
      withRanking(
        text('La pagina elenca quelli di questa stagione, con la soglia, i punti e il credito di ognuno.'),
      ),
      beforeRanking(
        facts([
          '**Mille scontrini**: 1.000 scontrini elettronici emessi. Gli annullati non contano. Senza limite.',
          '**Cassa che gira**: 5.000 € incassati con i pagamenti online. Senza limite.',
          '**Grazie di cuore**: 500 € di mance da chi paga online. Senza limite.',
          '**Premi riscattati**: 100 premi della carta fedeltà ritirati dai clienti. Senza limite.',
          '**Sala piena**: 1.000 ordini serviti. Fino a 6 volte.',
          '**Clienti che tornano**: 200 nuove carte fedeltà con il consenso del cliente. Fino a 4 volte.',
          '**Vetrina affollata**: 5.000 visite al sito. Una volta.',
          '**Grafica in tavola**: 20 grafiche fatte con lo studio di stampa. Una volta.',
        ]),
      ),
      text(
        `Ogni traguardo vale ${beforeRanking('1.000 punti')}${withRanking('gli stessi punti')}, qualunque sia. Una barra dice quanto manca al prossimo.`,
      ),
      tip(
        "A stagione aperta i numeri si aggiornano circa ogni quarto d'ora, un locale alla volta: in cima alla pagina leggi a quando risalgono i tuoi.",
      ),
      heading('Il credito'),
      text(
        "Arriva da solo sul saldo del tuo account, appena raggiungi il traguardo. Non sono soldi da prelevare o trasferire: si usano dentro Orvetta. Non scade, e resta tuo anche se un numero scende. Si perde se chiudi l'account, e un accredito sbagliato può essere stornato: in quel caso scriviamo il motivo e ti avvisiamo.",
      ),
      tip(
        'I punti possono scendere, perché fotografano i numeri di oggi: annullare uno scontrino toglie il suo. I traguardi raggiunti e il credito ricevuto restano tuoi.',
      ),
      heading('Le visite: una per persona ogni 6 ore'),
      text(
        'Chi apre il sito più volte in sei ore conta una volta, e conta di nuovo il giorno dopo. Così il numero è onesto, ed è più basso di quello di Google Analytics, che conta ogni pagina aperta.',
      ),
      beforeRanking(
        tip('Si comincia a contare dal giorno in cui la classifica si accende: prima, zero per tutti.'),
      ),
      heading('Restare anonimi'),
      text(
        'Di solito compari con nome e logo. Il comune non si vede mai. Con «Partecipa in forma anonima», in fondo alla pagina, per gli altri diventi «Locale anonimo» e un numero.',
      ),
      list([
        '**Non perdi nulla**: punti, traguardi e credito restano uguali.',
        '**Vale anche per il passato**: nome e logo spariscono subito anche dalle stagioni chiuse. E puoi tornare indietro.',
        '**Tu vedi sempre** il tuo nome e la tua posizione.',
      ]),
      details('Le stagioni, e cosa succede alla fine', [
        text(
          "Una stagione dura quattro mesi. Alla fine si riparte da zero, così chi arriva adesso gioca alla pari. Il tuo risultato resta per sempre nell'«Albo d'oro», in fondo alla pagina (per esempio «4º su 87»). Il credito non si azzera mai.",
        ),
      ]),
      details('La classifica sembra ferma o vuota?', [
        list([
          `**«Nessuna stagione in corso»**: ${beforeRanking('è la risposta giusta, finché non si apre la prima.')}${withRanking('è finita una stagione, e la prossima non è ancora aperta.')}`,
          "**«Non sei ancora in classifica»**: se sei appena entrato in una stagione aperta, è normale. Il primo calcolo arriva entro un quarto d'ora.",
          '**Tra due stagioni** può restare ferma per qualche giorno.',
          `**Obiettivi a zero**: restano a zero se non usi quella funzione${beforePayments('. Quelli su scontrini, incassi e mance aspettano il pagamento online, in arrivo')}.`,
          "**Un collaboratore non la apre**: la vede solo il titolare, perché muove il credito dell'account.",
        ]),
      ]),
    ],
  ),

  article(
    'forum',
    {
      describes: ['src/community/forum'],
      title: 'Forum community',
      subtitle: 'Quattro chiacchiere tra ristoratori.',
    },
    [
      lead(
        '**Un posto riservato a chi ha un locale come te.** Domande, consigli, marketing, idee per il menu: come un gruppo di colleghi, dentro il pannello.',
      ),
      where('Impostazioni → Forum', 'Altro → Strumenti → Forum'),
      steps(
        'Come si usa',
        [
          'Apri una categoria: gestione del locale, marketing e così via.',
          'Scegli una discussione, o aprine una tua da «Nuova discussione».',
          'Scrivi e premi «Pubblica risposta». Un pallino segnala le menzioni che non hai ancora letto.',
        ],
        [
          'Apri una categoria: gestione del locale, marketing e così via.',
          'Scegli una discussione, o aprine una tua con «+ Nuova discussione».',
          'Scrivi e premi «Pubblica risposta».',
        ],
      ),
    ],
  ),

  article(
    'eventi',
    {
      describes: ['src/marketing/events'],
      title: 'Eventi',
      subtitle: 'Fiere, sagre e feste: farti conoscere dal vivo.',
      variant: 'created',
    },
    [
      lead(
        '**Fiere, sagre e feste portano gente nuova.** Trova gli eventi vicino a te e iscrivi il locale con il suo stand e il suo menù, oppure organizzane uno tuo.',
      ),
      where('Marketing → Eventi', 'Altro → Marketing → Eventi'),
      steps(
        'Partecipare a un evento',
        [
          'In «Trova e iscriviti» apri «Iscrivi il tuo locale» e cercalo per nome o per comune.',
          "Iscrivi il locale: di' dove sarà il tuo stand e quale menù porti.",
          "Da lì gestisci le iscrizioni e la pagina pubblica dell'evento.",
        ],
        [
          'In «Trova un evento» cercalo e premi «Iscriviti».',
          "Di' dove sarà il tuo stand e premi «Conferma iscrizione».",
          'Lo ritrovi in «Le mie iscrizioni».',
        ],
      ),
      steps(
        'Crearne uno tuo',
        [
          'Premi «Crea evento», apri «Crea nuovo evento» e scrivi titolo, date e luogo.',
          'Aggiungi qualche foto e pubblica.',
        ],
        ['Gli eventi si creano dal computer: servono copertina, indirizzo e foto.'],
      ),
      tip(
        "Prima di crearlo, controlla che non ci sia già: iscriversi a quello che c'è è meglio di un doppione.",
      ),
    ],
  ),

  article(
    'crm',
    {
      describes: ['src/marketing/crm'],
      title: 'CRM Email',
      subtitle: 'Contatti, modelli, campagne e risultati.',
      variant: 'created',
    },
    [
      text('Dal CRM Email ([`/admin/crm`](/admin/crm)) scrivi ai clienti che vogliono ricevere tue notizie.'),
      onPhone(
        tip(
          'Dal telefono scegli i contatti e mandi loro un modello. Le sezioni qui sotto sono sul computer.',
        ),
      ),
      heading('Le sezioni'),
      list([
        "**Contatti**: i clienti con la carta fedeltà che hanno lasciato l'email. Da qui scrivi a un gruppo, o solo a chi scegli.",
        '**Template**: i modelli di email da riusare.',
        "**Sequenze**: più email, una dopo l'altra, nel tempo.",
        '**Campagne**: un invio a tutti quelli che hanno accettato di riceverle.',
        '**Risultati**: le campagne inviate, con la data. Aperture e clic non ci sono.',
      ]),
      tip('Chi ha la carta a punti è il pubblico migliore per una campagna.'),
      text(
        "Le email vanno solo a chi ha accettato di riceverle. Il mittente è il nome del locale, e in fondo c'è sempre la riga per non riceverne più: la aggiunge la piattaforma, anche ai tuoi modelli. Le risposte arrivano all'«Email attività» del Profilo; se è vuota, arrivano alla piattaforma.",
      ),
    ],
  ),

  article(
    'loyalty',
    {
      describes: ['src/marketing/loyalty'],
      title: 'Programma fedeltà',
      subtitle: 'Punti, premi e carte dei clienti.',
      variant: 'created',
    },
    [
      text(
        `Con il programma fedeltà ([\`/admin/loyalty\`](/admin/loyalty)) i clienti raccolgono punti e ritirano premi. I punti nascono dai conti incassati in Cassa.${beforePayments(' ⚠ Oggi, finché il pagamento online è chiuso, quelli dei conti al tavolo li aggiungi tu sulla carta, nella sezione «Clienti».')}`,
      ),
      onPhone(
        tip(
          'Dal telefono cerchi un cliente, gli dai o togli punti e gli consegni un premio. Le sezioni qui sotto sono sul computer.',
        ),
      ),
      text(
        "All'inizio è spento: si accende con «Programma attivo», nella sezione «Programma». Finché è spento il sito non offre carte, e aprire la pagina non lo accende.",
      ),
      heading('Le sezioni'),
      list([
        '**Dashboard**: iscritti, punti dati e premi ritirati.',
        '**Programma**: quanti punti si guadagnano, e le regole.',
        '**Premi**: quelli che offri.',
        '**Clienti**: le carte, la loro storia, e i punti da correggere a mano.',
      ]),
      text(
        "I clienti vedono carte e punti nella loro area, `/cliente`. Una carta che apri tu con l'email di un cliente compare lì quando lui conferma che l'indirizzo è suo: chiede il link e lo apre. Serve anche per usarla al tavolo. Fino ad allora carta e punti restano come sono.",
      ),
      tip(
        "**Scadenza**: se la accorci o la accendi, vale da oggi. I punti già raccolti non scadono prima che siano passati i nuovi giorni. **Email**: l'avviso di un premio o di punti in scadenza arriva solo a chi ha accettato le comunicazioni, con il link per smettere. Chi lo usa tiene carta e punti, non riceve più nemmeno le promozioni, e nel CRM risulta disiscritto.",
      ),
    ],
  ),

  article(
    'ai',
    {
      describes: ['src/admin/assistant'],
      title: 'Assistente AI',
      subtitle: 'La chat, i testi del sito, le ricette, Google e il menu da una foto.',
      variant: 'categories',
    },
    [
      lead(
        '**Un aiuto che trovi dove serve.** Scrive testi, crea piatti e ricette, legge un menu da una foto, risponde alle domande. Non ha una pagina sua: è dentro molte schermate.',
      ),
      where(
        'Il pulsante tondo in basso a destra · i pulsanti con ✨',
        'I pulsanti con ✨. La chat è sul computer',
      ),
      heading('Dove ti aiuta'),
      list([
        '**La chat**: domande sulla piattaforma e sul lavoro del locale.',
        '**Il sito**: struttura e testi di Home, Chi siamo, Menu e Contatti, da poche indicazioni.',
        '**Menu e ricette**: crea i piatti, scrive le descrizioni, prepara le ricette.',
        '**Importare il menu**: legge piatti e prezzi da una foto o da un PDF.',
        '**I testi per Google** e altri campi: ti suggerisce cosa scrivere.',
        '**Grafica da stampare**: disegna ciò che chiedi in chat.',
      ]),
      warn('Può sbagliare. Rileggi sempre testi, prezzi e allergeni prima di pubblicare.'),
    ],
  ),

  article(
    'registrazione',
    {
      describes: ['src/admin/entry'],
      title: 'Registrazione e accesso',
      subtitle: "L'account del titolare e quelli dello staff.",
    },
    [
      lead("**Si fa una volta sola, all'inizio.** Poi si entra sempre con email e password."),
      steps("Creare l'account (titolare)", [
        "Un'email, una password di almeno 8 caratteri e la Partita IVA.",
        `Il nome del locale e l'indirizzo del suo sito, per esempio **${PLATFORM_HOST}/iltuolocale**. Sceglilo con cura: dopo non si cambia.`,
        'Apri il link che ti arriva per email: senza, non si entra.',
      ]),
      heading('Far entrare un collaboratore'),
      text(
        'Invitalo dalla pagina del Team. Riceve un link, sceglie la sua password ed entra con i permessi del ruolo che gli hai dato.',
      ),
      heading('Password dimenticata'),
      text(
        'Nella schermata di accesso premi «Password dimenticata?»: ti arriva un link per sceglierne una nuova.',
      ),
    ],
  ),

  article(
    'sicurezza',
    {
      describes: ['src/venue/privacy'],
      title: 'Sicurezza e privacy',
      subtitle: 'I tuoi dati, quelli dei clienti, e i cookie.',
    },
    [
      lead(
        '**In parole semplici: come sono protetti i tuoi dati e quelli dei clienti.** Non devi configurare nulla.',
      ),
      heading('Cosa facciamo noi'),
      list([
        'Le password non si possono leggere, e la connessione è sempre protetta: lo dice il lucchetto nel browser.',
        'Ogni locale vede solo i suoi dati. Nessun altro può vederli.',
        'Il PIN dei tavoli impedisce di ordinare per scherzo da un tavolo altrui.',
        'Il tuo sito ha già le pagine Privacy, Termini e Cookie, in fondo.',
      ]),
      tip(
        `Vuoi una copia dei tuoi dati? ${atDesk('Chiedila da [Impostazioni](/admin/settings), «Esporta i miei dati».')}${onPhone('Si scarica dal computer, in Impostazioni, «Esporta i miei dati».')} Vuoi cancellare l'account? Si chiede da [Il mio account](/admin/account).`,
      ),
    ],
  ),

  article(
    'magazzino',
    {
      describes: ['src/backoffice/inventory'],
      title: 'Magazzino e scorte',
      subtitle:
        "Quanto c'è, cosa ricomprare, quanti piatti puoi ancora fare. Se vuoi, gli ordini scalano gli ingredienti da soli.",
      categories: WITH_MENU_CATEGORIES,
    },
    [
      lead(
        '**Il magazzino conta gli ingredienti al posto tuo.** Registri gli articoli una volta; se accendi lo scarico, ogni ordine confermato toglie le quantità da solo. E vedi cosa sta finendo, cosa ricomprare e quanti piatti puoi ancora fare.',
      ),
      where('Locale → Magazzino', 'Altro → Magazzino e spese'),
      onPhone(
        tip(
          'Dal telefono tocca un articolo per registrare un carico, uno spreco o una rettifica, e leggi i codici a barre. Il resto si fa dal computer.',
        ),
      ),
      heading('Da dove cominciare (una volta sola)'),
      facts([
        "**Crea gli articoli** in «Articoli» con «+ Nuovo articolo»: nome, unità di misura, quanto ce n'è, la soglia di riordino, il costo. Se vuoi anche fornitore, area, scaffale, temperatura e scadenza.",
        '**Compila la distinta base**: scegli un piatto e scrivi quanto di ogni articolo serve per una porzione. Una margherita usa 250 g di farina e 100 g di mozzarella. Mentre scrivi vedi il costo, il margine e quante porzioni puoi fare.',
        '**Guarda «Copertura menu»**, nella sezione «Distinta base»: elenca i piatti senza distinta. Toccane uno per compilarla.',
        "**Accendi «Gli ordini scalano il magazzino»**, in alto. All'inizio è spento: fino ad allora le scorte si muovono solo con ciò che registri a mano.",
      ]),
      heading('Cosa succede da solo, ogni giorno'),
      list([
        '**Scarico automatico**, se è acceso: un ordine confermato, da qualunque parte arrivi, toglie gli ingredienti dei suoi piatti. Se lo annulli, tornano, anche se nel frattempo hai spento lo scarico.',
        "**Avvisi**: un articolo sotto la soglia ti manda un'email, una sola, ed entra nella lista del riordino. Se un piatto non si può più fare, lo leggi in cima alla pagina: in rosso, se i clienti possono ancora ordinarlo.",
        '**Auto-86**, se lo accendi per un ingrediente: quando finisce, il piatto diventa «esaurito» da solo. Rimetterlo in vendita lo decidi tu.',
      ]),
      heading('Le sezioni in breve'),
      list([
        '**Articoli**: scorte, posizioni e scadenze (in rosso quelle passate). «Movimento» registra carichi, sprechi e rettifiche; «Usato in…» dice in quali piatti va.',
        "**Movimenti**: tutto ciò che è entrato e uscito, con l'ordine che l'ha causato. Anche in CSV.",
        '**Distinta base**: la ricetta di magazzino di ogni piatto, con costo e porzioni.',
        '**Piatti**: quante porzioni puoi fare di ognuno, e cosa lo limita.',
        '**Riordino**: la lista della spesa per fornitore, con telefono, email e quantità suggerita. «📋 Copia lista» la prepara per WhatsApp.',
        '**Fornitori**: contatti, giorni di consegna, ordine minimo.',
        '**Report**: consumi, giorni di scorta, sprechi e rettifiche in euro.',
      ]),
      heading('I codici a barre, dal telefono'),
      list([
        "**«📷 Scansiona»**, nel magazzino dell'app Android: un codice che conosci apre la sua scorta.",
        '**Un codice nuovo** si collega a un articolo che hai, o ne crea uno. Soglia, costo, fornitore e IVA li completi dopo, da qui.',
        '**Un catalogo in comune**: nome, marca, formato e unità di un codice nuovo aiutano anche gli altri locali. Solo quelli: il tuo nome, i costi, le scorte e i fornitori restano tuoi. Fino a 50 codici nuovi al giorno.',
        '**«Segnala dati errati»**: li corregge lo staff della piattaforma, per tutti.',
        '**Non entrano nel catalogo** le etichette a peso o a prezzo variabile, i codici interni dei negozi, i buoni, i libri e le riviste. A un tuo articolo si collegano lo stesso.',
      ]),
      text(
        'Un consiglio: non serve tutto il menu il primo giorno. Comincia dai 5–10 ingredienti più cari o più critici (mozzarella, carne, pesce): hai già avvisi e riordino. Gli altri verranno.',
      ),
    ],
  ),

  article(
    'spese',
    {
      describes: ['src/backoffice/expenses'],
      title: 'Spese e documenti',
      subtitle: 'Bollette, affitto, bolle e fatture: per vedere i margini veri nelle statistiche.',
    },
    [
      lead(
        '**Bollette, affitto, personale, manutenzione: due tocchi per ogni spesa.** Così le statistiche ti mostrano quanto resta davvero a fine mese, IVA compresa.',
      ),
      where('Locale → Spese e documenti', 'Altro → Locale → Spese e documenti'),
      heading('La sezione «Spese»'),
      facts([
        "Premi **«+ Nuova spesa»**: categoria, descrizione, importo, data e, se vuoi, il fornitore. In fondo al modulo leggi se l'importo va con o senza IVA.",
        "Scegli l'**aliquota IVA**: serve solo alla stima nelle statistiche. Con 0% il personale, le tasse e ciò che non ha IVA; nel dubbio decide il commercialista.",
        "Con le **frecce** passi da un mese all'altro. I riquadri dicono dove vanno i soldi.",
      ]),
      warn(
        'Gli **ingredienti** non si scrivono qui: arrivano dai carichi del magazzino. Se li aggiungi anche tra le spese, contano due volte.',
      ),
      heading('La sezione «Documenti»'),
      list([
        'Carica bolle, bollette, fatture dei fornitori e contratti: PDF, CSV, Excel o una foto, fino a 10 MB. A ognuno dai un tipo e un fornitore.',
        "Sono privati: si scaricano solo da qui, con l'account del locale.",
      ]),
      heading('Dove vedi i risultati'),
      text(
        'Nelle [Statistiche](/admin/statistics), «Economia e IVA (stima)»: ricavi, costo di ciò che hai venduto, spese, margine e un saldo IVA indicativo. Sono stime per decidere: per dichiarazioni e versamenti valgono i conti del commercialista.',
      ),
    ],
  ),
];
