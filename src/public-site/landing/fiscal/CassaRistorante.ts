/*
 * Assembles the Italian page about a browser-based till for restaurants and exports the result of
 * landingPage. Two fee values and two pictures are imported and placed into the literal, and
 * softwareApplication is called while that literal is being built, so its result exists before
 * landingPage receives the object. The sections go from closing a bill, through payment modes and
 * panel features, to a cost table and questions. Throughout, the copy separates what works today
 * from what waits for online payment. Nothing is kept or changed after the module loads.
 */
import { PLATFORM_FEE, STRIPE_FEE } from '../../../cassa/online/cardFees';
import { landingPage } from '../LandingPage';
import cassa from '../pictures/cassa.webp';
import conto from '../pictures/conto.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * PLATFORM_FEE and STRIPE_FEE are each inserted twice, so the table, the note under it and the
 * cost answer quote the same figures without being edited by hand. Both must read well
 * mid-sentence: the first stands before "dell'importo", the second after "circa". Table rows line
 * up with columns by position, three cells for three headings, so a new column needs a cell in
 * every row. Availability is plain text repeated by hand: five of the seven featureList entries
 * say "(in arrivo)", and opening online payment means changing those, the cards, the steps, the
 * answers and the closing together.
 */
export default landingPage({
  path: '/cassa-ristorante',
  describes: ['src/cassa/desk', 'src/cassa/setup', 'src/cassa/report', 'src/cassa/online'],
  hero: {
    eyebrow: 'Cassa ristorante',
    title: 'La cassa del ristorante sul tablet che hai già',
    lead: "Il conto nasce dagli ordini, con il coperto già dentro, e la giornata finisce con un riepilogo da esportare. Non c'è un secondo programma da tenere in pari con il menu. Chiedere il conto, dividerlo e pagarlo dal telefono è in arrivo: fino ad allora incassi con i tuoi strumenti, come sempre.",
    ctaLabel: 'Attiva la cassa',
    pictures: {
      desk: cassa,
      phone: conto,
      alt: 'La cassa con le richieste di pagamento dei tavoli e il conto sul telefono di un cliente',
    },
  },
  brief:
    'È una cassa che vive nel browser: il conto viene dagli ordini, il coperto si aggiunge a persona e gli ordini del giorno si esportano in CSV. Con il pagamento online, che è in arrivo, il cliente chiede il conto dal telefono, lo divide in parti uguali e può pagarlo con la carta; ogni richiesta arriva in cassa e si chiude lì. Quando apre per il tuo locale, lo dice il pannello.',
  sections: [
    {
      id: 'cr-flusso',
      title: 'Come si chiude un conto',
      steps: [
        {
          n: '1',
          title: "Il conto c'è già",
          desc: 'Ogni ordine del tavolo è una riga, con il prezzo del menu. Nessuno batte niente una seconda volta.',
        },
        {
          n: '2',
          title: 'Si chiede il conto',
          desc: 'A voce, come sempre. Dal telefono, anche già diviso, quando apre il pagamento online.',
        },
        {
          n: '3',
          title: 'Si paga',
          desc: 'In contanti o con il POS del locale. La carta dal telefono arriverà come terza via.',
        },
        {
          n: '4',
          title: 'La sala libera il tavolo',
          desc: 'Un conto pagato non lo libera da solo: lo fa chi è in sala, quando gli ospiti si alzano. Gli ordini restano nello storico del giorno, con la loro ora.',
        },
      ],
    },
    {
      id: 'cr-modalita',
      title: 'Quattro modi di incassare, li scegli tu',
      sub: 'Valgono per il conto chiesto dal telefono, quando apre il pagamento online',
      cards: [
        {
          emoji: '🪑',
          title: 'Il POS va al tavolo — in arrivo',
          desc: 'Il cliente chiede il conto dal telefono, e il cameriere arriva con il terminale.',
        },
        {
          emoji: '🧾',
          title: 'Si paga in cassa — in arrivo',
          desc: 'Il cliente chiede il conto e si alza. Chi è in cassa lo trova pronto e lo segna pagato.',
        },
        {
          emoji: '🤝',
          title: 'Sceglie il cliente — in arrivo',
          desc: 'Al tavolo o in cassa, come preferisce. Con Stripe collegato, anche con la carta dal telefono.',
        },
        {
          emoji: '🚫',
          title: 'Spenta',
          desc: 'Gli ordini viaggiano, i pagamenti no. È così finché il pagamento online non apre per il tuo locale.',
        },
      ],
    },
    {
      id: 'cr-pannello',
      title: "Che cosa c'è nel pannello cassa",
      cards: [
        {
          emoji: '👛',
          title: 'Conto alla romana',
          desc: 'In parti uguali, e chi offre paga più quote. In arrivo, insieme al pagamento online.',
        },
        {
          emoji: '💛',
          title: 'Mance e coperto',
          desc: 'Il coperto si imposta una volta e si aggiunge a persona: funziona oggi. La mancia si accende dal pannello, ma il cliente la sceglie pagando dal telefono, che è in arrivo.',
        },
        {
          emoji: '↩️',
          title: 'Rimborsi e annulli',
          desc: 'Una richiesta aperta si annulla, un incasso online si rimborsa, e ogni operazione resta nello storico con la sua ora. In arrivo, insieme al pagamento online.',
        },
        {
          emoji: '📊',
          title: 'Chiusura di giornata',
          desc: "Gli ordini del giorno, tavolo per tavolo, con il totale e l'esportazione in CSV: funziona oggi. Lordo, mance e netto arrivano con il pagamento online.",
        },
      ],
    },
    {
      id: 'cr-costi',
      title: 'Che cosa si paga davvero',
      prose: [
        'Fra una cassa tradizionale e una nel browser non conviene confrontare due cifre, ma due **strutture di costo**: che cosa compri una volta, che cosa torna ogni anno, che cosa paghi a ogni incasso. Tieni presente che il pagamento online è in arrivo.',
      ],
      table: {
        caption: 'Le voci che compongono il costo di incassare, nelle due impostazioni',
        columns: ['Voce', 'Cassa tradizionale', 'Cassa nel browser'],
        rows: [
          ['Dispositivo', 'Acquisto o noleggio del terminale', 'Il tablet o il telefono che hai già'],
          ['Messa in servizio', "L'uscita di un tecnico abilitato", 'La configurazione, dal pannello'],
          [
            'Per transazione',
            'La commissione del tuo contratto POS',
            `Quella del tuo POS; con l'incasso online, ${PLATFORM_FEE} a noi e la commissione di Stripe`,
          ],
          ['Materiali di consumo', 'Rotoli di carta termica', 'Nessuno: la ricevuta è digitale'],
          ['Se si rompe', 'Si sta fermi finché arriva il tecnico', 'Si continua da un altro dispositivo'],
        ],
      },
      proseAfter: [
        `⚠️ Gli importi della colonna tradizionale **non li conosciamo**: dipendono dai tuoi contratti, ed è lì che si leggono. Nella colonna del browser la commissione di Stripe è una stima: ${STRIPE_FEE} a transazione.`,
      ],
    },
    {
      id: 'cr-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'I soldi passano da Orvetta?',
          a: 'No: vanno sul conto del ristoratore. Le carte dei clienti non vengono memorizzate.',
        },
        {
          q: 'Quanto costa incassare?',
          a: `In contanti o con il tuo POS nulla, da parte nostra, e nemmeno sugli ordini. Con l'incasso online, che è in arrivo, un pagamento con carta costa ${PLATFORM_FEE} dell'importo più la commissione di Stripe (circa ${STRIPE_FEE}), senza canone del terminale e senza minimo mensile.`,
        },
        {
          q: 'Mi serve ancora un POS o un registratore di cassa?',
          a: 'Per ora sì, quelli che usi già: la cassa tiene i conti, loro incassano ed emettono il documento.',
        },
        {
          q: 'Un cameriere può vedere gli incassi?',
          a: "Solo se glielo concedi. L'accesso è personale e ogni ruolo vede la sua parte.",
        },
        {
          q: 'Che cosa succede se cade la connessione?',
          a: 'Il conto resta aperto, e incassi come sempre. Nessun ordine e nessun tavolo va perso.',
        },
      ],
    },
  ],
  related:
    "Il documento che accompagna l'incasso è spiegato in [scontrino elettronico per ristoranti](/scontrino-elettronico-ristorante). Se stai valutando l'acquisto di una cassa, leggi [senza registratore di cassa](/senza-registratore-di-cassa); per l'obbligo del 2026 c'è [collegamento POS e RT](/collegamento-pos-registratore-telematico). Il quadro completo è nel [gestionale ristorante](/gestionale-ristorante).",
  closing: {
    title: 'Prova la cassa senza comprare niente',
    text: 'Conto del tavolo, coperto e riepilogo del giorno funzionano oggi. Il pagamento online è in arrivo.',
  },
  structuredData: {
    record: softwareApplication({
      name: 'Orvetta — Cassa per ristorante',
      description:
        'La cassa nel browser con conto del tavolo, coperto, riepilogo di giornata ed esportazione in CSV. Conto alla romana, mance e pagamento dal telefono del cliente sono in arrivo.',
      featureList: [
        'Pagamento al tavolo dal telefono del cliente (in arrivo)',
        'Modalità di incasso configurabili (in arrivo)',
        'Conto alla romana in parti uguali (in arrivo)',
        'Coperto nel conto',
        'Mance scelte dal cliente (in arrivo)',
        'Rimborsi e annulli tracciati (in arrivo)',
        'Riepilogo di giornata ed esportazione in CSV',
      ],
    }),
  },
});
