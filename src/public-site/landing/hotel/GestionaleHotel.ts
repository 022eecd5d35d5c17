/*
 * Builds the Italian landing page served under /gestionale-hotel by making a single landingPage
 * call when the module loads, and exports the result. The page is pure data: hero copy, a brief,
 * four sections, links, a closing and structured data. A visitor is led from features to the
 * four-step workflow, then to what the product doesn't do, then to the questions. The call to
 * action takes its target from HOTEL_REGISTRATION, so the registration route isn't written out
 * here, and the pictures come in as bundled webp imports rather than as path strings.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { HOTEL_REGISTRATION } from '../town/verticals';
import soggiorni from '../pictures/soggiorni.webp';
import soggiorniTelefono from '../pictures/soggiorni-telefono.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Several promises are worded more than once, so a product change means editing them together: the
 * tourist tax appears in the lead, brief, a card, a question and featureList. The copy defines it
 * per person and per night, so an amount of 2 for two guests over three nights comes to 12 before
 * exemptions. The hotel-limiti cards bound the earlier claims: direct booking is offered, yet
 * deposits, portal sync and fiscal documents are not, and a card must go once its feature ships.
 * Section ids are distinct within the page. QUESTIONS enters the graph as an imported value, so no
 * question text is duplicated there.
 */
export default landingPage({
  path: '/gestionale-hotel',
  describes: ['src/hotel', 'src/reservations/hotel'],
  hero: {
    eyebrow: 'Gestionale Hotel',
    title: 'Gestionale hotel tutto-in-uno per hotel e B&B italiani',
    lead: 'Camere, check-in digitale, housekeeping, conto camera, booking engine e tassa di soggiorno in un solo sistema. Si apre nel browser, senza installare nulla, ed è pensato per boutique hotel e B&B da 5 a 80 camere.',
    ctaLabel: 'Prova il gestionale hotel',
    pictures: {
      desk: soggiorni,
      phone: soggiorniTelefono,
      alt: 'Gli arrivi di oggi, gli ospiti in casa e le partenze',
    },
  },
  ctaTo: HOTEL_REGISTRATION,
  brief:
    "Un gestionale per hotel e B&B raccoglie le prenotazioni, lo stato delle camere e il conto dell'ospite, insieme ai lavori che li accompagnano: check-in e check-out, pulizie, addebiti extra e tassa di soggiorno. Qui si fa dal browser, senza installazione. Il booking engine sta sul sito della struttura, quindi nessuna commissione a prenotazione, e le tariffe possono cambiare con il periodo dell'anno.",
  sections: [
    {
      id: 'hotel-features',
      title: 'Tutto quello che serve per gestire il tuo hotel',
      cards: [
        {
          emoji: '🏨',
          title: 'Le camere in uno sguardo',
          desc: 'Libere, occupate o in pulizia, su una griglia a colori che il personale aggiorna dal telefono in tempo reale.',
        },
        {
          emoji: '📋',
          title: 'Check-in e check-out in un clic',
          desc: 'Ospite, camera, durata e addebiti stanno nello stesso posto.',
        },
        {
          emoji: '🧹',
          title: 'Housekeeping digitale',
          desc: 'Una board con quattro stati: da pulire, in pulizia, pulita, ispezionata. Chi pulisce la aggiorna dal suo schermo, e tutti la vedono subito.',
        },
        {
          emoji: '🧾',
          title: 'Conto camera e ricevuta PDF',
          desc: 'Minibar e servizi extra si aggiungono a mano al conto. Al check-out la ricevuta esce con un clic.',
        },
        {
          emoji: '📅',
          title: 'Booking engine per prenotazioni dirette',
          desc: 'Dal sito della struttura, senza passare da una OTA e con la disponibilità in tempo reale.',
        },
        {
          emoji: '🏛️',
          title: 'Tassa di soggiorno automatica',
          desc: "Configuri l'importo per persona e per notte. Il conto si fa da solo, e ogni mese c'è il report per il comune.",
        },
      ],
    },
    {
      id: 'hotel-how',
      title: 'Come funziona il gestionale hotel',
      sub: 'Dalla prenotazione al check-out, tutto in un unico flusso digitale',
      cards: [
        {
          emoji: '1️⃣',
          title: 'Configura le camere',
          desc: 'Prima le tipologie (standard, superior, suite), con le loro tariffe e i periodi. Poi le singole camere, con numero e piano.',
        },
        {
          emoji: '2️⃣',
          title: 'Ricevi le prenotazioni',
          desc: 'Dal booking engine pubblico o inserite a mano dal pannello. Ogni soggiorno ha il suo ospite, la sua camera e le sue date.',
        },
        {
          emoji: '3️⃣',
          title: 'Segui il soggiorno',
          desc: 'Il check-in con un clic, gli extra sul conto camera, le pulizie in tempo reale.',
        },
        {
          emoji: '4️⃣',
          title: 'Check-out e ricevuta',
          desc: 'Il totale del conto camera è già fatto, e la ricevuta PDF porta tutti i dettagli.',
        },
      ],
    },
    {
      id: 'hotel-limiti',
      title: 'Cosa il gestionale hotel non fa oggi',
      cards: [
        {
          emoji: '🔌',
          title: 'Nessun collegamento con un channel manager',
          desc: 'Le prenotazioni che arrivano dai portali si inseriscono a mano nel calendario. La sincronizzazione automatica con le OTA non è attiva.',
        },
        {
          emoji: '📤',
          title: 'Non invia le schedine',
          desc: 'Alloggiati Web e le statistiche ISTAT restano sui loro portali.',
        },
        {
          emoji: '💳',
          title: 'Non incassa online e non emette documenti fiscali',
          desc: 'Caparra alla prenotazione e documento fiscale elettronico sono in arrivo. La prenotazione si conferma e si salda in struttura, e al check-out esce la ricevuta PDF del soggiorno.',
        },
      ],
    },
    {
      id: 'hotel-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Il modulo hotel funziona insieme a quello del ristorante?',
          a: 'Sì: sono moduli separati sullo stesso account. Possono essere attivi tutti e due, ognuno con il suo pannello.',
        },
        {
          q: 'Gestisce tariffe a ore e day use?',
          a: 'Sì, alla reception: il soggiorno si crea a giornata o a ore, con i suoi orari. Online si prenota a notti.',
        },
        {
          q: 'Come funziona la tassa di soggiorno?',
          a: "Imposti l'importo per persona e per notte. Il conto si fa per ogni soggiorno, e ogni mese scarichi il CSV da consegnare al comune.",
        },
      ],
    },
  ],
  related:
    "Per il booking engine c'è [prenotazioni hotel online](/prenotazioni-hotel-online), per chi ha poche camere il [software per B&B](/software-bb). Le singole aree: [check-in hotel digitale](/check-in-hotel-digitale), [housekeeping](/housekeeping-hotel), [conto camera](/conto-camera) e [tassa di soggiorno](/tassa-di-soggiorno).",
  closing: { title: 'Inizia oggi con il gestionale hotel' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Gestionale Hotel',
        description:
          'Gestionale hotel italiano con camere, check-in e check-out, housekeeping kanban, conto camera, booking engine e tassa di soggiorno.',
        featureList: [
          'Gestione camere in tempo reale',
          'Check-in e check-out digitale',
          'Housekeeping su board kanban',
          'Conto camera con addebiti',
          'Booking engine per prenotazioni dirette',
          'Tassa di soggiorno automatica',
        ],
      }),
      QUESTIONS,
    ],
  },
});
