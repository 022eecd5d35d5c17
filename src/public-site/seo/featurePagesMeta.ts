/*
 * Holds the search and social texts of the landing pages for single functions of the product,
 * together with the page that sums them all up. Each `page` call runs once, when the module loads,
 * and turns a path and its texts into a pair of path and finished entry. `ROUTE_META` spreads
 * these pairs into its table right after the menu pages, and `getPageMeta` then finds an entry by
 * its path. Nothing is computed from the features themselves, so the wording has to be kept in
 * step with the product by hand.
 */
import { page } from './routeMetaEntry';

/**
 * The arguments are path, title, description and social texts, in that order; the first three are
 * all strings, so the compiler doesn't notice if two are swapped. Each row gives both social
 * texts, so none falls back to its title or description, and none sets `canonicalPath`, so each
 * page is its own canonical page. Some facts are repeated across rows: when takeaway or the totem
 * goes live, "in arrivo" has to go from their own rows and also from the description of
 * '/funzioni'. The 133 languages of '/menu-multilingua' also appear under '/menu-digitale' in
 * `MENU_PAGES`.
 */
export const FEATURE_PAGES = [
  page(
    '/funzioni',
    'Tutte le funzioni per il tuo locale | Orvetta',
    'Menu digitale, ordini dal tavolo, comande, monitor di cucina, magazzino con food cost, cassa, fedeltà, sito web, hotel e lido. Asporto e totem sono in arrivo.',
    {
      ogTitle: 'Tutte le funzioni di Orvetta',
      ogDescription:
        'La mappa completa del prodotto: oltre trenta funzioni in sei aree, con indicate quelle non ancora attive.',
    },
  ),
  page(
    '/magazzino-ristorante',
    'Software magazzino ristorante: giacenze, sprechi e riordino | Orvetta',
    'Giacenze aggiornate, scorte minime, fornitori, riordino, sprechi e codici a barre letti dal telefono.',
    {
      ogTitle: 'Software magazzino per ristoranti — Orvetta',
      ogDescription:
        'Giacenze, aree e scaffali, fornitori, riordino e sprechi: il magazzino si scarica da solo quando confermi una comanda.',
    },
  ),
  page(
    '/programma-fedelta-ristorante',
    'Programma fedeltà per ristoranti: punti e premi | Orvetta',
    'Una carta fedeltà digitale con punti e premi decisi da te. Il saldo è sul telefono del cliente, i dati restano al locale.',
    {
      ogTitle: 'Programma fedeltà per ristoranti — Orvetta',
      ogDescription: 'La raccolta punti del tuo locale, senza tessere di carta.',
    },
  ),
  page(
    '/menu-multilingua',
    'Menu multilingua con traduzione AI | Orvetta',
    'Traduci piatti, descrizioni e allergeni fino a 133 lingue: ogni ospite legge il menu nella sua.',
    {
      ogTitle: 'Menu multilingua per ristoranti — Orvetta',
      ogDescription: 'Un solo menu da aggiornare, in tutte le lingue dei tuoi ospiti.',
    },
  ),
  page(
    '/conto-alla-romana',
    'Conto alla romana e conto diviso al tavolo | Orvetta',
    'Dividi il conto in parti uguali: le quote sono già calcolate e la cassa vede quante ne mancano. È in arrivo, insieme al pagamento online.',
    {
      ogTitle: 'Conto alla romana digitale — Orvetta',
      ogDescription:
        'Niente calcolatrice al tavolo: quote calcolate e resti assegnati. In arrivo, insieme al pagamento online.',
    },
  ),
  page(
    '/gestione-personale-ristorante',
    'Gestione del personale del ristorante: ruoli e permessi | Orvetta',
    'Un account per ogni collaboratore, con permessi per pagina e per strumento.',
    {
      ogTitle: 'Gestione del personale — Orvetta',
      ogDescription: 'Camerieri, cuochi e cassieri vedono solo ciò che serve al loro lavoro.',
    },
  ),
  page(
    '/app-per-il-personale',
    'App per il personale del ristorante | Orvetta',
    'Comande, cucina e cassa sul telefono di chi lavora, con schermate pensate per il servizio.',
    {
      ogTitle: 'App per il personale del ristorante — Orvetta',
      ogDescription: 'La sala in tasca, con gli strumenti del proprio ruolo.',
    },
  ),
  page(
    '/statistiche-ristorante',
    'Statistiche ristorante e menu engineering | Orvetta',
    'Incassi, scontrino medio, ore di punta e piatti che rendono di più, dai tuoi ordini reali.',
    {
      ogTitle: 'Statistiche per ristoranti — Orvetta',
      ogDescription: 'Scopri che cosa vende e che cosa rende, senza fogli di calcolo.',
    },
  ),
  page(
    '/recensioni-google-ristorante',
    'Recensioni Google per ristoranti, chieste sul posto | Orvetta',
    'Invita i clienti a recensirti su Google dal tavolo, quando hanno ancora il telefono in mano.',
    {
      ogTitle: 'Più recensioni Google per il tuo ristorante — Orvetta',
      ogDescription: "L'invito a recensire compare da solo a chi ordina dal tavolo.",
    },
  ),
  page(
    '/crm-ristorante',
    'CRM per ristoranti: rubrica, segmenti e invii | Orvetta',
    'La rubrica dei tuoi clienti, con segmenti, modelli ed email per farli tornare.',
    {
      ogTitle: 'CRM per ristoranti — Orvetta',
      ogDescription:
        'Parla ai clienti che hai già: segmenti costruiti sui fatti, modelli riutilizzabili e disiscrizioni sempre rispettate.',
    },
  ),
  page(
    '/gestione-sale-e-tavoli',
    'Gestione di sale e tavoli del ristorante | Orvetta',
    'Organizza i tavoli per sala e segui in tempo reale chi ha ordinato, chi aspetta e che cosa è pronto.',
    {
      ogTitle: 'Gestione sale e tavoli — Orvetta',
      ogDescription: "Lo stato di ogni tavolo in un colpo d'occhio.",
    },
  ),
  page(
    '/menu-da-stampare',
    "Menu da stampare: grafica per il locale con l'AI | Orvetta",
    'Crea menu, tovagliette ed espositori con logo e QR code, pronti per la tipografia.',
    {
      ogTitle: 'Menu da stampare — Orvetta',
      ogDescription: 'Descrivi lo stile e scarica il file per la stampa.',
    },
  ),
  page(
    '/spese-e-documenti',
    'Gestione spese e archivio documenti del ristorante | Orvetta',
    'Registra le spese e conserva i documenti dei fornitori in un solo archivio.',
    {
      ogTitle: 'Spese e documenti del locale — Orvetta',
      ogDescription: 'Quanto spendi e per che cosa, con i documenti a portata di mano.',
    },
  ),
  page(
    '/eventi-ristorante',
    'Eventi e serate del ristorante: pagina e calendario | Orvetta',
    'Pubblica serate, degustazioni e rassegne con una pagina dedicata, nel calendario pubblico.',
    {
      ogTitle: 'Eventi del locale — Orvetta',
      ogDescription:
        'Una pagina che resta, invece di un post che scorre via: la trova anche chi cerca sul web e non sui social.',
    },
  ),
  page(
    '/fatturazione-elettronica-ristorante',
    'Fatturazione elettronica per ristoranti | Orvetta',
    "Come funziona la fattura elettronica al ristorante e quali dati chiedere al cliente. L'emissione dal pannello è in arrivo.",
    {
      ogTitle: 'Fattura elettronica al ristorante — Orvetta',
      ogDescription: 'I dati per la fattura, senza dettarli alla cassa.',
    },
  ),
  page(
    '/housekeeping-hotel',
    'Housekeeping hotel: pulizie delle camere su una board | Orvetta',
    'Segui le camere da pulire, in pulizia, pulite e ispezionate su una board condivisa con la reception.',
    {
      ogTitle: 'Housekeeping per hotel — Orvetta',
      ogDescription: 'Reception e piani vedono lo stesso stato di ogni camera.',
    },
  ),
  page(
    '/tassa-di-soggiorno',
    'Tassa di soggiorno: calcolo, tetti ed esenzioni | Orvetta',
    'Imposti una volta tariffa del comune, tetto di notti consecutive ed esenzioni: hai il conteggio per notte e il file del mese, pronto da dichiarare.',
    {
      ogTitle: 'Tassa di soggiorno per hotel e B&B — Orvetta',
      ogDescription:
        "L'imposta resta una voce separata dal prezzo della camera: la incassi per conto del comune, non è un ricavo.",
    },
  ),
  page(
    '/conto-camera',
    'Conto camera per hotel: addebiti e saldo | Orvetta',
    'Ristorante, bar e spiaggia addebitano in camera sul momento: alla partenza il conto è pronto, con saldo e voci separate.',
    {
      ogTitle: 'Conto camera — Orvetta',
      ogDescription:
        "Nessuno telefona alla reception per sapere chi c'è in camera: chi serve addebita dal proprio schermo.",
    },
  ),
  page(
    '/menu-ombrellone',
    "Menu all'ombrellone: ordini in spiaggia con QR code | Orvetta",
    'Un QR code su ogni ombrellone: il cliente ordina dal lettino e il bar sa dove portare.',
    {
      ogTitle: "Menu all'ombrellone — Orvetta",
      ogDescription: 'Gli ordini della spiaggia arrivano al bar, senza code al bancone.',
    },
  ),
  page(
    '/prenotazione-ombrelloni',
    'Prenotazione ombrelloni online | Orvetta',
    'I clienti prenotano ombrellone e lettini dal sito del tuo stabilimento.',
    {
      ogTitle: 'Prenotazione ombrelloni online — Orvetta',
      ogDescription: 'Disponibilità e prenotazioni della spiaggia in un solo posto.',
    },
  ),
  page(
    '/food-cost-ristorante',
    'Calcolo food cost ristorante dalla distinta base | Orvetta',
    'Calcola costo e margine di ogni piatto dalle quantità della ricetta e dai prezzi del magazzino.',
    {
      ogTitle: 'Food cost per ristoranti, calcolato dagli ingredienti veri',
      ogDescription: 'Quanto ti costa davvero ogni piatto, ingrediente per ingrediente.',
    },
  ),
  page(
    '/comande-digitali',
    'Comande digitali dal telefono del cameriere | Orvetta',
    'Comande digitali senza palmari da comprare: il cameriere ordina dal suo telefono e la cucina riceve in tempo reale.',
    {
      ogTitle: 'Comande digitali per ristoranti — Orvetta',
      ogDescription:
        'Il blocchetto diventa il telefono che il cameriere ha già: nessun palmare, nessun hardware dedicato.',
    },
  ),
  page(
    '/monitor-cucina-kds',
    'Monitor di cucina (KDS) per ristoranti | Orvetta',
    'Le comande arrivano sullo schermo della cucina in tempo reale, con tempi di attesa e stati.',
    {
      ogTitle: 'Monitor di cucina KDS — Orvetta',
      ogDescription: 'Meno foglietti e meno urla tra sala e cucina.',
    },
  ),
  page(
    '/asporto-online',
    'Asporto online per ristoranti, in arrivo | Orvetta',
    "L'asporto online è in arrivo: ordini dal sito del locale, fasce di ritiro dagli orari di apertura, nessuna commissione sul valore dell'ordine.",
    {
      ogTitle: 'Asporto online: in arrivo — Orvetta',
      ogDescription:
        "Ordini dal tuo sito e fasce di ritiro dai tuoi orari, senza trattenute sull'ordine. In arrivo.",
    },
  ),
  page(
    '/totem-ordinazioni',
    'Totem ordinazioni self service per ristoranti | Orvetta',
    "Un tablet diventa il totem da cui i clienti ordinano da soli. È in arrivo, insieme all'incasso online.",
    {
      ogTitle: 'Totem di ordinazione self service — Orvetta',
      ogDescription: 'Ordini in autonomia, dallo stesso menu del locale. In arrivo.',
    },
  ),
  page(
    '/gestionale-stabilimento-balneare',
    'Gestionale per stabilimenti balneari | Orvetta',
    'Mappa degli ombrelloni, prenotazioni, ordini in spiaggia e conto in un solo gestionale.',
    {
      ogTitle: 'Gestionale per stabilimenti balneari — Orvetta',
      ogDescription: 'Spiaggia, bar e ristorante dallo stesso pannello.',
    },
  ),
  page(
    '/gestionale-all-you-can-eat',
    'Gestionale all you can eat per ristoranti giapponesi | Orvetta',
    'Giri di ordinazione, limiti per persona, coda di cucina sotto controllo e analisi di ciò che si ordina.',
    {
      ogTitle: 'Gestionale all you can eat — Orvetta',
      ogDescription:
        'I giri li governa il software: limiti per persona, coda di cucina e che cosa esce davvero.',
    },
  ),
];
