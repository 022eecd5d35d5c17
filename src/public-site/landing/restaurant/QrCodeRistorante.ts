/*
 * Builds the landing page at /qr-code-ristorante, about the codes generated for each table, and
 * exports what landingPage returns. The hero holds text only, with no pictures and no button label
 * of its own, and there is neither a questions section nor structuredData, so the builder is the
 * only import. Cards explain why the code works, then three steps lead from creating tables to
 * sticking the codes on them.
 */
import { landingPage } from '../LandingPage';

/**
 * The promise that nothing needs reprinting rests on the code holding an address instead of the
 * menu itself: if a dish goes from 9 to 10 euros, the sticker on the table still opens the current
 * menu with the new price. Because each table has its own address, an order sent from it arrives
 * with the table already filled in. Ordering stays conditional in the copy, on the venue enabling
 * it in brief and on handing out the PIN in step 3, while reading the menu needs neither.
 */
export default landingPage({
  path: '/qr-code-ristorante',
  describes: ['src/service/tables'],
  hero: {
    eyebrow: 'QR code',
    title: 'QR code ristorante: genera e stampa in un click',
    lead: "Aggiungi un tavolo con il suo numero e il QR code è pronto, con il logo del locale al centro. L'ospite lo inquadra e legge il menu nel browser, senza scaricare e senza registrarsi.",
  },
  brief:
    'Ogni tavolo ha un indirizzo suo e un QR code suo, pronto in un secondo e scaricabile in PNG. Il codice porta sempre al menu del momento: se cambi un prezzo o un piatto, non ristampi niente. Da lì gli ospiti leggono il menu digitale e, se lo attivi, ordinano dal tavolo.',
  sections: [
    {
      id: 'seo-qr-how',
      title: 'Come funziona il QR code per il ristorante',
      cards: [
        {
          emoji: '⚡',
          title: 'Generazione immediata',
          desc: "Il codice nasce insieme al tavolo. Non c'è un sito esterno da visitare e non c'è un file da richiedere.",
        },
        {
          emoji: '📱',
          title: 'Nessuna app richiesta',
          desc: 'Basta la fotocamera del telefono: il menu si apre nel browser.',
        },
        {
          emoji: '🔄',
          title: 'Menu sempre aggiornato',
          desc: 'Il codice non contiene il menu, ci porta. Lo stesso adesivo vale per anni.',
        },
        {
          emoji: '🎯',
          title: 'Logo del locale al centro',
          desc: 'Si capisce subito di chi è, e si legge lo stesso.',
        },
      ],
    },
    {
      id: 'seo-qr-steps',
      title: 'Tre passi per attivare i QR sui tavoli',
      sub: 'Dal pannello alla stampa in pochi minuti.',
      steps: [
        { n: '01', title: 'Crea i tavoli', desc: 'Con i numeri che usate in sala.' },
        {
          n: '02',
          title: 'Scarica i PNG',
          desc: 'Uno per tavolo. Vanno bene anche per tovagliette ed espositori del Print Studio.',
        },
        {
          n: '03',
          title: 'Attacca e parti',
          desc: "Gli ospiti aprono il menu e, se dai loro il PIN, mandano l'ordine con il tavolo già scritto.",
        },
      ],
    },
  ],
  related:
    "Il codice apre il [menu digitale](/menu-digitale) e può raccogliere gli [ordini dal tavolo](/ordini-dal-tavolo). Se il menu è ancora di carta, parti dall'[importazione menu da foto](/importazione-menu-da-foto).",
  closing: {
    title: 'Crea subito i QR code per il tuo ristorante',
    text: 'Ti registri in pochi minuti e il primo codice è pronto.',
  },
});
