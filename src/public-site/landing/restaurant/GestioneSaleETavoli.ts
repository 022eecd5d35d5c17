/*
 * Builds the landing page about rooms and tables from a single object literal, handed to
 * `landingPage` once when the module loads; the result is the default export. Data runs one way:
 * the two imported images go into the hero, the Italian copy fills the brief and the sections, and
 * the shared `QUESTIONS` value goes into the structured data graph. There is no state, no markup
 * and no logic here, so changing the page means editing the record. The copy makes promises about
 * how rooms, bookings and QR codes behave, and several of them appear in more than one place.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import tavoli from '../pictures/tavoli.webp';
import sala from '../pictures/sala.webp';

/**
 * `describes` ties the copy to the source folder whose behaviour it promises, so a change there
 * can make sentences here untrue. Switching a room off is told in the lead, the brief and the rain
 * card, always as leaving open bills alone or deleting nothing; keep the three in step. That
 * payment doesn't free a table is stated in the brief and in two cards. Each section has an `id`,
 * a `title` and one kind of content: `cards`, `steps` or `questions`. The links in `related` sit
 * inside a string, so the compiler can't notice when a target path changes.
 */
export default landingPage({
  path: '/gestione-sale-e-tavoli',
  describes: ['src/service/tables'],
  hero: {
    eyebrow: 'Sale e tavoli',
    title: 'Sale e tavoli: vedi la sala senza attraversarla',
    lead: "Dehors, veranda, saletta: ogni ambiente ha i suoi tavoli e la sua capienza, e lo stato di ciascuno si legge da dove sei. Quando piove spegni l'esterno e i suoi tavoli escono dalle prenotazioni, senza toccare i conti aperti.",
    ctaLabel: 'Organizza le tue sale',
    trustline: 'Un QR per tavolo, comande legate al posto',
    pictures: { desk: tavoli, phone: sala, alt: 'I tavoli della sala con lo stato del servizio' },
  },
  brief:
    "Ogni ambiente raccoglie i suoi tavoli, con la capienza vera e lo stato del momento. Spegnerne uno toglie i suoi tavoli dagli orari prenotabili e dall'assegnazione, ma non cancella nulla: restano i conti aperti, le prenotazioni già assegnate e i QR code. Un conto pagato non libera il tavolo: lo libera la sala.",
  sections: [
    {
      id: 'sale-cosa',
      title: 'Cosa vedi senza chiedere in giro',
      cards: [
        {
          emoji: '🪴',
          title: "La sala com'è davvero",
          desc: 'Gli ambienti portano i nomi che usate voi, ciascuno con i suoi tavoli.',
        },
        {
          emoji: '🚦',
          title: 'Libero, in cucina, pronto',
          desc: 'Lo stato di ogni tavolo si legge con uno sguardo, anche dal telefono.',
        },
        {
          emoji: '🌧️',
          title: 'Piove? Spegni il dehors',
          desc: "I suoi tavoli escono subito dagli orari prenotabili e dall'assegnazione automatica. Non si cancella niente.",
        },
        {
          emoji: '🔳',
          title: 'Un codice per tavolo',
          desc: 'La comanda arriva in cucina con il posto giusto, senza che nessuno lo scriva.',
        },
        {
          emoji: '⏳',
          title: 'Chi aspetta da troppo si vede',
          desc: 'Ogni tavolo dice da quanti minuti aspetta, e quello in ritardo prende un segno.',
        },
        {
          emoji: '✅',
          title: 'Si libera quando lo dite voi',
          desc: 'Un tavolo che ha pagato può ancora finire il caffè.',
        },
      ],
    },
    {
      id: 'sale-passi',
      title: 'Come si prepara',
      sub: 'Una volta, e poi solo quando cambia il locale.',
      steps: [
        {
          n: '01',
          title: 'Crea gli ambienti con regole diverse',
          desc: 'Fuori e dentro, o la sala per i gruppi.',
        },
        {
          n: '02',
          title: 'Inserisci i tavoli con la capienza vera',
          desc: 'È il numero in base al quale si propone un posto a chi prenota.',
        },
        {
          n: '03',
          title: 'Stampa i codici e attaccali',
          desc: 'Da lì in poi ogni comanda nasce con il tavolo giusto.',
        },
      ],
    },
    {
      id: 'sale-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '📐',
          title: 'Non disegna la pianta in scala',
          desc: "La pianta disegnata c'è per gli ombrelloni, dove la posizione è ciò che si vende.",
        },
        {
          emoji: '🔮',
          title: 'Non prevede quando si libera un tavolo',
          desc: 'Vedi da quanto sono seduti, non quando si alzeranno.',
        },
        {
          emoji: '🚶',
          title: 'Non gestisce la fila alla porta',
          desc: 'Le prenotazioni ci sono, ma sono una funzione a parte.',
        },
        {
          emoji: '✋',
          title: 'Non libera i tavoli da solo',
          desc: 'Il gesto resta a chi è in sala.',
        },
      ],
    },
    {
      id: 'sale-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Quanti ambienti posso creare?',
          a: 'Quanti te ne servono. Ha senso separarli dove cambiano le regole: orari, capienza, meteo.',
        },
        {
          q: 'Devo disegnare la piantina?',
          a: "No: per un ristorante basta l'elenco dei tavoli di ogni ambiente. La pianta disegnata è per gli stabilimenti balneari.",
        },
        {
          q: 'Il tavolo si assegna da solo?',
          a: 'Sì: a ogni prenotazione il sistema ne dà uno adatto al numero di persone.',
        },
        {
          q: 'Se rinomino o sposto un tavolo devo ristampare il QR?',
          a: 'No, il codice resta del suo tavolo. Si ristampa solo quando cambi la numerazione.',
        },
        {
          q: 'Ho una sala sola: ha senso?',
          a: 'Sì, è così che lavora la maggior parte dei locali.',
        },
      ],
    },
  ],
  closing: { title: 'Guarda la sala senza attraversarla' },
  related:
    "Dai tavoli nascono gli [ordini dal tavolo](/ordini-dal-tavolo) e le [prenotazioni](/prenotazioni-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
