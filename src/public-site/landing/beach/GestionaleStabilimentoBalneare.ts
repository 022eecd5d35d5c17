/*
 * Defines the landing page for beach establishments: the text for readers and a description of the
 * software for search engines, both in one record given to landingPage at import. The sections go
 * from what changes, to opening the season, to what is not offered yet, to questions.
 * softwareApplication runs while the record is being built, and its result goes into the graph
 * ahead of the shared QUESTIONS entry. The two halves describe the same functions in separate
 * strings, so a change to one does not reach the other.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { softwareApplication } from '../../seo/structuredData';

/**
 * The booking unit is the whole day, with first and last day both counted: from 3 to 5 July is
 * three days, so an umbrella at 20 euros a day comes to 60. The limits section rules out half
 * days, hourly or seasonal price lists and online payment; when one of these changes, its card,
 * the cards and steps that mention paying at the beach, and featureList all need another look.
 * featureList should name only what the page presents as available. titleLeft is set on the
 * questions section alone. The section ids share the prefix lido- and must stay distinct within
 * the page.
 */
export default landingPage({
  path: '/gestionale-stabilimento-balneare',
  describes: ['src/beach'],
  hero: {
    eyebrow: 'Balneazione',
    title: 'Il gestionale dello stabilimento balneare, dalla pianta della spiaggia al lettino',
    lead: 'A uno stabilimento servono due cose che un programma da ristorante non fa: sapere quale posto è libero domani e portare da bere a un ombrellone con un numero. Qui la spiaggia è una pianta vera: chi viene prenota il suo ombrellone per i giorni che vuole e ordina dal telefono senza alzarsi.',
    ctaLabel: 'Attiva il modulo spiaggia',
  },
  brief:
    "Gestire una spiaggia vuol dire fare due mestieri: vendere il posto e servire al lettino. Gli ombrelloni si prenotano a giornate sulla pianta, ciascuno con il suo prezzo. Il menu della spiaggia è una scelta a parte dei tuoi piatti, e chi ha affittato l'ombrellone può pagarli meno.",
  sections: [
    {
      id: 'lido-cosa',
      title: 'Cosa cambia rispetto al registro sul banco',
      cards: [
        {
          emoji: '🗺️',
          title: "La spiaggia com'è davvero",
          desc: 'Gli ombrelloni si trascinano sulla pianta, o restano raccolti per settore e fila. Il lato del mare è dichiarato, così la prima fila è la prima per tutti.',
        },
        {
          emoji: '📅',
          title: 'Posti prenotati a giornate',
          desc: 'Primo e ultimo giorno compresi, su una pianta che mostra i posti presi. Un ombrellone stagionale esce dalla prenotazione online.',
        },
        {
          emoji: '✅',
          title: "L'ultima parola è tua",
          desc: "Le prenotazioni con pagamento sul posto aspettano la tua conferma, e intanto l'ombrellone è già tenuto. Chi ha prenotato riceve la risposta per email e nell'app.",
        },
        {
          emoji: '🍹',
          title: 'Ogni ombrellone ha il suo QR',
          desc: "L'ordine arriva con il numero del posto, da un menu che non è quello del ristorante.",
        },
        {
          emoji: '🎁',
          title: "Chi ha l'ombrellone paga meno al chiosco",
          desc: 'Uno sconto in percentuale sugli ordini dal lettino, che decidi tu.',
        },
      ],
    },
    {
      id: 'lido-passi',
      title: 'Come si apre la stagione',
      sub: 'Quasi tutto il lavoro si fa una volta, a maggio.',
      steps: [
        {
          n: '01',
          title: 'Disegna la spiaggia',
          desc: 'Crei gli ombrelloni uno per uno o in blocco, già numerati, li dividi in settori e file e, se vuoi, li trascini al loro posto.',
        },
        {
          n: '02',
          title: 'Metti i prezzi',
          desc: "Uno al giorno per ombrellone. La prima fila può costare più dell'ultima, e si paga in spiaggia.",
        },
        {
          n: '03',
          title: 'Appendi i QR e apri le prenotazioni',
          desc: 'Un QR per palo per gli ordini, la pianta pubblica per chi prenota da casa.',
        },
      ],
    },
    {
      id: 'lido-limiti',
      title: 'Cosa oggi non fa',
      cards: [
        {
          emoji: '🌗',
          title: 'Niente mezze giornate',
          desc: "L'unità è il giorno.",
        },
        {
          emoji: '📈',
          title: 'Niente listini stagionali o a ore',
          desc: 'Ogni ombrellone ha un prezzo, che cambi a mano.',
        },
        {
          emoji: '💶',
          title: 'Niente incasso online',
          desc: 'Caparra, carta e documento commerciale elettronico sono in arrivo. Fino ad allora si prenota senza anticipo e si paga in spiaggia.',
        },
        {
          emoji: '🏄',
          title: 'Niente noleggio a ore',
          desc: 'Pedalò, tavole e canoe non hanno un orario da prenotare.',
        },
      ],
    },
    {
      id: 'lido-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Come ordina chi è sul lettino?',
          a: "Inquadra il QR sul palo con il suo telefono: niente da installare e nessun codice da chiedere. L'ordine arriva già legato al posto.",
        },
        {
          q: 'Ho già il ristorante su Orvetta: mi serve anche questo?',
          a: "Spiaggia e sala sono due mondi nello stesso account, ciascuno con i suoi ordini e il suo menu. L'accesso e la cassa sono gli stessi.",
        },
      ],
    },
  ],
  related:
    "Per vendere i posti c'è la [prenotazione ombrelloni](/prenotazione-ombrelloni), per servirli il [menu dall'ombrellone](/menu-ombrellone). Chi cerca una spiaggia la trova in [cerca lidi](/cerca-lidi).",
  closing: { title: 'Porta la pianta della spiaggia nel gestionale' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Gestionale stabilimento balneare',
        description:
          'Gestionale per stabilimenti balneari con pianta libera degli ombrelloni, prenotazione del posto a giornate, conferma manuale e ordini dal lettino con il QR.',
        featureList: [
          'Pianta degli ombrelloni',
          'Prenotazione del posto a giornate',
          'Conferma manuale delle prenotazioni',
          'Ordini dal lettino con QR',
          'Menu dedicato del chiosco in spiaggia',
        ],
      }),
      QUESTIONS,
    ],
  },
});
