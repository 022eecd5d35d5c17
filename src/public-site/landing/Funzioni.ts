/*
 * Builds the `/funzioni` page, which presents the product's features by area, from a single
 * catalogue. `AREE` is read twice when the module loads: once to make a section of cards for each
 * area, and once to make the flat feature list in the structured data. A feature added to the
 * catalogue therefore reaches both the visible page and the metadata without further edits. The
 * finished record goes to `landingPage`, which returns the page component. The prose around the
 * catalogue is written by hand and does not follow it, so its numbers and promises need checking
 * when the catalogue changes.
 */
import { landingPage } from './LandingPage';
import { QUESTIONS } from './landingRecord';
import { softwareApplication } from '../seo/structuredData';

/**
 * One area becomes one section of the page, with its features as the cards. The grouping is lost
 * in the structured data, where the features of the areas are joined into one list in the same
 * order. Moving a feature to another area therefore changes both its section and its place in that
 * list.
 */
interface AreaFunzioni {
  /**
   * Gets the prefix `funzioni-` to form the section id, so `menu` becomes `funzioni-menu`. The
   * result is the React key of the section and must be unique on the page. Besides the other
   * areas, it must not clash with the two sections written by hand: an area called `fuori` or
   * `faq` would produce an id that is already taken.
   */
  id: string;
  /**
   * Used unchanged as the section title. The brief names the six areas in its own shorter words,
   * so a renamed area may need a matching edit there.
   */
  label: string;
  /**
   * The order here is the order of the cards and of the names in the feature list. An empty array
   * would still draw the section with its title and a card grid without cards, because
   * `LandingPage` checks whether `cards` is present and not whether it has items.
   */
  voci: readonly VoceFunzione[];
}

/**
 * One feature feeds two outputs. The card takes the four fields, while the feature list takes
 * `nome` alone. What must be known about availability therefore has to be in the name, since the
 * text and the link never reach the structured data.
 */
interface VoceFunzione {
  /**
   * Decoration for the card, not an identifier: the same receipt symbol marks both "Comande
   * digitali" and "Fattura elettronica (in arrivo)".
   */
  emoji: string;
  /**
   * Becomes the card title and, unchanged, an entry in `featureList`. A feature that is not active
   * yet carries the suffix "(in arrivo)" here, as the page lead promises its readers. No separate
   * flag exists, so going live means removing the suffix by hand and also revising the sentences
   * that mention it: the questions, the section on what is not offered, and the description in the
   * structured data. "Asporto online (in arrivo)", for example, is echoed in the answer about what
   * the product does not do.
   */
  nome: string;
  /**
   * May hold the inline markup that `InlineText` understands, because the card description passes
   * through it. The "Scopri di più" link is appended after this text with one space between, so
   * the text should end as a complete sentence and not contain that link itself.
   */
  testo: string;
  /** The page about this feature. */
  to?: string;
}

