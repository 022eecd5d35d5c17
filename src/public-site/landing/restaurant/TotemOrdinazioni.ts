/*
 * Builds the landing page for the ordering kiosk, which the texts present as a web page on a
 * tablet or behind a QR code. One literal record goes to `landingPage` at module load, with
 * sections for what is included, how to start, what it does not do, and questions. The structured
 * data graph joins the result of `softwareApplication`, which has its own name, description and
 * feature list, with `QUESTIONS`. The wording there is separate from the visible text, so a change
 * to one does not reach the other.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Card payment is described as still to come, and an order enters the queue only once it is paid,
 * so the kiosk depends on that payment. This is repeated in the hero lead, the brief, two of the
 * answers, and the description and feature list of the structured data. The future tense in
 * `related` and in the lead follows from it too. When the status changes, all these places have to
 * change together, or the page contradicts itself. The language belongs to the address in the QR
 * code, hence two languages need two codes. `closing` has a title and no text here.
 */
export default landingPage({
  path: '/totem-ordinazioni',
  describes: ['src/ordering/kiosk', 'src/service/kiosk'],
  hero: {
    eyebrow: 'Totem',
    title: 'Il totem di ordinazione che è un tablet, non un mobile',
    lead: "Il prezzo d'ingresso del self-service tiene fuori i locali indipendenti. Qui il totem è una pagina: si apre nel browser di un tablet, o con un QR dal telefono del cliente, che comporrà l'ordine, pagherà con carta e ritirerà quando il suo numero compare sul monitor. ⚠️ Il totem incassa, e il pagamento con carta è in arrivo: si accende quando apre per il tuo locale.",
    ctaLabel: 'Prova il totem',
  },
  brief:
    "Un totem può essere una pagina web su un tablet, o raggiunta con un QR, senza colonna e senza lettore di carte. Il suo menu non è quello della sala. La lingua sta nell'indirizzo del QR: due lingue, due codici. Tutto ciò che un cliente ha scelto si cancella prima del successivo, allergeni compresi. Un ordine entra in coda solo a pagamento riuscito, e il pagamento con carta è in arrivo.",
  sections: [
    {
      id: 'totem-cosa',
      title: 'Cosa ci trovi dentro',
      cards: [
        {
          emoji: '💸',
          title: 'Costa quanto un tablet',
          desc: 'Nessun mobile da ordinare e nessun installatore: basta uno schermo con un browser.',
        },
        {
          emoji: '📱',
          title: 'Oppure nessun tablet',
          desc: 'Lo stesso indirizzo sta dietro un QR, e il cliente usa il suo telefono.',
        },
        {
          emoji: '🎫',
          title: "Il numero, come all'asporto",
          desc: 'Arriva a pagamento riuscito, compare grande sul monitor pubblico e si segue anche dal telefono.',
        },
        {
          emoji: '🍽️',
          title: 'Un menu diverso da quello di sala',
          desc: 'Segni i piatti, o interi menu, che si possono ordinare al totem.',
        },
        {
          emoji: '🌍',
          title: 'La lingua giusta, senza sceglierla',
          desc: "È scritta nell'indirizzo del QR: chi lo inquadra legge già nella sua.",
        },
        {
          emoji: '🧼',
          title: "Pulito fra un cliente e l'altro",
          desc: 'Carrello, email e allergeni si azzerano quando comincia il cliente dopo, o se nessuno tocca più il tablet. La scelta degli allergeni non viene mai salvata.',
        },
      ],
    },
    {
      id: 'totem-passi',
      title: 'Come si apre il chiosco',
      sub: 'Tre passi, e nessuno prevede un cacciavite.',
      steps: [
        {
          n: '01',
          title: 'Scegli che cosa va al totem',
          desc: 'Piatti o interi menu, segnati come disponibili al totem.',
        },
        {
          n: '02',
          title: 'Accendilo e stampa il QR',
          desc: 'Se vuoi, apri anche la pagina del monitor con i numeri. Il QR si può rigenerare in ogni momento.',
        },
        {
          n: '03',
          title: 'Consegna per numero',
          desc: 'Gli ordini pagati hanno una schermata loro, e ogni consegna porta il monitor al numero dopo.',
        },
      ],
    },
    {
      id: 'totem-limiti',
      title: 'Cosa il totem non fa',
      cards: [
        {
          emoji: '💶',
          title: 'Non prende contanti',
          desc: 'Si paga con carta, oppure si ordina al banco.',
        },
        {
          emoji: '🖨️',
          title: 'Non stampa niente',
          desc: 'Il numero sta sullo schermo del cliente e sul monitor della coda.',
        },
        {
          emoji: '🔒',
          title: 'Non blocca il tablet da solo',
          desc: 'Lo schermo intero e il blocco delle altre app si impostano sul dispositivo.',
        },
      ],
    },
    {
      id: 'totem-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Quale totem devo comprare?',
          a: 'Nessuno: va bene qualsiasi schermo con un browser, anche un tablet che hai già.',
        },
        {
          q: 'Come paga il cliente?',
          a: "Con carta, su una pagina del circuito di pagamento: mai in contanti e mai dopo, alla cassa. L'ordine entra in coda solo quando è pagato. ⚠️ È per questo che il totem aspetta il pagamento online.",
        },
        {
          q: 'Esce uno scontrino?',
          a: "Non c'è una stampante. Il documento commerciale seguirà il pagamento in forma elettronica, e la fattura si chiederà prima di pagare: entrambi arrivano con il pagamento online.",
        },
        {
          q: 'Serve un monitor per la coda?',
          a: 'È utile, non obbligatorio. È una pagina pubblica pensata per uno schermo appeso: mostra molto grande il numero che si sta servendo, con accanto il QR per ordinare.',
        },
      ],
    },
  ],
  related:
    'Gli ordini pagati arriveranno sul [monitor di cucina](/monitor-cucina-kds) e muoveranno il [magazzino](/magazzino-ristorante). Chi è seduto usa gli [ordini dal tavolo](/ordini-dal-tavolo). Il resto è in [tutte le funzioni](/funzioni).',
  closing: { title: 'Apri il self-service senza comprare un chiosco' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Totem di ordinazione',
        description:
          'Totem per ristoranti e bar nel browser di un tablet o dal telefono del cliente con un QR, con numero di coda e monitor pubblico. Richiede il pagamento con carta, che è in arrivo.',
        featureList: [
          'Totem su tablet o dal telefono del cliente',
          'Menu dedicato al totem',
          'Pagamento con carta (in arrivo)',
          'Numero di coda e monitor pubblico',
          'Menu tradotto per lingua',
          "Scelte azzerate fra un cliente e l'altro",
        ],
      }),
      QUESTIONS,
    ],
  },
});
