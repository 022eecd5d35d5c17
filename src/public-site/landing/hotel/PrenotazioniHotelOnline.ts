/*
 * Explains direct online booking at /prenotazioni-hotel-online, exporting the outcome of one
 * landingPage call. The text follows a request from the public page to the hotel panel: room types
 * are prepared, the guest picks dates, the room is held, and the hotel confirms. Benefits and
 * present limits come next, then questions about existing websites, cancellations and hourly use.
 * The pictures are the same two imports used by the general hotel and B&B pages, but the alt text
 * here points to a request awaiting confirmation, so replacing an image means rechecking the alt
 * text on all three.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { HOTEL_REGISTRATION } from '../town/verticals';
import soggiorni from '../pictures/soggiorni.webp';
import soggiorniTelefono from '../pictures/soggiorni-telefono.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Holding and confirming are two moments, and the copy depends on their order: the room is blocked
 * as soon as the request leaves, which is what supports the claim that a night isn't sold twice,
 * while the email goes out only when the hotel accepts. A cancellation makes the room bookable
 * again. Prices are set night by night, so a stay with two nights in a period at 80 and one in a
 * period at 100 totals 260. Online booking is by the night; hourly and day use go through
 * reception, a split stated in both the brief and the last answer.
 */
export default landingPage({
  path: '/prenotazioni-hotel-online',
  describes: ['src/reservations/hotel', 'src/hotel/room-types'],
  hero: {
    eyebrow: 'Prenotazioni Hotel Online',
    title: 'Un booking engine diretto, a zero commissioni',
    lead: 'Gli ospiti prenotano sulla pagina pubblica della struttura, che dal tuo sito si raggiunge con un pulsante. Nessun portale, nessun intermediario, la disponibilità in tempo reale e una conferma per email.',
    ctaLabel: 'Attiva il booking engine',
    pictures: {
      desk: soggiorni,
      phone: soggiorniTelefono,
      alt: 'Una richiesta dal sito in attesa di conferma, sopra gli arrivi di oggi',
    },
  },
  ctaTo: HOTEL_REGISTRATION,
  brief:
    'Una prenotazione diretta si fa sulla pagina della struttura invece che su un portale, senza commissione sul soggiorno. La camera scelta si blocca sul calendario appena parte la richiesta, quindi una notte non si vende due volte. Online si prenota a notti; il day use e le soste a ore li inserisce la reception.',
  sections: [
    {
      id: 'prenotazioni-hotel-how',
      title: 'Come funziona il sistema di prenotazione',
      steps: [
        {
          n: '1',
          title: 'Prepara le tipologie di camera',
          desc: 'Foto, descrizione, tariffa a notte e, se cambia con la stagione, i suoi periodi.',
        },
        {
          n: '2',
          title: 'Pubblica il booking engine',
          desc: "È una pagina pubblica con il calendario: l'ospite sceglie date e tipologia e manda la richiesta.",
        },
        {
          n: '3',
          title: 'Ricevi la prenotazione',
          desc: "Arriva nel pannello con i dati dell'ospite, e la camera è già bloccata. Quando confermi, parte l'email.",
        },
        {
          n: '4',
          title: 'Check-in e check-out',
          desc: 'Il check-in con un clic, gli extra durante il soggiorno, la ricevuta PDF alla partenza.',
        },
      ],
    },
    {
      id: 'prenotazioni-hotel-benefits',
      title: 'Perché un booking engine diretto',
      cards: [
        {
          emoji: '🌐',
          title: 'Dal sito del tuo hotel',
          desc: 'Prenotazioni dirette, con zero commissioni ai portali.',
        },
        {
          emoji: '📅',
          title: 'Disponibilità in tempo reale',
          desc: 'Una camera non si prenota due volte.',
        },
        {
          emoji: '📱',
          title: 'Conferma per email',
          desc: "L'ospite la riceve quando la struttura accetta.",
        },
        {
          emoji: '🌙',
          title: 'Il prezzo segue la stagione',
          desc: 'Ogni notte prende la tariffa del periodo in cui cade.',
        },
        {
          emoji: '📊',
          title: 'Tutto nel pannello',
          desc: 'Arrivi di oggi, ospiti in casa e prenotazioni da confermare, accanto allo stato di ogni camera.',
        },
      ],
    },
    {
      id: 'prenotazioni-hotel-limiti',
      title: 'Cosa il booking engine non fa oggi',
      cards: [
        {
          emoji: '💳',
          title: 'Non incassa in anticipo',
          desc: 'Caparra e pagamento alla prenotazione sono in arrivo. Fino ad allora si conferma e si paga in struttura.',
        },
        {
          emoji: '🧩',
          title: 'Non si incorpora nel tuo sito',
          desc: "Il calendario resta sulla pagina pubblica dell'hotel, raggiunta con un link o con un pulsante.",
        },
        {
          emoji: '🔌',
          title: 'Non si sincronizza con i portali',
          desc: 'Le loro prenotazioni si inseriscono a mano: il collegamento con un channel manager non è attivo.',
        },
      ],
    },
    {
      id: 'prenotazioni-hotel-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Posso usarlo con il sito che ho già?',
          a: "Sì: un pulsante «Prenota» sul tuo sito porta alla pagina pubblica dell'hotel.",
        },
        {
          q: "Che cosa succede se l'ospite cancella?",
          a: 'Il soggiorno viene segnato come cancellato e la camera torna prenotabile.',
        },
        {
          q: 'Posso vendere il day use a ore?',
          a: 'Sì, dalla reception: crei il soggiorno a ore o a giornata, con i suoi orari. Dalla pagina pubblica si prenota a notti.',
        },
      ],
    },
  ],
  related:
    "Fa parte del [gestionale hotel](/gestionale-hotel) e continua con il [check-in hotel digitale](/check-in-hotel-digitale). Per chi ha poche camere c'è il [software B&B](/software-bb).",
  closing: { title: 'Attiva le prenotazioni online del tuo hotel' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Prenotazioni Hotel Online',
        description:
          "Booking engine per hotel con disponibilità in tempo reale e conferma per email all'ospite.",
        featureList: [
          'Booking engine per prenotazioni dirette',
          'Disponibilità camere in tempo reale',
          "Conferma per email all'ospite",
          'Tariffe a notte per periodo',
          'Arrivi e prenotazioni nel pannello',
        ],
      }),
      QUESTIONS,
    ],
  },
});