const AREE: readonly AreaFunzioni[] = [
  {
    id: 'menu',
    label: 'Il menu e la carta',
    voci: [
      {
        emoji: '📖',
        nome: 'Menu digitale',
        testo:
          'Quattro livelli: menu, categorie, sottocategorie e piatti, con foto, prezzi e badge. Ogni menu ha i suoi orari, così quello della sera si accende da solo.',
        to: '/menu-digitale',
      },
      {
        emoji: '🔳',
        nome: 'QR code per tavolo',
        testo:
          'Un QR per ogni tavolo, con il tuo logo al centro. Porta sempre al menu del momento: cambi un prezzo e non ristampi niente.',
        to: '/qr-code-ristorante',
      },
      {
        emoji: '📸',
        nome: 'Import del menu da foto o PDF',
        testo:
          "Fotografi il menu di carta o carichi il suo PDF, e l'AI ne ricava categorie, piatti, prezzi e allergeni. Un PDF vale come un insieme di pagine: una pagina, una foto.",
        to: '/importazione-menu-da-foto',
      },
      {
        emoji: '⚠️',
        nome: 'Allergeni e ingredienti',
        testo:
          "I 14 allergeni dell'Allegato II, con il filtro per chi legge. Un piatto senza dichiarazione non viene nascosto e non passa mai per sicuro.",
        to: '/allergeni-ingredienti-menu',
      },
      {
        emoji: '🌍',
        nome: 'Menu in 133 lingue',
        testo:
          "L'AI scrive la traduzione e quella resta salvata: il turista legge nella sua lingua, senza estensioni del browser e senza pagine tradotte a metà.",
        to: '/menu-multilingua',
      },
      {
        emoji: '🖨️',
        nome: 'Print Studio',
        testo:
          "Menu di carta con il listino importato dal menu vero, e tovagliette, sottobicchieri e tovaglie disegnate dall'AI.",
        to: '/menu-da-stampare',
      },
    ],
  },
  {
    id: 'sala',
    label: 'Sala, ordini e incassi',
    voci: [
      {
        emoji: '📱',
        nome: 'Ordini dal tavolo',
        testo: "L'ospite inquadra il QR e ordina dal suo telefono, senza app e senza account.",
        to: '/ordini-dal-tavolo',
      },
      {
        emoji: '🧾',
        nome: 'Comande digitali',
        testo:
          'Il cameriere scrive la comanda sul suo telefono e la cucina la riceve in tempo reale. Nessun palmare da comprare.',
        to: '/comande-digitali',
      },
      {
        emoji: '🥡',
        nome: 'Asporto online (in arrivo)',
        testo:
          'Ordini da ritirare, in fasce ricavate dagli orari del locale e non da una seconda tabella. Apre insieme al pagamento online.',
        to: '/asporto-online',
      },
      {
        emoji: '🖥️',
        nome: 'Totem di ordinazione (in arrivo)',
        testo:
          "Il self-service in sala dal browser di un tablet: il cliente comporrà l'ordine, pagherà con carta e ritirerà al suo numero. Incassa, quindi arriva insieme al pagamento online.",
        to: '/totem-ordinazioni',
      },
      {
        emoji: '🍣',
        nome: 'All you can eat',
        testo:
          'Giri di ordini, prezzo fisso a persona, un tetto per piatto a ciascun commensale e un freno sugli ordini ancora da servire.',
        to: '/gestionale-all-you-can-eat',
      },
      {
        emoji: '🪑',
        nome: 'Sale e tavoli',
        testo:
          'I tavoli divisi per ambiente (terrazza, dehors, sala), con lo stato in diretta e i minuti di attesa di ciascuno.',
        to: '/gestione-sale-e-tavoli',
      },
      {
        emoji: '➗',
        nome: 'Conto alla romana (in arrivo)',
        testo:
          'Il conto del tavolo diviso in parti uguali, ognuno con la sua quota davanti, da pagare dal telefono o alla cassa. Apre insieme al pagamento online.',
        to: '/conto-alla-romana',
      },
      {
        emoji: '💳',
        nome: 'Pagamenti e scontrino elettronico (in arrivo)',
        testo:
          "L'incasso dal telefono del cliente, con documento commerciale e fattura. Il totale del tavolo, il coperto e lo storico del giorno ci sono già.",
      },
    ],
  },
  {
    id: 'cucina',
    label: 'Cucina, magazzino ed economia',
    voci: [
      {
        emoji: '👨\u200D🍳',
        nome: 'Monitor di cucina',
        testo: 'Gli ordini su uno schermo in cucina, che si aggiorna da solo, in ordine di attesa.',
        to: '/monitor-cucina-kds',
      },
      {
        emoji: '📦',
        nome: 'Magazzino',
        testo:
          'Giacenze, aree e scaffali, fornitori, scorte minime, riordino, sprechi e giorni di copertura. I codici a barre si leggono con il telefono.',
        to: '/magazzino-ristorante',
      },
      {
        emoji: '🧮',
        nome: 'Food cost e distinta base',
        testo:
          'Quanto costa un piatto con i suoi ingredienti veri, quante porzioni puoi ancora farne e quale ingrediente finisce per primo.',
        to: '/food-cost-ristorante',
      },
      {
        emoji: '🗂️',
        nome: 'Spese e archivio documenti',
        testo:
          'Bollette, affitto, personale e fatture dei fornitori in un registro con categoria e IVA, e gli originali in un archivio privato.',
        to: '/spese-e-documenti',
      },
      {
        emoji: '📊',
        nome: 'Statistiche e menu engineering',
        testo:
          'La matrice popolarità × margine dice quali piatti si vendono, quali reggono il conto e quali pesano soltanto. La mappa di calore mostra ore e giorni.',
        to: '/statistiche-ristorante',
      },
    ],
  },
  {
    id: 'clienti',
    label: 'Clienti e fidelizzazione',
    voci: [
      {
        emoji: '🎁',
        nome: 'Programma fedeltà',
        testo:
          'Punti, premi e saldo che il cliente vede sul suo telefono. Ogni premio usato resta nello storico della tessera, con data e valore.',
        to: '/programma-fedelta-ristorante',
      },
      {
        emoji: '✉️',
        nome: 'CRM e campagne email',
        testo: 'Contatti, segmenti e sequenze automatiche, con il nome del locale come mittente.',
        to: '/crm-ristorante',
      },
      {
        emoji: '⭐',
        nome: 'Recensioni e inviti',
        testo:
          "Gli ospiti danno le stelle ai piatti dal menu del tavolo, e chi ha appena ordinato o pagato trova l'invito a recensire su Google. Per gli altri c'è un QR da stampare.",
        to: '/recensioni-google-ristorante',
      },
      {
        emoji: '📮',
        nome: 'Note anonime dal tavolo',
        testo:
          'Chi ha mangiato può lasciare una nota che legge solo il locale. Non si salvano né nome, né tavolo, né dispositivo.',
      },
      {
        emoji: '👤',
        nome: 'Area cliente',
        testo:
          'Storico ordini, prenotazioni, tessera fedeltà e preferiti, in un account separato da quello dello staff.',
      },
    ],
  },
  {
    id: 'sito',
    label: 'Sito, prenotazioni e visibilità',
    voci: [
      {
        emoji: '🌐',
        nome: 'Sito del locale',
        testo:
          'Un piccolo sito completo, con tema, caratteri, pagine e dominio tuo. Lo compone il server, quindi i motori di ricerca lo leggono.',
        to: '/sito-web-ristorante',
      },
      {
        emoji: '📅',
        nome: 'Prenotazioni tavolo',
        testo:
          'Fasce orarie, coperti massimi, turni e conferme. Oppure un pulsante che porta dove prendi già le prenotazioni.',
        to: '/prenotazioni-ristorante',
      },
      {
        emoji: '🎉',
        nome: 'Eventi',
        testo:
          "Serate a tema, degustazioni e menu fissi, con l'iscrizione degli ospiti e la scelta delle portate.",
        to: '/eventi-ristorante',
      },
      {
        emoji: '🔎',
        nome: 'Directory pubblica',
        testo:
          'Il locale compare nelle ricerche per zona, cucina e servizi, con una pagina sua generata dal server.',
        to: '/cerca-ristoranti',
      },
    ],
  },
  {
    id: 'verticali',
    label: 'Moduli verticali',
    voci: [
      {
        emoji: '🏨',
        nome: 'Hotel e B&B',
        testo:
          'Camere, tariffe per periodo, check-in e check-out, housekeeping, conto camera, tassa di soggiorno e prenotazione diretta.',
        to: '/gestionale-hotel',
      },
      {
        emoji: '⛱️',
        nome: 'Stabilimenti balneari',
        testo:
          "La pianta degli ombrelloni, la prenotazione del posto e gli ordini dal lettino con il QR dell'ombrellone. La caparra incassata online è in arrivo.",
        to: '/gestionale-stabilimento-balneare',
      },
      {
        emoji: '📲',
        nome: 'App per il personale',
        testo:
          'Sala, cucina, magazzino, camere e prenotazioni sul telefono di chi lavora, con i permessi di ciascuno e una coda per quando manca la rete.',
        to: '/app-per-il-personale',
      },
      {
        emoji: '🧺',
        nome: 'Housekeeping',
        testo:
          'Il quadro delle camere (da pulire, in pulizia, pulita, ispezionata) si muove dal telefono di chi pulisce, anche dove la linea non arriva.',
        to: '/housekeeping-hotel',
      },
      {
        emoji: '🛎️',
        nome: 'Conto camera',
        testo:
          'Ristorante, bar e spiaggia addebitano sulla camera nel momento in cui succede. Alla partenza acconti e saldo sono già insieme.',
        to: '/conto-camera',
      },
      {
        emoji: '🏛️',
        nome: 'Tassa di soggiorno',
        testo:
          'La tariffa del comune, il tetto di notti e le esenzioni si impostano una volta. Il file del mese esce pronto da dichiarare.',
        to: '/tassa-di-soggiorno',
      },
      {
        emoji: '🩴',
        nome: 'Ordini dal lettino',
        testo:
          "Il QR sul palo è quello del posto: l'ordine arriva con fila e numero, e chi consegna sa dove andare.",
        to: '/menu-ombrellone',
      },
      {
        emoji: '🗺️',
        nome: 'Prenotazione ombrelloni',
        testo:
          'La pianta vera della spiaggia, con gli abbonamenti sullo stesso calendario. La caparra incassata alla prenotazione è in arrivo.',
        to: '/prenotazione-ombrelloni',
      },
      {
        emoji: '🧾',
        nome: 'Fattura elettronica (in arrivo)',
        testo:
          "Chiesta al banco e trasmessa al Sistema di Interscambio dal gestionale, legata all'incasso da cui nasce. Arriva con l'emissione elettronica.",
        to: '/fatturazione-elettronica-ristorante',
      },
      {
        emoji: '🔑',
        nome: 'Ruoli e permessi dello staff',
        testo:
          'Ognuno con il suo accesso e un profilo che dice che cosa può toccare: inviti per email, incassi visibili solo a chi servono, e una revoca che chiude anche le sessioni aperte.',
        to: '/gestione-personale-ristorante',
      },
    ],
  },
];

