import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

export default landingPage({
  path: '/tassa-di-soggiorno',
  hero: {
    eyebrow: 'Tassa di soggiorno',
    title: 'Tassa di soggiorno: calcolata per notte, con tetti ed esenzioni',
    lead: 'La tariffa del comune, il tetto di notti consecutive e chi è esente si impostano una volta. Da lì il conto si fa da solo, resta separato dal prezzo della camera, e il totale del periodo è pronto da dichiarare.',
    ctaLabel: 'Configura la tua imposta',
    trustline: "Voce separata dal conto: è un'imposta, non un tuo ricavo",
  },
  brief:
    "La tassa di soggiorno è un'imposta del comune, dovuta dall'ospite. La struttura la riscuote per conto del comune e gliela versa: non è un ricavo, quindi resta a parte dal prezzo della camera. Tariffa, tetto di notti ed esenzioni (di solito i bambini sotto una certa età) li fissa ogni comune nel suo regolamento. Non esiste un archivio nazionale delle delibere: vanno lette alla fonte.",
  sections: [
    {
      id: 'tds-cosa',
      title: 'Cosa smetti di calcolare a mente',
      cards: [
        {
          emoji: '🏛️',
          title: "L'importo del tuo comune, non una media",
          desc: "Cambia da un comune all'altro, e spesso con la categoria. Si imposta una volta.",
        },
        {
          emoji: '🌙',
          title: 'Per notte e per persona, con il tetto giusto',
          desc: 'Quasi tutti i regolamenti smettono di contare dopo un certo numero di notti. Il tetto si applica da solo, ed è il conto che a mano si sbaglia più spesso.',
        },
        {
          emoji: '👶',
          title: 'Le esenzioni non si tengono a memoria',
          desc: 'I bambini sotto una certa età, spesso chi accompagna una persona con disabilità, a volte chi viaggia per curarsi: chi è esente non paga, senza che nessuno debba ricordarlo.',
        },
        {
          emoji: '🧾',
          title: 'Fuori dal conto camera, dove deve stare',
          desc: "È un'imposta riscossa per il comune, e si vede come una voce a sé.",
        },
        {
          emoji: '📅',
          title: 'Il totale del periodo, pronto da dichiarare',
          desc: 'Quanto hai riscosso, per quante notti e per quanti ospiti.',
        },
        {
          emoji: '💬',
          title: "L'ospite sa quanto e perché",
          desc: 'La voce compare a parte già alla prenotazione, e non è una sorpresa alla partenza.',
        },
      ],
    },
    {
      id: 'tds-passi',
      title: 'Come si imposta',
      sub: 'Dieci minuti, con il regolamento comunale davanti.',
      steps: [
        {
          n: '01',
          title: 'Leggi il regolamento del comune',
          desc: 'Tariffa, tetto di notti, esenzioni e periodi: alcuni comuni la sospendono in bassa stagione. Quattro numeri, dalla fonte giusta.',
        },
        {
          n: '02',
          title: 'Inseriscili una volta',
          desc: 'Poi il conto segue ogni soggiorno, comprese le partenze anticipate e i prolungamenti.',
        },
        {
          n: '03',
          title: 'A fine periodo prendi il totale',
          desc: 'Notti, ospiti paganti, esenti e importo, nella forma che la dichiarazione chiede.',
        },
      ],
    },
    {
      id: 'tds-limiti',
      title: 'Cosa non fa, ed è bene saperlo',
      cards: [
        {
          emoji: '📜',
          title: 'Non conosce il regolamento al posto tuo',
          desc: 'Non esiste un archivio nazionale affidabile delle delibere: la tariffa la imposti tu.',
        },
        {
          emoji: '🏦',
          title: 'Non versa',
          desc: 'Il versamento passa dai canali del comune. Qui trovi il conto.',
        },
        {
          emoji: '📤',
          title: 'Non invia le schedine',
          desc: 'La comunicazione degli alloggiati è un obbligo a parte, con un portale e scadenze suoi.',
        },
        {
          emoji: '⚖️',
          title: 'Non decide se la devi',
          desc: 'Lo stabilisce il regolamento. Lo strumento calcola, non qualifica.',
        },
      ],
    },
    {
      id: 'tds-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Se il comune cambia la tariffa, si aggiorna da sola?',
          a: "No: decide il comune, e non c'è un registro nazionale affidabile delle delibere. Cambiarla è un campo; sapere quando resta compito tuo.",
        },
        {
          q: 'Posso versarla da qui?',
          a: 'No, si versa dai canali del comune. Qui si calcola e si ottiene il totale del periodo.',
        },
        {
          q: 'Vale anche per affitti brevi e B&B?',
          a: 'Dipende dal regolamento. In molti comuni riguarda anche le strutture non alberghiere.',
        },
        {
          q: "Come gestisco un ospite che dichiara un'esenzione?",
          a: "L'esenzione si segna sul soggiorno e resta registrata lì. Quasi tutti i regolamenti chiedono anche un documento: la dichiarazione si conserva nell'archivio.",
        },
        {
          q: 'Compare sulla ricevuta o in fattura?',
          a: "Non è un corrispettivo tuo: il documento del soggiorno e la tassa restano separati, anche quando li incassi insieme. ⚠️ L'emissione del documento dal pannello è in arrivo: oggi il conto della tassa si fa qui, il documento con gli strumenti che usi già.",
        },
      ],
    },
  ],
  closing: { title: 'Smetti di contare le notti a fine trimestre' },
  related:
    "La tassa sta accanto al [conto camera](/conto-camera) e vive dentro il [gestionale hotel](/gestionale-hotel). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
