/*
 * Builds the Italian landing page about the tourist tax: what the hotel software calculates, how
 * to set it up, and what stays with the owner. One record goes to landingPage, and from it come
 * both the visible sections and the metadata. The page is about a single function, so describes
 * names the tax and charge folders instead of the whole hotel folder; a change in either one leads
 * a search to these texts. The structured data consists of the page's questions alone, without a
 * software record, so the FAQ section is the one part of the content that reaches it.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * There is no ctaTo, so both buttons lead to the default registration. The graph holds just
 * QUESTIONS, which becomes one questionsPage with the five questions of the last section; the
 * other three sections add none. An edited answer therefore changes the page and the structured
 * data together. The last answer says that issuing fiscal documents is still to come, so it has to
 * change when that opens. In the steps, n is a text and not a counter: a step inserted between
 * '01' and '02' needs the later ones renumbered by hand. relatedLast puts the related links below
 * the last button.
 */
export default landingPage({
  path: '/tassa-di-soggiorno',
  describes: ['src/hotel/taxes', 'src/hotel/charges'],
  hero: {
    eyebrow: 'Tassa di soggiorno',
    title: 'Tassa di soggiorno: calcolata per notte, con tetti ed esenzioni',
    lead: 'La tariffa del comune, il tetto di notti consecutive e chi è esente si impostano una volta. Da lì il conto si fa da solo, resta separato dal prezzo della camera, e il file del mese è pronto da dichiarare.',
    ctaLabel: 'Configura la tua imposta',
    trustline: "Una riga sua nel conto: è un'imposta, non un tuo ricavo",
  },
  brief:
    "La tassa di soggiorno è un'imposta del comune, dovuta dall'ospite. La struttura la riscuote per conto del comune e gliela versa: non è un ricavo, quindi nel conto camera ha una riga sua. È già nel saldo: l'ospite la paga una volta sola, insieme al resto. Tariffa, tetto di notti ed esenzioni (di solito i bambini sotto una certa età) li fissa ogni comune nel suo regolamento. Non esiste un archivio nazionale delle delibere: vanno lette alla fonte.",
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
          desc: 'I bambini sotto una certa età, spesso chi accompagna una persona con disabilità, a volte chi viaggia per curarsi: le voci del regolamento si scrivono una volta, e la reception dice quante persone vi rientrano.',
        },
        {
          emoji: '🧾',
          title: 'Nel conto camera, con una riga sua',
          desc: 'Riscossa per il comune, senza IVA e separata dal tuo prezzo. Il saldo la comprende: non va chiesta a parte.',
        },
        {
          emoji: '📅',
          title: 'Il file del mese, pronto da dichiarare',
          desc: 'Un CSV con i soggiorni chiusi in quel mese: notti, ospiti paganti, esenti e importo.',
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
          desc: 'Poi il conto si fa da solo su ogni soggiorno, preso alla reception o dal sito.',
        },
        {
          n: '03',
          title: 'A fine mese scarichi il file',
          desc: 'Notti, ospiti paganti, esenti e importo di ogni soggiorno: i numeri che la dichiarazione chiede.',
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
          a: "No: decide il comune, e non c'è un registro nazionale affidabile delle delibere. Per cambiarla basta un campo; sapere quando resta compito tuo.",
        },
        {
          q: 'Posso versarla da qui?',
          a: 'No, si versa dai canali del comune. Qui si calcola, e si scarica il file del mese.',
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
          a: "Nella ricevuta PDF del soggiorno sì, con una riga sua e senza IVA. ⚠️ La ricevuta non è un documento fiscale: quello, finché l'emissione dal pannello è in arrivo, lo fai con gli strumenti che usi già.",
        },
      ],
    },
  ],
  closing: { title: 'Smetti di contare le notti a fine trimestre' },
  related:
    "La tassa sta nel [conto camera](/conto-camera) e vive dentro il [gestionale hotel](/gestionale-hotel). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
