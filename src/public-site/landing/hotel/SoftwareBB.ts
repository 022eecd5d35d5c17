/*
 * Addresses owners of small lodgings at /software-bb and exports the page landingPage returns for
 * this data. It covers the same product areas as the general hotel page, with an identical
 * describes list and the same pictures and alt text, but speaks to someone who welcomes guests and
 * cleans alone, often from a phone. Only two sections are given, features and questions, so there
 * is no block of limits here. The related text links to the general hotel and online booking
 * pages, and its targets must match the path values those pages declare.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { HOTEL_REGISTRATION } from '../town/verticals';
import soggiorni from '../pictures/soggiorni.webp';
import soggiorniTelefono from '../pictures/soggiorni-telefono.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Hotel and restaurant are described as separate modules on one account in both the brief and the
 * last answer, and the general hotel page says the same, so a packaging change reaches all of
 * these. The booking page is promised even to owners without a website, while those who have one
 * simply link to it; the card about bookings on your own site has to be read with that answer. The
 * answer for three rooms also commits to no cap on bookings or stays, so introducing a limit would
 * make it untrue. Strings containing an Italian apostrophe use double quotes, which avoids
 * escaping.
 */
export default landingPage({
  path: '/software-bb',
  describes: ['src/hotel', 'src/reservations/hotel'],
  hero: {
    eyebrow: 'Software B&B',
    title: 'Software B&B: gestisci il tuo bed & breakfast senza complicazioni',
    lead: 'Il lavoro di tutti i giorni di B&B, affittacamere e piccoli hotel: prenotazioni dirette senza le commissioni dei portali, check-in digitale, housekeeping e tassa di soggiorno automatica. Tutto dal browser, anche del telefono.',
    ctaLabel: 'Prova il software B&B',
    pictures: {
      desk: soggiorni,
      phone: soggiorniTelefono,
      alt: 'Gli arrivi di oggi, gli ospiti in casa e le partenze',
    },
  },
  ctaTo: HOTEL_REGISTRATION,
  brief:
    "Un bed & breakfast non è un hotel in miniatura: chi ospita fa da solo accoglienza e pulizie, non ha un banco presidiato e lavora dal telefono mentre è fuori. Il software è fatto su quella misura, per B&B, affittacamere e case vacanza. C'è una pagina pubblica di prenotazione anche per chi non ha un sito, e la colazione o il ristorante stanno in un modulo a parte, nello stesso account.",
  sections: [
    {
      id: 'bb-features',
      title: 'Cosa include il software per B&B',
      cards: [
        {
          emoji: '🏡',
          title: 'Progettato per B&B piccoli e medi',
          desc: 'Per B&B, affittacamere e case vacanza che vogliono lavorare in digitale senza costi pesanti.',
        },
        {
          emoji: '📅',
          title: 'Prenotazioni dirette sul tuo sito',
          desc: 'Accendi il booking engine e ricevi le prenotazioni direttamente: nessun portale in mezzo e nessuna commissione.',
        },
        {
          emoji: '🔑',
          title: 'Check-in e check-out semplificati',
          desc: 'Arrivi e partenze in pochi clic.',
        },
        {
          emoji: '🧹',
          title: 'Housekeeping anche con poco personale',
          desc: 'Dopo ogni check-out la board mostra quali camere preparare.',
        },
        {
          emoji: '🏛️',
          title: 'Tassa di soggiorno automatica',
          desc: 'I B&B la riscuotono e la dichiarano al comune. Il software fa il conto di ogni soggiorno e gli dà una riga sua.',
        },
        {
          emoji: '📄',
          title: 'Ricevuta PDF per ogni ospite',
          desc: 'Al check-out, con tutti i dati del soggiorno: quello che serve a chi ha un commercialista per il resto.',
        },
      ],
    },
    {
      id: 'bb-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Questo software B&B va bene anche per un affittacamere con 3 stanze?',
          a: 'Sì, senza limiti di prenotazioni o di soggiorni.',
        },
        {
          q: 'Come gestisco la tassa di soggiorno con il software?',
          a: "Imposti dal pannello l'importo per persona e per notte. Il conto si fa per ogni soggiorno, e ogni mese scarichi il CSV da consegnare al comune.",
        },
        {
          q: 'Devo avere un sito web già esistente?',
          a: 'No: la pagina pubblica del B&B, con il booking engine, nasce da sola. Se hai già un sito, basta un link.',
        },
        {
          q: 'Posso usarlo da smartphone anche quando sono fuori?',
          a: 'Sì, dal browser di qualsiasi dispositivo.',
        },
        {
          q: 'Il software B&B include anche la gestione del ristorante o della colazione?',
          a: 'Hotel e ristorante sono due moduli separati, disponibili sullo stesso account. Si possono accendere tutti e due.',
        },
      ],
    },
  ],
  related:
    'Scopri il [gestionale hotel completo](/gestionale-hotel) e le [prenotazioni hotel online](/prenotazioni-hotel-online), con il booking engine diretto. Per le singole aree ci sono il [check-in hotel digitale](/check-in-hotel-digitale) e la [tassa di soggiorno](/tassa-di-soggiorno).',
  closing: { title: 'Inizia oggi con il software B&B' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Software B&B',
        description:
          'Software B&B e affittacamere: prenotazioni dirette, check-in/out digitale, housekeeping, tassa di soggiorno automatica, ricevuta PDF.',
        featureList: [
          'Prenotazioni B&B dirette senza OTA',
          'Check-in e check-out digitale',
          'Housekeeping board',
          'Tassa di soggiorno automatica',
          'Ricevuta PDF soggiorno',
          'Funziona da smartphone',
        ],
      }),
      QUESTIONS,
    ],
  },
});
