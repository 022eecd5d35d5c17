/*
 * Builds the landing page at /prenotazioni-ristorante, about table bookings taken on the venue's
 * own site. A single record feeds landingPage at module load, with softwareApplication evaluated
 * first to fill the opening entry of the structured data graph. The sections follow the booking
 * from both sides: the steps run from the guest's button to the venue's view of each shift, then
 * the cards cover what the venue controls, and the questions settle confirmation, closures and
 * full shifts.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import prenotazioni from '../pictures/prenotazioni.webp';
import prenotazioniTelefono from '../pictures/prenotazioni-telefono.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Capacity has one definition throughout the copy: the covers of a shift are the seats of the
 * tables made bookable. With bookable tables of 4, 4 and 2 seats a shift has 10 covers, and it
 * stops being offered once they are gone; a shift with too few places left for a given party is
 * not offered to that party either. Closing a single date works by switching off rooms or tables,
 * which blocks online booking for all other days too until they are switched on again. Brief and
 * the second answer both carry that warning, so keep it in both when rewording.
 */
export default landingPage({
  path: '/prenotazioni-ristorante',
  describes: ['src/reservations/table', 'src/reservations/list', 'src/reservations/settings'],
  hero: {
    eyebrow: 'Prenotazioni',
    title: 'Prenotazioni online sul sito del tuo ristorante',
    lead: "L'ospite sceglie giorno, ora e numero di persone sul tuo sito, senza app e senza account. Tu decidi gli orari e quali tavoli si prenotano. Quando un turno è pieno non viene più proposto, invece di raccogliere una richiesta che non puoi servire.",
    ctaLabel: 'Attiva le prenotazioni',
    pictures: {
      desk: prenotazioni,
      phone: prenotazioniTelefono,
      alt: 'Le prenotazioni della sera in ordine di arrivo',
    },
  },
  brief:
    "Giorno, ora e coperti si raccolgono sul sito del locale, senza app e senza account. I coperti di un turno sono i posti dei tavoli che rendi prenotabili: finiti quelli, quell'orario non si offre più. Per una festa o un evento privato spegni una sala e la riaccendi dopo: finché è spenta non si prenota online per nessun giorno.",
  sections: [
    {
      id: 'seo-booking-how',
      title: 'Come funziona',
      steps: [
        {
          n: '1',
          title: 'Trova il pulsante',
          desc: 'È sulla pagina del tuo locale, insieme a menu e contatti.',
        },
        {
          n: '2',
          title: 'Sceglie quando e in quanti',
          desc: 'Vede solo gli orari che hai configurato e che hanno ancora posto.',
        },
        {
          n: '3',
          title: 'Conferma',
          desc: 'Dal link che riceve per email. Nel pannello la vedi subito, con le sue note, e puoi confermarla o annullarla tu.',
        },
        {
          n: '4',
          title: 'Sai quanto è pieno ogni turno',
          desc: 'I coperti si contano da soli, e nessuno prenota oltre il limite.',
        },
      ],
    },
    {
      id: 'seo-booking-features',
      title: 'Che cosa decidi tu',
      cards: [
        {
          emoji: '🕗',
          title: 'Fasce orarie su misura',
          desc: 'Gli ospiti vedono solo quelle attive.',
        },
        {
          emoji: '👥',
          title: 'Coperti massimi per turno',
          desc: 'Sono i posti dei tavoli che rendi prenotabili: finiti quelli, le prenotazioni si fermano.',
        },
        {
          emoji: '📋',
          title: 'Tutte in un elenco',
          desc: 'Giorno per giorno, con nome, ora e numero di persone.',
        },
        {
          emoji: '🌐',
          title: 'Dentro il tuo sito',
          desc: 'Nessun servizio esterno fra te e chi prenota.',
        },
      ],
    },
    {
      id: 'seo-booking-faq',
      title: 'Domande sulle prenotazioni',
      titleLeft: true,
      questions: [
        {
          q: "L'ospite riceve una conferma?",
          a: "Riceve subito un'email con un link: quando lo apre, la prenotazione è confermata. Se la confermi prima tu dal pannello, lo legge in un'altra email.",
        },
        {
          q: 'Posso chiudere un giorno particolare?',
          a: 'Un giorno della settimana sì, negli orari di apertura. Per una data sola spegni le sale o i tavoli, e li riaccendi dopo: finché sono spenti non si prenotano online nemmeno per gli altri giorni.',
        },
        {
          q: 'Che cosa succede quando un turno è pieno?',
          a: 'Quando non ha più posti per quel numero di persone, non viene più proposto.',
        },
      ],
    },
  ],
  related:
    'Le prenotazioni vivono nel [sito del locale](/sito-web-ristorante), accanto al [menu digitale](/menu-digitale). Chi ha prenotato arriva in sala e ordina nello stesso pannello: ci pensano il [gestionale](/gestionale-ristorante) e le [comande digitali](/comande-digitali).',
  closing: {
    title: 'Attiva le prenotazioni online',
    text: 'Lavorano insieme a menu digitale, QR code e sito del locale.',
  },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Sistema prenotazioni ristorante',
        description:
          'Prenotazioni dei tavoli dal sito del ristorante, con turni, fasce orarie e coperti massimi.',
        featureList: [
          'Prenotazioni online dal sito del ristorante',
          'Fasce orarie e turni',
          'Coperti massimi',
          'Prenotazioni in tempo reale nel pannello',
          'Conferme automatiche',
        ],
      }),
      QUESTIONS,
    ],
  },
});
