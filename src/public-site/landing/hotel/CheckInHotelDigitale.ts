/*
 * Presents the hotel stay as one chain of state changes, from the arrivals board to check-in,
 * extras, check-out and cleaning. The module assembles a single object at import time and exports
 * what landingPage makes of it. HOTEL_REGISTRATION comes from the town verticals module and is
 * handed over as ctaTo, so the destination of the call to action is maintained there and not in
 * this copy. The structured data graph combines a software record built here with the imported
 * QUESTIONS value. Both hero images pass through the bundler and share one alternative text, which
 * therefore has to fit the two crops.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { HOTEL_REGISTRATION } from '../town/verticals';
import soggiorni from '../pictures/soggiorni.webp';
import soggiorniTelefono from '../pictures/soggiorni-telefono.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * The order of the steps carries meaning: check-in marks the room occupied and opens the bill with
 * the overnight stay and tourist tax, so extras have a bill to land on, and check-out then
 * produces the PDF and moves the room to cleaning. The tax depends on adults and nights and is
 * already in the balance, so the copy must never suggest collecting it again. The six featureList
 * entries follow the six benefit cards in the same order; edit them as pairs. The 60-second figure
 * also sits in the hero lead and the structured data description, so a new figure has to reach
 * each place.
 */
export default landingPage({
  path: '/check-in-hotel-digitale',
  describes: ['src/hotel/stays', 'src/hotel/charges'],
  hero: {
    eyebrow: 'Check-in Hotel Digitale',
    title: 'Check-in hotel digitale: arrivals board, conto camera e ricevuta PDF',
    lead: 'Basta fogli sparsi alla reception. Il check-in dura meno di 60 secondi, il conto camera si apre da solo, la board delle pulizie si aggiorna e al check-out esce la ricevuta PDF.',
    ctaLabel: 'Attiva il check-in digitale',
    pictures: {
      desk: soggiorni,
      phone: soggiorniTelefono,
      alt: 'Gli arrivi di oggi, gli ospiti in casa e le partenze',
    },
  },
  ctaTo: HOTEL_REGISTRATION,
  brief:
    "Il check-in non è un modulo, è un cambio di stato che arriva ovunque. Quando la reception registra l'arrivo, la camera passa da disponibile a occupata in tutto il pannello e si apre il conto dell'ospite, con il pernottamento e la tassa di soggiorno già dentro. Al check-out la stessa camera compare fra quelle da pulire. Serve una connessione: senza rete non funziona.",
  sections: [
    {
      id: 'checkin-how',
      title: 'Il flusso check-in/check-out da A a Z',
      steps: [
        {
          n: '1',
          title: 'Trova il soggiorno',
          desc: 'È nella board degli arrivi di oggi, con nome, camera e ora prevista.',
        },
        {
          n: '2',
          title: 'Conferma e fai il check-in',
          desc: 'La camera diventa occupata e il conto si apre, con il pernottamento e la tassa di soggiorno.',
        },
        {
          n: '3',
          title: 'Aggiungi gli extra',
          desc: "Minibar, servizi e pasti vanno sul conto camera. La tassa di soggiorno c'è già, con una riga sua.",
        },
        {
          n: '4',
          title: 'Check-out e ricevuta',
          desc: 'Il saldo comprende già tutto, tassa compresa. La ricevuta è un PDF, e la camera passa fra quelle da pulire.',
        },
      ],
    },
    {
      id: 'checkin-benefits',
      title: 'Vantaggi del check-in hotel digitale',
      cards: [
        {
          emoji: '⚡',
          title: 'Meno di 60 secondi',
          desc: 'Trovi il soggiorno e premi check-in. La camera passa da «disponibile» a «occupata» in tutto il pannello.',
        },
        {
          emoji: '📋',
          title: 'La storia del soggiorno',
          desc: 'Ospite, camera, date e addebiti restano insieme, e dopo la partenza il conto si rilegge.',
        },
        {
          emoji: '🧹',
          title: 'Le pulizie lo sanno da sole',
          desc: 'Al check-out la camera diventa «Da pulire» sulla board, e chi pulisce la vede subito sul suo dispositivo.',
        },
        {
          emoji: '🧾',
          title: 'Il conto camera è sempre aperto',
          desc: 'Una notte in più, il minibar, un servizio: si aggiunge quando succede, e il totale è sempre quello vero.',
        },
        {
          emoji: '📄',
          title: 'Ricevuta PDF in un clic',
          desc: 'Con struttura, ospite, camera, date e addebiti. La tassa di soggiorno ha una riga sua, senza IVA.',
        },
        {
          emoji: '📱',
          title: 'Su qualsiasi dispositivo',
          desc: 'Il tablet del banco, il telefono di chi accoglie o il computer: si entra dal browser, con il proprio accesso.',
        },
      ],
    },
    {
      id: 'checkin-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: "E se l'ospite arriva prima o dopo l'ora prevista?",
          a: 'Il check-in si fa quando arriva, a qualunque ora. Se non si presenta lo segni con un pulsante, e la camera torna libera.',
        },
        {
          q: 'La tassa di soggiorno si calcola al check-in?',
          a: 'Sì, dal numero di adulti e dalle notti. Ha una riga sua nel conto camera ed è già nel saldo: non si incassa una seconda volta.',
        },
        {
          q: 'Possono fare il check-in più persone insieme?',
          a: 'Sì: ognuno lavora dalla sua postazione su camere diverse, e tutti vedono gli aggiornamenti in tempo reale.',
        },
        {
          q: 'Funziona senza internet?',
          a: 'No, serve una connessione.',
        },
      ],
    },
  ],
  related:
    'Scopri anche il [gestionale hotel completo](/gestionale-hotel), [prenotazioni hotel online](/prenotazioni-hotel-online) e il [software B&B](/software-bb).',
  closing: { title: 'Inizia oggi con il check-in hotel digitale' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Check-in Hotel Digitale',
        description:
          'Check-in hotel digitale: arrivi in 60 secondi, conto camera in tempo reale, ricevuta PDF e housekeeping integrato.',
        featureList: [
          'Check-in rapido in meno di 60 secondi',
          'Storico completo del soggiorno',
          'Housekeeping aggiornato da solo',
          'Conto camera con addebiti in tempo reale',
          'Ricevuta PDF al check-out',
          'Multiutente e multidispositivo',
        ],
      }),
      QUESTIONS,
    ],
  },
});
