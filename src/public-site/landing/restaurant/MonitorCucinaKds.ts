/*
 * Builds the landing page at /monitor-cucina-kds, which presents the kitchen display as a browser
 * page instead of a dedicated device. One record goes through landingPage as the module loads, and
 * the result is the default export. Before that call can run, softwareApplication is evaluated
 * inside the record, because its return value is the first entry of the structured data graph;
 * QUESTIONS follows it. The visible text and the feature list given to softwareApplication
 * describe the same abilities in separate strings, so a feature that is added or withdrawn has to
 * be edited in both.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import cucina from '../pictures/cucina.webp';
import ordini from '../pictures/ordini.webp';
import { softwareApplication } from '../../seo/structuredData';

export default landingPage({
  path: '/monitor-cucina-kds',
  describes: ['src/service/orders', 'src/mobile/service'],
  hero: {
    eyebrow: 'Monitor di cucina',
    title: 'Il monitor di cucina è uno schermo, non un apparecchio',
    lead: 'Niente display dedicato, niente supporto, niente pulsantiera e nessun installatore. Apri una pagina su un tablet o su una TV al passe, e le comande compaiono mentre arrivano.',
    ctaLabel: 'Apri il tuo monitor di cucina',
    pictures: { desk: ordini, phone: cucina, alt: 'Il monitor di cucina con le comande raccolte per tavolo' },
  },
  brief:
    'È una pagina che si apre nel browser di un tablet o di una TV. Le comande sono raccolte per tavolo e cambiano colore dopo dieci e dopo quindici minuti. Le soglie sono uguali per tutti e non si configurano. Il tempo si conta da quando la comanda è nata, non dal suo stato attuale.',
  sections: [
    {
      id: 'kds-cosa',
      title: 'Che cosa vede il passe',
      cards: [
        {
          emoji: '📺',
          title: 'Uno schermo che hai già',
          desc: 'Un tablet, un computer o una TV: basta un browser.',
        },
        {
          emoji: '🚦',
          title: "Il semaforo dell'attesa",
          desc: 'Verde, ambra dopo dieci minuti, rosso dopo quindici.',
        },
        {
          emoji: '🪑',
          title: 'Tavolo per tavolo, in ordine di arrivo',
          desc: 'I tavoli serviti escono dallo schermo da soli.',
        },
        {
          emoji: '🔔',
          title: 'Un avviso fatto per il rumore',
          desc: "Un tono basso e lungo, più una vibrazione. Lampeggia solo l'ultima comanda.",
        },
        {
          emoji: '🧭',
          title: 'Il filtro per postazione',
          desc: 'Cucina calda, cucina fredda, bar, dolci. La portata si vede intera anche se un solo piatto è tuo.',
        },
        {
          emoji: '↩️',
          title: 'Un errore si annulla con un tocco',
          desc: 'Una comanda segnata pronta per sbaglio torna indietro finché è sullo schermo, senza un tempo limite.',
        },
      ],
    },
    {
      id: 'kds-passi',
      title: 'Come si comincia',
      sub: "Non c'è un'installazione: c'è un accesso.",
      steps: [
        {
          n: '01',
          title: 'Dai una postazione alle categorie',
          desc: 'Una volta sola, nel menu.',
        },
        {
          n: '02',
          title: 'Apri gli ordini sullo schermo del passe',
          desc: "Dalla pagina degli ordini del pannello o dall'app del personale, che ha una schermata scura a caratteri grandi: si legge da un metro.",
        },
        {
          n: '03',
          title: 'Due tocchi',
          desc: "«Pronto», poi «servito». Accanto c'è sempre l'annulla.",
        },
      ],
    },
    {
      id: 'kds-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '🛒',
          title: 'Non è un apparecchio dedicato',
          desc: 'Se in cucina ti serve uno schermo che regge il vapore, quello lo scegli tu.',
        },
        {
          emoji: '⏱️',
          title: 'Non conosce i tempi di preparazione',
          desc: 'Quindi non prevede quando un piatto è pronto e non sincronizza le portate.',
        },
        {
          emoji: '🧑\u200D🍳',
          title: 'Non assegna le comande ai cuochi',
          desc: 'Il filtro è per postazione, non per persona.',
        },
      ],
    },
    {
      id: 'kds-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Che schermo serve?',
          a: "Qualsiasi schermo con un browser. Su telefoni e tablet Android l'app del personale ha la sua schermata dedicata.",
        },
        {
          q: 'Posso cambiare le soglie dei colori?',
          a: 'No: dieci e quindici minuti valgono per tutti, senza differenze fra locali o postazioni.',
        },
        {
          q: 'Una comanda rossa è in ritardo?',
          a: 'Non sempre. Il colore misura da quanto è nata, quindi una comanda rossa può essere già pronta.',
        },
        {
          q: 'Che cosa succede se cade la connessione?',
          a: 'Il collegamento si riapre da solo. Sul telefono il cambio di stato resta in coda, si vede subito e un avviso lo dice. Sullo schermo grande il gesto fatto senza rete va ripetuto.',
        },
        {
          q: 'Chi può usare il monitor?',
          a: 'Chi ha il permesso di far avanzare gli ordini. Chi ha solo la lettura lo guarda.',
        },
      ],
    },
  ],
  related:
    "Sul monitor arrivano le [comande digitali](/comande-digitali) e gli [ordini dal tavolo](/ordini-dal-tavolo). Ci arriveranno anche il [totem](/totem-ordinazioni) e l'[asporto online](/asporto-online), che sono in arrivo. Fa parte del [gestionale per ristoranti](/gestionale-ristorante); il resto è in [tutte le funzioni](/funzioni).",
  closing: {
    title: "Uno schermo al passe, non un'installazione",
    text: 'Se hai un tablet, hai già il monitor.',
  },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Monitor di cucina (KDS)',
        operatingSystem: 'Android, Web',
        description:
          "Monitor di cucina nel browser: comande raccolte per tavolo, in tempo reale, con semaforo dell'attesa e filtro per postazione.",
        featureList: [
          'Comande raccolte per tavolo',
          'Aggiornamento in tempo reale',
          "Semaforo dell'attesa",
          'Filtro per postazione',
          'Avviso con suono e vibrazione',
          'Annullo del cambio di stato',
        ],
      }),
      QUESTIONS,
    ],
  },
});
