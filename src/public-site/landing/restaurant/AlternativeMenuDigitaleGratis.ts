/*
 * Builds the Italian page that compares a free menu behind a QR code with a menu kept as
 * structured data. The argument runs through the sections in order: where a plain document stops
 * being enough, a table that sets both approaches side by side, the cases where the free one is
 * the right choice, and the common questions. One record carries all of it to landingPage, which
 * gives the default export. The structured data describes just the page's place in the site
 * through breadcrumbs, so the questions are shown to readers but not copied there.
 */
import { landingPage } from '../LandingPage';
import { breadcrumbs } from '../../seo/structuredData';

/**
 * Shared by the record and the breadcrumbs, so that the address used to look up the metadata and
 * the one in the structured data can't drift apart. A new value also needs a matching entry in
 * ROUTE_META, and the page on direct orders links here with the address written out in its related
 * text.
 */
const PATH = '/alternative/menu-digitale-gratis';

/**
 * Each table row has three cells, in the order of columns: the topic, the document approach, then
 * this software. The first column heading is empty because that column holds the row labels, and a
 * row with a missing cell would shift its texts under the wrong heading. Payment and receipt are
 * marked as still to come twice in one row, in the label and in the last cell, so both change when
 * they open. A section with a single paragraph still passes a list, since prose is an array. The
 * breadcrumb label is a shorter text of its own and doesn't follow the hero title.
 */
export default landingPage({
  path: PATH,
  describes: ['src/menu', 'src/ordering/table'],
  hero: {
    eyebrow: 'Confronto',
    title: 'Menu digitale gratis: quando basta davvero e quando smette di bastare',
    lead: "Un generatore di QR gratuito risolve bene un problema preciso: far leggere il menu sul telefono. Il confronto onesto è fra mostrare e gestire, e il confine è il momento in cui l'ospite vuole ordinare.",
    ctaLabel: 'Prova il menu che si gestisce',
  },
  brief:
    'Un menu digitale gratuito basta finché il menu va solo mostrato. Smette di bastare quando vuoi ordini dal tavolo, un pagamento con la sua ricevuta, un prezzo cambiato senza rifare il file, o un indirizzo tuo che i motori di ricerca trovino. La differenza è fra un documento, che si rifà intero a ogni modifica, e dei dati, che si aggiornano piatto per piatto.',
  sections: [
    {
      id: 'dove-si-ferma',
      title: 'Dove si ferma un menu-solo',
      sub: 'Non è un difetto: è il perimetro dello strumento. Il problema nasce quando il locale cresce lì dentro senza accorgersene.',
      prose: [
        'In uno strumento così il menu è un _documento_, e un documento non si cambia a pezzi. Per ritoccare un prezzo bisogna esportarlo e caricarlo di nuovo: in pratica nessuno lo tiene aggiornato.',
        "La seconda soglia è l'ordine. Servono un tavolo riconosciuto, un carrello, una comanda che arriva in cucina, un conto che si chiude e, appena ci sono di mezzo i soldi, un documento fiscale. Niente di tutto questo si può aggiungere a un'immagine.",
        "La terza è l'indirizzo. Se il menu sta su una pagina del fornitore, visite e posizione nei motori di ricerca le raccoglie lui, non il locale.",
      ],
    },
    {
      id: 'tabella',
      title: 'Il confronto, riga per riga',
      sub: 'A sinistra il menu come documento, a destra il menu come dati.',
      table: {
        caption: "Il menu come documento (un QR code verso un'immagine o un PDF) a confronto con Orvetta",
        columns: ['', 'Menu-solo (QR + immagine o PDF)', 'Orvetta'],
        rows: [
          [
            'Aggiornare un prezzo',
            'Si rifà il file e si ricarica: il documento è intero',
            'Si cambia il singolo piatto, e il QR stampato resta quello',
          ],
          [
            'Allergeni',
            "Testo dentro l'immagine: si legge, non si filtra",
            "Un campo per piatto, con il filtro che nasconde ciò che l'ospite non può mangiare",
          ],
          [
            'Ordini dal tavolo',
            'Fuori dal perimetro: mostrare non è ricevere',
            "L'ordine dal QR del tavolo, la comanda in cucina, il totale del tavolo",
          ],
          [
            'Incasso e scontrino (in arrivo)',
            'Fuori dal perimetro',
            'Pagamento con carta al tavolo e documento commerciale elettronico, tutti e due in arrivo',
          ],
          [
            'Indirizzo pubblico',
            'Spesso una pagina ospitata dal fornitore',
            'Un sito che i motori di ricerca leggono, con il tuo dominio se lo vuoi',
          ],
          [
            'Lingue',
            'Un file per lingua, da rifare a ogni modifica',
            'La traduzione sta sul piatto, non su un documento',
          ],
        ],
      },
    },
    {
      id: 'quando-basta',
      title: 'Quando un menu gratuito è la scelta giusta',
      sub: 'Lo diciamo chiaramente: in questi casi non serve altro.',
      prose: [
        "Pochi coperti, un menu che cambia due volte l'anno, un servizio al tavolo fatto da chi conosce gli ospiti per nome e nessuna voglia di far ordinare dal telefono. Oppure un bar con quattro voci su una lavagna, una struttura che mostra solo la colazione, un locale che vuole provare i QR code prima di decidere.",
      ],
    },
    {
      id: 'faq',
      title: 'Domande frequenti',
      sub: 'Quelle che fa più spesso chi sta pensando di cambiare.',
      questions: [
        {
          q: 'Un menu digitale gratuito è in regola?',
          a: 'Per mostrare il menu sì: nessuna norma impone un formato. Gli allergeni vanno indicati con chiarezza, per ogni piatto.',
        },
        {
          q: "Che differenza c'è fra un QR che apre un PDF e un menu digitale?",
          a: 'Il QR è solo un indirizzo. Una pagina di menu si aggiorna piatto per piatto, si legge bene sul telefono e può ricevere un ordine.',
        },
        {
          q: 'Se cambio strumento perdo il menu?',
          a: "Un'immagine o un PDF vanno riscritti. Piatti, categorie, prezzi e allergeni strutturati si possono esportare.",
        },
        {
          q: 'Quanto ci vuole per cominciare?',
          a: "La parte lunga è caricare il menu: fotografi la carta, o usi un PDF di più pagine, e l'AI ne ricava piatti, prezzi e allergeni da correggere. Restano tema, orari e QR code.",
        },
      ],
    },
  ],
  related:
    'Vedi anche: [menu digitale con QR code](/menu-digitale) · [ordini diretti e integrazioni](/alternative/ordini-senza-commissione) · [domande frequenti](/faq)',
  closing: {
    title: 'Passa dal mostrare al gestire',
    text: 'Fotografi il menu, generi il QR code e sei online.',
  },
  structuredData: { graph: [breadcrumbs(PATH, 'Menu digitale gratis: quando basta')] },
});
