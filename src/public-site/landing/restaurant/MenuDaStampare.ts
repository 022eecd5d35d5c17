import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import stampa from '../pictures/stampa.webp';

export default landingPage({
  path: '/menu-da-stampare',
  hero: {
    eyebrow: 'Print Studio',
    title: 'Menu da stampare, generati dal menu vero',
    lead: 'Il menu di carta invecchia appena cambi un prezzo, e da quel giorno il tavolo ha due listini. Qui la carta nasce dal menu che gli ospiti leggono sul telefono: cambi il prezzo una volta, rigeneri il file e i due coincidono di nuovo.',
    ctaLabel: 'Genera il tuo menu da stampare',
    trustline: 'File pronti per la stampa, in qualsiasi tipografia',
    pictures: { desk: stampa, alt: 'Una tovaglietta disegnata su richiesta, nel formato scelto' },
  },
  brief:
    "Piatti, prezzi e descrizioni sono quelli che hai già inserito, quindi carta e telefono non mostrano mai due listini. Menu, tovagliette, sottobicchieri e tovaglie escono con i colori e i caratteri del locale, in risoluzione da tipografia fino a 700 mm per lato. La stampa non è compresa: il file va in una tipografia qualsiasi o nella stampante dell'ufficio.",
  sections: [
    {
      id: 'stampa-cosa',
      title: 'Perché non impaginarlo a parte',
      cards: [
        {
          emoji: '📖',
          title: 'Carta che nasce dal menu vero',
          desc: 'Nessun piatto da ricopiare, e nessun prezzo dimenticato.',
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
          desc: "L'assistente propone un'impaginazione a partire da ciò che gli racconti.",
        },
        {
          emoji: '🔁',
          title: 'Cambia un prezzo? Un clic',
          desc: "Rigeneri il file: l'impaginazione resta la tua.",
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
          desc: 'Trascina i blocchi, oppure descrivi il risultato a parole e correggi la proposta.',
        },
        {
          n: '03',
          title: 'Genera il file',
          desc: 'Esce alla risoluzione giusta. Dopo un cambio di prezzo lo rigeneri.',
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
          a: 'Come immagine di sfondo, sì. Sopra ci vanno blocchi del menu, immagini caricate e testo libero; i piatti restano quelli del menu vero.',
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
