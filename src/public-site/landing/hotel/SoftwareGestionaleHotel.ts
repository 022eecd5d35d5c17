/*
 * Builds the Italian landing page that presents the cloud hotel software to boutique hotels and
 * B&Bs, as one record handed to landingPage, whose result is the default export. The record is
 * plain data with no logic of its own: path also picks the page's entry in ROUTE_META, the texts
 * become the visible page, and structuredData ends up in the metadata as jsonLd. QUESTIONS is
 * swapped for the questions of the sections when that metadata is built, so a question is written
 * once for readers and for search engines. The software record is different: its description and
 * feature list are separate texts beside the cards.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { HOTEL_REGISTRATION } from '../town/verticals';
import soggiorni from '../pictures/soggiorni.webp';
import soggiorniTelefono from '../pictures/soggiorni-telefono.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * ctaTo replaces the default registration, so both buttons lead to HOTEL_REGISTRATION. jsonLdOf
 * goes through the two graph entries in order: the software record passes unchanged, and QUESTIONS
 * becomes a questionsPage with one question, because the first two sections have none and count as
 * empty lists. A question added to one of those sections would join it with no change to
 * structuredData. The four housekeeping states are spelled out in brief and again in the
 * housekeeping card, so renaming a state means editing both. The limits section says that channel
 * managers and electronic invoices are not available, so its cards go out of date when either
 * opens.
 */
export default landingPage({
  path: '/software-gestionale-hotel',
  describes: ['src/hotel'],
  hero: {
    eyebrow: 'Software Gestionale Hotel',
    title: 'Software gestionale hotel cloud: zero installazioni, tutto il controllo',
    lead: 'Il gestionale per boutique hotel e B&B italiani si apre nel browser e si aggiorna in tempo reale. Tiene insieme camere, check-in digitale, housekeeping, conto camera, booking engine e tassa di soggiorno.',
    ctaLabel: 'Prova il software gestionale hotel',
    pictures: {
      desk: soggiorni,
      phone: soggiorniTelefono,
      alt: 'Gli arrivi di oggi, gli ospiti in casa e le partenze',
    },
  },
  ctaTo: HOTEL_REGISTRATION,
  brief:
    'Un gestionale in cloud si usa dal browser: nessun server in struttura, nessun programma da installare, nessun tecnico che viene ad aggiornarlo. Le pulizie hanno una board con quattro stati dichiarati: da pulire, in pulizia, pulita e ispezionata.',
  sections: [
    {
      id: 'software-hotel-features',
      title: 'Funzionalità del software gestionale hotel',
      cards: [
        {
          emoji: '☁️',
          title: 'Software cloud, nessuna installazione',
          desc: 'Si lavora dal browser, senza un server in struttura e da qualsiasi dispositivo, telefono compreso.',
        },
        {
          emoji: '🛏️',
          title: 'Gestione camere e tipologie',
          desc: 'Standard, superior, suite: ogni tipologia ha le sue tariffe e ogni camera il suo numero e il suo piano. La disponibilità sta in una schermata.',
        },
        {
          emoji: '🔑',
          title: 'Check-in e check-out digitale',
          desc: 'Arrivi e partenze in pochi clic. Durata, addebiti e tassa di soggiorno si calcolano da soli.',
        },
        {
          emoji: '🧹',
          title: 'Gestione housekeeping',
          desc: 'Una board kanban per chi pulisce: da pulire, in pulizia, pulita, ispezionata. Si aggiorna in diretta, senza telefonate.',
        },
        {
          emoji: '🧾',
          title: 'Conto camera integrato',
          desc: 'Notti, minibar e servizi extra si aggiungono al soggiorno. Il totale è sempre in vista, e la ricevuta PDF esce con un clic.',
        },
        {
          emoji: '🏛️',
          title: 'Tassa di soggiorno e report per il comune',
          desc: "Imposti l'importo una volta. Il conto si fa per ogni soggiorno e ogni mese scarichi il CSV per il comune.",
        },
      ],
    },
    {
      id: 'software-hotel-limiti',
      title: 'Cosa il software gestionale hotel non fa oggi',
      cards: [
        {
          emoji: '🔌',
          title: 'Non si sincronizza con i grandi portali',
          desc: 'Gestisce le prenotazioni dirette del suo booking engine e quelle inserite a mano. Il collegamento con un channel manager oggi non è attivo.',
        },
        {
          emoji: '📄',
          title: 'Non emette fatture elettroniche',
          desc: 'Al check-out produce la ricevuta PDF del soggiorno, completa. La fattura elettronica per gli ospiti business è in arrivo.',
        },
      ],
    },
    {
      id: 'software-hotel-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Posso usarlo per un B&B con 4 camere?',
          a: 'Sì: va bene anche per B&B e piccole case vacanza.',
        },
      ],
    },
  ],
  related:
    'Il quadro completo è nel [gestionale hotel](/gestionale-hotel). Per ricevere ospiti senza portali ci sono le [prenotazioni hotel online](/prenotazioni-hotel-online); per chi ha poche camere, il [software B&B](/software-bb).',
  closing: { title: 'Inizia oggi con il software gestionale hotel' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Software Gestionale Hotel',
        description:
          'Software gestionale hotel cloud per hotel boutique e B&B: camere, check-in/out, housekeeping, conto camera, booking engine.',
        featureList: [
          'Software cloud senza installazioni',
          'Gestione camere e tipologie',
          'Check-in/out digitale',
          'Housekeeping board',
          'Conto camera con addebiti',
          'Tassa di soggiorno con report CSV',
        ],
      }),
      QUESTIONS,
    ],
  },
});