/**
 * The catalogue sections come first because they are spread at the head of `sections`; the two
 * written by hand follow. For "Menu digitale" the card gets the title as it stands and a
 * description ending in `[Scopri di più →](/menu-digitale)`, which `InlineText` receives together
 * with the title as its subject. A missing or empty `to` leaves the text alone. Paths are plain
 * strings that nothing here checks against the routes, so a renamed page must be updated in the
 * catalogue too. `relatedLast` is not set, so the related links stand before the closing call to
 * action.
 */
export default landingPage({
  path: '/funzioni',
  describes: ['src/marketing/notes', 'src/customer/account', 'src/customer/public-search'],
  hero: {
    eyebrow: 'Tutte le funzioni',
    title: 'Tutto quello che Orvetta fa, in una pagina',
    lead: "Chi cerca un menu con il QR ne trova uno, e di solito si ferma lì. Sotto c'è il resto: ordini che arrivano in cucina, un magazzino che si scarica quando confermi un ordine, il food cost dagli ingredienti veri, la cassa, il sito, la fedeltà e due moduli interi per hotel e stabilimenti balneari. Questa pagina li elenca tutti. Ciò che non è ancora attivo porta la scritta «in arrivo», invece di essere venduto come pronto.",
  },
  brief:
    'Orvetta raccoglie più di trenta funzioni in un solo pannello, divise in sei aree: menu e carta, sala e ordini, cucina con magazzino e food cost, clienti, sito con prenotazioni, moduli verticali. Quelle non ancora operative portano la scritta «in arrivo» e non si confondono con le altre.',
  sections: [
    ...AREE.map(({ id, label, voci }) => ({
      id: `funzioni-${id}`,
      title: label,
      titleLeft: true,
      cards: voci.map(({ emoji, nome, testo, to }) => ({
        emoji,
        title: nome,
        desc: to ? `${testo} [Scopri di più →](${to})` : testo,
      })),
    })),
    {
      id: 'funzioni-fuori',
      title: "Cosa non c'è, e perché lo scriviamo qui",
      sub: "Tre cose che trovi nei listini del settore e che Orvetta oggi **non** fa: la **consegna a domicilio** (in costruzione, con i dipendenti del locale), le **notifiche WhatsApp** e le **notifiche push native** sulle app Android. Di alcune il codice esiste già, ma preferiamo dirtelo prima che tu le provi. Quando si accenderanno, passeranno nell'elenco qui sopra.",
    },
    {
      id: 'funzioni-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Quante funzioni ha in tutto?',
          a: 'Più di trenta, in sei aree e in un solo pannello: menu, ordini, sala, cucina, magazzino, cassa, fedeltà e sito.',
        },
        {
          q: 'Devo attivarle tutte per cominciare?',
          a: 'No. Quasi tutti partono dal menu digitale con il QR, che si prepara in un pomeriggio, e accendono ordini, magazzino o prenotazioni quando servono davvero. Ogni funzione si accende e si spegne dal pannello senza toccare le altre.',
        },
        {
          q: 'Serve un apparecchio dedicato?',
          a: "Per quasi tutto no: comande, monitor di cucina e app del personale girano sui telefoni e sui tablet che hai già. Fa eccezione il totem, perché incassa, e l'incasso online arriva insieme allo scontrino elettronico. Fino ad allora il documento fiscale lo emette lo strumento che usi oggi.",
        },
        {
          q: 'Che cosa NON fa Orvetta?',
          a: 'Pagamento dal telefono, documento commerciale elettronico e fattura sono in arrivo, e con loro conto alla romana, totem e asporto online: quando aprono per il tuo locale, lo dice il pannello. Non consegna a domicilio: la funzione è in costruzione e si appoggerà ai dipendenti del locale, non a una nostra rete di rider. Non scrive sui social di sua iniziativa e non manda notifiche WhatsApp. Non è un programma di contabilità: registra spese e incassi e ti dà una stima, i conti restano del commercialista.',
        },
      ],
    },
  ],
  related:
    'Le pagine più richieste: [menu digitale](/menu-digitale), [magazzino](/magazzino-ristorante), [food cost](/food-cost-ristorante), [comande digitali](/comande-digitali), [gestionale hotel](/gestionale-hotel) e [la mappa completa del sito](/mappa-sito).',
  closing: {
    title: 'Guarda quanto ci sta dentro, dal tuo pannello',
    text: 'Accendi solo quello che ti serve, quando ti serve.',
  },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta',
        description:
          'La piattaforma per la ristorazione con menu digitale, ordini, comande digitali, magazzino con food cost, cassa, fedeltà, sito e moduli per hotel e stabilimenti balneari. Pagamento online, scontrino elettronico, asporto e totem sono in arrivo.',
        featureList: AREE.flatMap(({ voci }) => voci.map(({ nome }) => nome)),
      }),
      QUESTIONS,
    ],
  },
});
