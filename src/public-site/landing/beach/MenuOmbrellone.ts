/*
 * Defines the landing page about ordering from a beach umbrella, as one record that landingPage
 * receives at import and whose result is exported. One idea holds the text together: the code
 * belongs to the place, so an order carries its row and number from the start, and the cards,
 * steps and answers draw their consequences from that. The sections run from benefits to setup,
 * limits and questions. Selling the place itself is left to another page, which the closing links
 * point to.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * Some statements recur and have to be edited together. Payment happens at the beach, order by
 * order, with card payment still to come: this is in the brief and in the answer about paying. An
 * order needs the customer's phone to be online: this is in the brief, a limit card and the answer
 * about wifi. An umbrella need not be booked to order from, but a disabled one takes no orders.
 * Texts with a straight apostrophe sit in double quotes, since in single quotes it would end the
 * string; ctaLabel uses the curly one instead. The same emoji appears on two cards, so it cannot
 * identify a card.
 */
export default landingPage({
  path: '/menu-ombrellone',
  describes: ['src/ordering/umbrella', 'src/beach/menu', 'src/beach/orders'],
  hero: {
    eyebrow: 'Ordini dal lettino',
    title: "Il menu dall'ombrellone: si ordina senza alzarsi",
    lead: "Il codice sul palo è quello della postazione, quindi l'ordine arriva con fila e numero. Nessuna app da scaricare, e un menu fatto dei soli piatti che reggono il viaggio sulla sabbia.",
    ctaLabel: 'Attiva il menu dall’ombrellone',
    trustline: 'Il cliente ordina dal suo telefono, senza installare niente',
  },
  brief:
    "Il menu si apre da un codice legato alla postazione, non a un tavolo: l'ordine porta con sé fila e numero. I piatti li scegli dal listino che hai già. Ogni ordine ha il suo totale e si paga in spiaggia; la carta dal telefono è in arrivo. Se il telefono del cliente è senza rete, l'ordine non parte.",
  sections: [
    {
      id: 'omb-cosa',
      title: 'Perché lo scontrino medio sale',
      cards: [
        {
          emoji: '⛱️',
          title: "Il codice è dell'ombrellone",
          desc: "L'ordine sa già dove andare.",
        },
        {
          emoji: '🩴',
          title: 'Nessuno deve alzarsi',
          desc: 'La coda al bar è il motivo per cui il secondo gelato non si prende.',
        },
        {
          emoji: '🍹',
          title: 'Solo ciò che servi in spiaggia',
          desc: 'Scegli i piatti dal listino, e quello finito si toglie con un tocco.',
        },
        {
          emoji: '📶',
          title: 'Sul telefono del cliente',
          desc: 'Senza app, con pagine leggere.',
        },
        {
          emoji: '🧾',
          title: 'Ogni ordine con il suo totale',
          desc: 'Lo legge chi ha ordinato, e lo legge chi consegna e incassa.',
        },
        {
          emoji: '🌊',
          title: 'Anche lettini e teli',
          desc: 'Mettili nel menu: la richiesta arriva come un ordine, con la postazione.',
        },
      ],
    },
    {
      id: 'omb-passi',
      title: 'Come si mette in spiaggia',
      sub: 'Il lavoro vero è fissare i codici ai pali.',
      steps: [
        {
          n: '01',
          title: 'Genera i codici',
          desc: 'Uno per ombrellone, con fila e numero, stampati su un supporto che regga sole e salsedine.',
        },
        {
          n: '02',
          title: 'Prepara il menu',
          desc: 'Poche voci, scelte dal listino.',
        },
        {
          n: '03',
          title: 'Decidi chi vede gli ordini',
          desc: "Stanno in un elenco solo, in ordine di arrivo, anche sul telefono. Su ognuno c'è la postazione.",
        },
      ],
    },
    {
      id: 'omb-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '🏖️',
          title: 'Non consegna da solo',
          desc: 'Sulla sabbia ci cammina sempre una persona.',
        },
        {
          emoji: '📡',
          title: 'Non funziona senza rete',
          desc: "Se il telefono del cliente non prende, l'ordine non parte.",
        },
        {
          emoji: '🍹',
          title: 'Non serve fuori dalla pianta',
          desc: "Né in acqua né dove non c'è una postazione.",
        },
        {
          emoji: '🎫',
          title: "Non vende l'ingresso",
          desc: "Prenotare la postazione è un'altra funzione.",
        },
      ],
    },
    {
      id: 'omb-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Serve il wifi in spiaggia?',
          a: "No, basta la rete del telefono di chi ordina: non c'è niente da installare e le pagine sono leggere.",
        },
        {
          q: 'Come fa chi consegna a sapere dove andare?',
          a: "Fila e numero arrivano con l'ordine.",
        },
        {
          q: 'Si può ordinare da un ombrellone non prenotato?',
          a: 'Sì: conta il codice sul palo. Nessun ordine arriva senza una postazione, e da un ombrellone disattivato non si ordina.',
        },
        {
          q: 'Si paga subito o alla fine?',
          a: 'In spiaggia, ordine per ordine: alla consegna o al banco, come preferisci. La carta dal telefono è in arrivo.',
        },
        {
          q: 'Lo stabilimento ha anche un ristorante: come si fa?',
          a: "Al tavolo si usa il codice del tavolo, al lettino quello dell'ombrellone.",
        },
        {
          q: 'Che cosa conviene mettere nel menu della spiaggia?',
          a: 'Poche cose che reggono il viaggio sulla sabbia.',
        },
        {
          q: 'E gli ordini per scherzo?',
          a: 'Ogni richiesta nasce da una postazione fisica. Nelle spiagge affollate conviene che qualcuno la confermi prima di preparare.',
        },
      ],
    },
  ],
  closing: { title: 'Fai ordinare chi non ha voglia di alzarsi' },
  related:
    "Per vendere la postazione c'è la [prenotazione ombrelloni](/prenotazione-ombrelloni). Il resto è nel [gestionale per stabilimenti balneari](/gestionale-stabilimento-balneare) e in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
