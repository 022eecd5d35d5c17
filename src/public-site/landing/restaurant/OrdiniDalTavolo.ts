/*
 * Builds the landing page at /ordini-dal-tavolo, which explains how a seated guest orders from a
 * phone and how the order reaches the venue's panel. The record passed to landingPage is shorter
 * than on pages with common questions: one section of steps, one of cards, and no structuredData,
 * since there is no questions section to go with it. The result is created at module load and
 * exported as default.
 */
import { landingPage } from '../LandingPage';
import ordini from '../pictures/ordini.webp';
import ospite from '../pictures/ospite.webp';

/**
 * Payment by phone is announced as still to come in both brief and the last benefits card, so the
 * two strings have to change together once it opens; until then the copy has the bill closed at
 * the till. The PIN in step 3 is a precondition for ordering, not for reading the menu: a guest
 * can scan and browse, but needs the code from the staff to send the order. The desk picture,
 * ordini.webp, is also used by the kitchen monitor page, so replacing that file changes both
 * pages.
 */
export default landingPage({
  path: '/ordini-dal-tavolo',
  describes: ['src/ordering/table', 'src/service/orders'],
  hero: {
    eyebrow: 'Ordini al tavolo',
    title: "Ordini dal tavolo: l'ospite sceglie, la cucina riceve",
    lead: "Chi è seduto inquadra il QR, sfoglia il menu con foto, allergeni e prezzi e manda l'ordine. Non installa niente e non si registra. Tu lo vedi arrivare nel pannello in tempo reale.",
    pictures: {
      desk: ordini,
      phone: ospite,
      alt: 'Gli ordini dei tavoli che arrivano nel pannello del locale',
    },
  },
  brief:
    "L'ospite inquadra il QR del tavolo, sfoglia il menu e ordina dal suo telefono, senza app e senza registrazione. L'ordine arriva subito nel pannello, e fra sala e cucina non c'è niente da ricopiare. Non tratteniamo una percentuale sul valore. Il conto si chiude in cassa; il pagamento dal telefono, con lo scontrino elettronico, è in arrivo.",
  sections: [
    {
      id: 'seo-orders-how',
      title: 'Come ordina un ospite',
      steps: [
        { n: '1', title: 'Inquadra il QR', desc: 'Quello sul tavolo, con la fotocamera del telefono.' },
        {
          n: '2',
          title: 'Sfoglia il menu',
          desc: 'Con le foto, gli allergeni e i prezzi, e le categorie per arrivare prima.',
        },
        {
          n: '3',
          title: 'Ordina',
          desc: "Scrive il PIN che gli dà il personale, e l'ordine compare nel pannello con il numero del tavolo.",
        },
      ],
    },
    {
      id: 'seo-orders-benefits',
      title: 'Che cosa cambia in sala',
      cards: [
        {
          emoji: '✅',
          title: 'Meno errori',
          desc: "L'ordine lo scrive chi lo mangerà, e in cucina arriva così com'è.",
        },
        {
          emoji: '🏃',
          title: 'Più tavoli, le stesse persone',
          desc: 'Chi è in sala porta i piatti invece di fare la spola con il blocchetto.',
        },
        {
          emoji: '📈',
          title: 'Scontrino medio più alto',
          desc: 'Una foto e un secondo giro senza aspettare nessuno si fanno sentire.',
        },
        {
          emoji: '🚫',
          title: 'Nessuna percentuale sugli ordini',
          desc: "L'incasso è tuo. Il pagamento dal telefono, con il suo scontrino elettronico, è in arrivo.",
        },
      ],
    },
  ],
  related:
    "Si comincia dai [QR code dei tavoli](/qr-code-ristorante) e dal [menu digitale](/menu-digitale). Per sushi e buffet c'è anche la modalità **all you can eat**.",
  closing: { title: 'Attiva oggi gli ordini dal tavolo' },
});
