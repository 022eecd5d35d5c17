/*
 * Declares the page about taking orders on a waiter's phone, as one literal passed to landingPage
 * at import time. Two images come in as module imports and are attached to the hero as desk and
 * phone, sharing a single alt text that has to describe both. The sections move from what the
 * feature does, through three steps, to its limits and questions, and the same rules return in
 * several of them. The graph pairs a softwareApplication entry, written for this page, with
 * QUESTIONS, the same imported value the other landing pages pass. Unlike the takeaway page, most
 * of this copy is in the present tense.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import comanda from '../pictures/comanda.webp';
import ordini from '../pictures/ordini.webp';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Two rules recur and must agree wherever they appear. Covers are asked only in the first round:
 * four people ordering three times stay four covers, where asking each round would count twelve.
 * Offline, status changes are queued and sent later, but a new order is not, because repeating an
 * order for two dishes would put four in the kitchen and on the bill; brief, a limit card and an
 * answer all say so. Writing and advancing are separate permissions, which is why step 02 says an
 * order starts already accepted only if the role holds both. Step numbers are strings because 01
 * is not a valid number in a module.
 */
export default landingPage({
  path: '/comande-digitali',
  describes: ['src/mobile/service'],
  hero: {
    eyebrow: 'Comande',
    title: 'Comande digitali senza comprare un palmare',
    lead: 'Il problema del blocchetto è la camminata fra il tavolo e la cucina: lì si perdono i piatti dimenticati, le note lette male e i giri contati due volte. Qui la comanda si scrive sul telefono che il cameriere ha già in tasca e arriva in cucina mentre lui è ancora al tavolo.',
    pictures: {
      desk: ordini,
      phone: comanda,
      alt: 'Gli ordini aperti sul computer del locale e la comanda di un tavolo sul telefono del cameriere',
    },
  },
  brief:
    "La comanda digitale è l'ordine che il cameriere scrive sul suo telefono invece che sul blocchetto: la cucina lo vede mentre lui è ancora al tavolo. I coperti si dichiarano al primo giro e non si chiedono più, così nessuno li paga tre volte. Prendere una comanda e farla avanzare sono due permessi distinti. Senza rete la comanda non parte da sola più tardi, perché ripeterla manderebbe due volte lo stesso piatto: resta al suo tavolo, e la mandi tu quando torna la linea.",
  sections: [
    {
      id: 'comande-cosa',
      title: 'Come si prende una comanda',
      cards: [
        {
          emoji: '📲',
          title: 'Il palmare ce l’ha già in tasca',
          desc: "La comanda si scrive sul telefono del cameriere, con l'app per Android o dal browser. Nessun terminale a noleggio, nessun contratto per i palmari, niente da ricomprare quando cade.",
        },
        {
          emoji: '👆',
          title: 'Un tocco per piatto, non una ricerca',
          desc: 'I piatti sono riquadri divisi per categoria: un tocco ne aggiunge uno, il secondo lo raddoppia. Ogni riga può portare in cucina una nota.',
        },
        {
          emoji: '🔢',
          title: 'I coperti chiesti una volta sola',
          desc: 'Quante persone siedono al tavolo si dice al primo giro. Al secondo e al terzo nessuno lo chiede più.',
        },
        {
          emoji: '⚡',
          title: 'In cucina prima che tu esca dalla sala',
          desc: 'La comanda compare sul monitor di cucina in tempo reale, senza ricaricare, con un suono fatto per superare le cappe. La cassa vede lo stesso ordine nello stesso momento.',
        },
        {
          emoji: '🧭',
          title: 'Ogni piatto sa dov’è di casa',
          desc: "Dai una postazione a ogni categoria (cucina calda, cucina fredda, bar, dolci) e chi guarda il monitor filtra la sua. La portata si vede sempre intera, anche se un solo piatto è suo: è l'ordine di uscita che si perde, non il piatto.",
        },
        {
          emoji: '🔐',
          title: 'Chi può scrivere e chi può avanzare',
          desc: "Scrivere una comanda e farla avanzare sono due permessi. Chi lavora in sala può ordinare senza toccare incassi, statistiche e magazzino, e ogni comanda ricorda chi l'ha presa, per i mesi che decidi tu.",
        },
      ],
    },
    {
      id: 'comande-passi',
      title: 'Dal tavolo al passe',
      sub: 'Tre gesti, e nessuno di questi è una camminata.',
      steps: [
        {
          n: '01',
          title: 'Scegli il tavolo',
          desc: 'Apri il tavolo che stai servendo. I coperti si dichiarano solo al primo giro.',
        },
        {
          n: '02',
          title: 'Componi e manda',
          desc: 'Tocca i piatti, aggiungi una nota dove serve e invia. Se il tuo ruolo può anche far avanzare gli ordini, la comanda parte già accettata.',
        },
        {
          n: '03',
          title: 'La cucina la vede e la fa avanzare',
          desc: 'Il biglietto compare sul monitor con un avviso sonoro e passa a «pronto» e poi a «servito» con un tocco. Finché è sullo schermo si può annullare.',
        },
      ],
    },
    {
      id: 'comande-limiti',
      title: 'Cosa le comande non fanno',
      cards: [
        {
          emoji: '🖨️',
          title: 'Non stampano su una stampante di reparto',
          desc: 'La postazione decide chi vede che cosa sullo schermo, non dove esce la carta. Nessuna stampante termica è collegata, né in cucina né al bar.',
        },
        {
          emoji: '📴',
          title: 'Non partono senza rete',
          desc: "Se cade la linea l'app ti avvisa, e la comanda aspetta al suo tavolo. Non parte da sola: ripeterla manderebbe due volte lo stesso piatto.",
        },
        {
          emoji: '🚫',
          title: 'Non impongono un ordine fisso ai passaggi',
          desc: 'Lo schermo propone «accettata → pronta → servita», ma un passaggio si può saltare o annullare quando in sala succede qualcosa di diverso.',
        },
      ],
    },
    {
      id: 'comande-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Che dispositivo serve al cameriere?',
          a: "Il suo telefono: nessun palmare e nessun accessorio. Su Android c'è l'app del personale; su un iPhone si lavora dal browser. L'app arriverà su Google Play con il nome del pannello di amministrazione; intanto si scarica dal pannello del locale.",
        },
        {
          q: 'Quanto ci mette una comanda ad arrivare in cucina?',
          a: "Il tempo della rete: il monitor si aggiorna in tempo reale, non a intervalli. Se la connessione cade si riapre da sola quando torna la linea, e l'app tiene sullo schermo la comanda inviata con il suo stato.",
        },
        {
          q: "Che cosa succede se in sala non c'è Wi-Fi?",
          a: "L'app mette in coda i cambi di stato e li invia quando torna la rete, con una fascia di avviso. Non mette mai in coda una comanda nuova, perché ripeterla vorrebbe dire due volte il cibo e due volte il conto: te lo dice, la tiene al suo tavolo e la rimandi tu.",
        },
        {
          q: 'Posso rivedere tutte le comande di un tavolo?',
          a: 'Sì. Ogni tavolo ha i suoi giri in ordine di arrivo, e la giornata resta leggibile anche dopo che si è liberato. Liberarlo è un gesto esplicito: la freccia in avanti si ferma a «servito» e non chiude mai il tavolo da sola.',
        },
      ],
    },
  ],
  related:
    'La comanda finisce sul [monitor di cucina](/monitor-cucina-kds), muove il [magazzino](/magazzino-ristorante) e convive con gli [ordini presi dal cliente](/ordini-dal-tavolo). È una delle aree del [gestionale per ristoranti](/gestionale-ristorante), e il quadro completo è in [tutte le funzioni](/funzioni).',
  closing: {
    title: 'Togli la camminata fra il tavolo e la cucina',
    text: "L'app del personale si scarica dal pannello del tuo locale.",
  },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Comande digitali',
        operatingSystem: 'Android, Web',
        description:
          'Comande digitali dal telefono del cameriere: riquadri dei piatti, note di riga, coperti al primo giro, invio alla cucina in tempo reale e permessi distinti per chi scrive e chi fa avanzare.',
        featureList: [
          'Comanda dal telefono del cameriere',
          'Note di riga per la cucina',
          'Coperti chiesti solo al primo giro',
          'Invio in tempo reale alla cucina',
          'Postazione per categoria',
          'Permessi distinti per prendere e far avanzare',
        ],
      }),
      QUESTIONS,
    ],
  },
});
