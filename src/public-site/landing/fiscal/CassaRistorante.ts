import { landingPage } from '../LandingPage';
import cassa from '../pictures/cassa.webp';
import conto from '../pictures/conto.webp';
import { softwareApplication } from '../../seo/structuredData';

export default landingPage({
  path: '/cassa-ristorante',
  hero: {
    eyebrow: 'Cassa ristorante',
    title: 'La cassa del ristorante sul tablet che hai già',
    lead: "Il conto nasce dagli ordini e si chiude dal pannello, diviso, con coperto e mancia, e la giornata finisce con un riepilogo da esportare. Non c'è un secondo programma da tenere in pari con il menu. Il pagamento dal telefono del cliente è in arrivo: oggi incassi con i tuoi strumenti e qui lo registri.",
    ctaLabel: 'Attiva la cassa',
    pictures: {
      desk: cassa,
      phone: conto,
      alt: 'La cassa con le richieste di pagamento dei tavoli e il conto sul telefono di un cliente',
    },
  },
  brief:
    'È una cassa che vive nel browser: il conto viene dagli ordini, si divide in parti uguali, il coperto si aggiunge a persona e la chiusura di giornata si esporta in CSV. Registra che una richiesta è stata saldata, non con quale strumento. Oggi si incassa con il POS del locale o in contanti; il pagamento con carta dal telefono è in arrivo.',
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
          desc: 'Lo chiede il cliente dal telefono o lo mandi tu al tavolo dal pannello. Da lì si divide.',
        },
        {
          n: '3',
          title: 'Si paga',
          desc: 'In contanti o con il POS del locale, e chi è in cassa lo registra, con la mancia se è attiva. La carta dal telefono arriverà come terza via.',
        },
        {
          n: '4',
          title: 'Il tavolo si libera',
          desc: "L'incasso chiude la richiesta, la sala aggiorna il tavolo e l'importo entra nel riepilogo di giornata con la sua ora.",
        },
      ],
    },
    {
      id: 'cr-modalita',
      title: 'Quattro modi di incassare, li scegli tu',
      sub: 'La modalità si cambia dal pannello e vale per tutti i tavoli',
      cards: [
        {
          emoji: '🪑',
          title: 'Paga dal tavolo — in arrivo',
          desc: 'Il cliente salda dal suo telefono, senza alzarsi. Oggi non è attivo e non si può accendere.',
        },
        {
          emoji: '🧾',
          title: 'Paga in cassa',
          desc: 'Come si è sempre fatto. Il pannello registra che il conto è stato pagato, non con che cosa.',
        },
        {
          emoji: '🤝',
          title: 'Sceglie il cliente — in arrivo',
          desc: 'Dal telefono o in cassa, come preferisce. Arriva insieme al pagamento dal tavolo.',
        },
        {
          emoji: '🚫',
          title: 'Spenta',
          desc: 'Gli ordini viaggiano, i pagamenti no. È così per ogni locale finché il pagamento online non apre.',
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
          desc: 'In parti uguali, e chi offre paga più quote. Il residuo è sempre quello vero. Funziona oggi.',
        },
        {
          emoji: '💛',
          title: 'Mance e coperto',
          desc: 'Il coperto si imposta una volta e si aggiunge a persona: funziona oggi. La mancia si accende dal pannello, ma il cliente la sceglie pagando dal telefono, che è in arrivo.',
        },
        {
          emoji: '↩️',
          title: 'Rimborsi e annulli',
          desc: "Una richiesta di pagamento aperta si annulla dal pannello, e ogni operazione resta nello storico con la sua ora. Il rimborso di un incasso online arriverà con l'incasso online.",
        },
        {
          emoji: '📊',
          title: 'Chiusura di giornata',
          desc: "Lordo, mance e netto riga per riga, con l'esportazione in CSV: data e ora di ogni movimento.",
        },
      ],
    },
    {
      id: 'cr-costi',
      title: 'Che cosa si paga davvero',
      prose: [
        'Fra una cassa tradizionale e una nel browser non conviene confrontare due cifre, ma due **strutture di costo**: che cosa compri una volta, che cosa torna ogni anno, che cosa paghi a ogni incasso. Tieni presente che il pagamento online è ancora in arrivo.',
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
            "Quella del tuo POS, finché non apre l'incasso online",
          ],
          ['Materiali di consumo', 'Rotoli di carta termica', 'Nessuno: la ricevuta è digitale'],
          ['Se si rompe', 'Si sta fermi finché arriva il tecnico', 'Si continua da un altro dispositivo'],
        ],
      },
      proseAfter: [
        '⚠️ Gli importi della colonna tradizionale **non li conosciamo**: dipendono dai tuoi contratti, ed è lì che si leggono. Nella colonna del browser scriveremo la commissione per transazione quando aprirà il pagamento online.',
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
          a: "Oggi nulla, da parte nostra. Quando aprirà l'incasso online ci sarà una commissione per ogni pagamento con carta, senza canone del terminale e senza minimo mensile: la pubblicheremo su questa pagina. Sugli ordini non tratteniamo nulla.",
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
          a: 'Il conto resta aperto: incassi come sempre e lo registri dopo. Nessun ordine e nessun tavolo va perso.',
        },
      ],
    },
  ],
  related:
    "Il documento che accompagna l'incasso è spiegato in [scontrino elettronico per ristoranti](/scontrino-elettronico-ristorante). Se stai valutando l'acquisto di una cassa, leggi [senza registratore di cassa](/senza-registratore-di-cassa); per l'obbligo del 2026 c'è [collegamento POS e RT](/collegamento-pos-registratore-telematico). Il quadro completo è nel [gestionale ristorante](/gestionale-ristorante).",
  closing: {
    title: 'Prova la cassa senza comprare niente',
    text: 'Conto, divisione, coperto e chiusura di giornata funzionano oggi. Il pagamento online è in arrivo e lo annunceremo qui.',
  },
  structuredData: {
    record: softwareApplication({
      name: 'Orvetta — Cassa per ristorante',
      description:
        'La cassa nel browser con conto del tavolo, conto alla romana, mance, coperto, riepilogo di giornata ed esportazione in CSV. Il pagamento al tavolo dal telefono del cliente è in arrivo.',
      featureList: [
        'Pagamento al tavolo dal telefono del cliente (in arrivo)',
        'Modalità di incasso configurabili',
        'Conto alla romana in parti uguali',
        'Coperto nel conto',
        'Mance scelte dal cliente (in arrivo)',
        'Rimborsi e annulli tracciati',
        'Riepilogo di giornata ed esportazione in CSV',
      ],
    }),
  },
});
