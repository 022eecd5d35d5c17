/*
 * Supplies the landing page about printed menus: a single record goes through `landingPage` at
 * module load and comes out as the default export. Its argument rests on a distinction that runs
 * from the brief through the cards to the steps: a price list imported into the sheet matches the
 * menu, while graphics described in chat are drawn by the AI, text included, and need rereading.
 * The two images feed the hero, and `QUESTIONS` is the sole entry in the structured data graph. No
 * state or logic lives here.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import stampa from '../pictures/stampa.webp';
import stampaTelefono from '../pictures/stampa-telefono.webp';

export default landingPage({
  path: '/menu-da-stampare',
  describes: ['src/print'],
  hero: {
    eyebrow: 'Print Studio',
    title: 'Menu da stampare, generati dal menu vero',
    lead: 'Il menu di carta invecchia appena cambi un prezzo, e da quel giorno il tavolo ha due listini. Qui la carta nasce dal menu che gli ospiti leggono sul telefono: cambi il prezzo una volta, importi di nuovo il listino nel foglio e i due coincidono.',
    ctaLabel: 'Genera il tuo menu da stampare',
    trustline: 'File pronti per la stampa, in qualsiasi tipografia',
    pictures: {
      desk: stampa,
      phone: stampaTelefono,
      alt: 'Una tovaglietta disegnata su richiesta, nel formato scelto',
    },
  },
  brief:
    "Ci sono due strade. Nel foglio da comporre importi il listino, e piatti e prezzi sono esattamente quelli del menu: è la strada sicura per ciò che porta i prezzi. In chat descrivi la grafica e la disegna l'AI: va bene per tovagliette, sottobicchieri e tovaglie, ma i testi li disegna lei e può sbagliare una cifra, quindi si rileggono uno per uno prima di stampare. La stampa non è compresa: il file va in una tipografia qualsiasi o nella stampante dell'ufficio.",
  sections: [
    {
      id: 'stampa-cosa',
      title: 'Perché non impaginarlo a parte',
      cards: [
        {
          emoji: '📖',
          title: 'Carta che nasce dal menu vero',
          desc: 'Importi il listino nel foglio: nessun piatto da ricopiare, e nessun prezzo dimenticato.',
        },
        {
          emoji: '🖨️',
          title: 'Risoluzione da stampa',
          desc: 'Fino a 700 mm per lato, senza bordi sgranati.',
        },
        {
          emoji: '🍽️',
          title: 'Non solo menu',
          desc: 'Anche tovagliette, sottobicchieri e tovaglie.',
        },
        {
          emoji: '🎨',
          title: 'I colori e i caratteri del locale',
          desc: "Il progetto parte dal tema del tuo sito: il carattere dei titoli è quello che l'ospite vede sul telefono.",
        },
        {
          emoji: '💬',
          title: 'Descrivilo a parole',
          desc: "L'AI disegna la grafica che le racconti. Prezzi e allergeni che ci scrive vanno riletti.",
        },
        {
          emoji: '🔁',
          title: 'Cambia un prezzo? Si reimporta',
          desc: 'Togli il vecchio listino dal foglio e importi quello nuovo: il resto rimane al suo posto.',
        },
      ],
    },
    {
      id: 'stampa-passi',
      title: 'Dal formato al file',
      sub: "Solo il primo progetto prende un po' di tempo.",
      steps: [
        {
          n: '01',
          title: 'Scegli il formato',
          desc: 'Menu da tavolo, tovaglietta, sottobicchiere o tovaglia: è il formato a dire quanto ci sta.',
        },
        {
          n: '02',
          title: 'Componi',
          desc: 'Con i prezzi, importa il listino nel foglio e disponilo. Senza, puoi anche descrivere la grafica a parole.',
        },
        {
          n: '03',
          title: 'Genera il file',
          desc: 'Esce alla risoluzione giusta. Prima di stamparne cinquecento, rileggilo.',
        },
      ],
    },
    {
      id: 'stampa-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '🚚',
          title: 'Non stampa e non spedisce',
          desc: 'Il file lo porti dove preferisci.',
        },
        {
          emoji: '✂️',
          title: 'Non conosce le lavorazioni della tipografia',
          desc: 'Il file ha un formato standard: pieghe, plastificazioni e rilievi si concordano lì.',
        },
        {
          emoji: '🧑\u200D🎨',
          title: 'Non sostituisce un grafico',
          desc: "Per un'identità da inventare serve una persona.",
        },
        {
          emoji: '📕',
          title: 'Non fa libri',
          desc: 'Una facciata o due, non un fascicolo di venti pagine.',
        },
      ],
    },
    {
      id: 'stampa-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Che file ottengo?',
          a: 'Un file in risoluzione da stampa, pronto da mandare in tipografia.',
        },
        {
          q: 'Posso usare una mia grafica?',
          a: 'Sì, come immagine. Nel foglio ci vanno anche il listino importato, altre immagini e testo libero.',
        },
        {
          q: 'Dove lo stampo?',
          a: 'Dove vuoi. Orvetta genera il file, la stampa è una scelta tua.',
        },
        {
          q: 'Serve anche a hotel e stabilimenti balneari?',
          a: 'Sì: il menu della colazione per gli uni, il listino di noleggi e bar per gli altri.',
        },
        {
          q: 'Posso metterci il QR del menu digitale?',
          a: 'Sì, così dalla carta si passa al telefono.',
        },
      ],
    },
  ],
  closing: { title: 'Smetti di ricopiare il menu a mano' },
  related:
    "I contenuti vengono dal [menu digitale](/menu-digitale) e sulla carta può stare il [QR code del tavolo](/qr-code-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
