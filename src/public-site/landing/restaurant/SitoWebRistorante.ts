/*
 * Builds the landing page for a restaurant website by handing one literal record to `landingPage`.
 * The record runs from the hero and the brief through a section of cards and a section of steps to
 * the links and the closing. It is put together once, when the module loads, and the result is the
 * default export. The one computed piece of text is the sample address in the brief, which comes
 * from `publicRestaurantUrl`.
 */
import { publicRestaurantUrl } from '../../../core/page/platformAddresses';
import { landingPage } from '../LandingPage';

/**
 * The brief is a template literal so that the sample address for `pizzeria-mario` follows whatever
 * format `publicRestaurantUrl` produces; typed by hand, it would go stale when that format
 * changes. Links inside `related` are written as `[label](/path)`, the same form that `asLink`
 * produces for the town pages, so the brackets are syntax and must stay balanced. This record has
 * no questions section and passes no `structuredData`, unlike the statistics and kiosk pages,
 * which have both.
 */
export default landingPage({
  path: '/sito-web-ristorante',
  describes: ['src/site'],
  hero: {
    eyebrow: 'Sito web',
    title: 'Sito web ristorante: online in pochi minuti con Orvetta',
    lead: 'Il sito del tuo locale è una pagina pubblica con menu, contatti e prenotazioni, che usa i dati che hai già inserito. Lo compone il server, quindi i motori di ricerca lo leggono per intero.',
  },
  brief: `Il sito sta all'indirizzo che scegli quando ti registri, per esempio ${publicRestaurantUrl('pizzeria-mario')}. Ha i suoi meta tag, i dati strutturati e un indirizzo che si legge: non è un'applicazione che si carica nel browser. Menu, modulo di prenotazione e QR dei tavoli fanno parte dello stesso sito. La configurazione guidata con l'AI richiede in media circa un'ora.`,
  sections: [
    {
      id: 'seo-site-includes',
      title: 'Tutto quello che include il sito web per il tuo ristorante',
      cards: [
        {
          emoji: '🌐',
          title: 'Sito pubblico incluso',
          desc: "Nasce con la registrazione, all'indirizzo che porta il nome del locale.",
        },
        {
          emoji: '📖',
          title: 'Menu digitale integrato',
          desc: 'È lo stesso dei tavoli: cambi un prezzo e il sito lo sa già.',
        },
        {
          emoji: '🔎',
          title: 'SEO ottimizzato per Google',
          desc: 'Pagine composte dal server, meta tag, dati strutturati e indirizzi leggibili.',
        },
        {
          emoji: '🎨',
          title: 'Personalizzabile',
          desc: 'Colori, caratteri, immagine di apertura e le pagine «Chi siamo» e «Contatti».',
        },
        {
          emoji: '📅',
          title: 'Prenotazioni integrate',
          desc: 'Fasce orarie, coperti massimi e turni, senza un servizio esterno.',
        },
        {
          emoji: '🖨️',
          title: 'Print Studio',
          desc: "Tovagliette, menu di carta ed espositori da tavolo, composti con l'AI da listino, logo e QR.",
        },
      ],
    },
    {
      id: 'seo-site-steps',
      title: 'Come ottieni il sito del tuo locale',
      sub: 'Registrazione, onboarding guidato e pubblicazione.',
      steps: [
        { n: '01', title: 'Registrati', desc: 'Scegli il nome breve del locale: diventa il suo indirizzo.' },
        {
          n: '02',
          title: 'Onboarding con AI',
          desc: "Nove o dieci passi per tema, testi e pagine. L'AI scrive a partire dalle tue risposte.",
        },
        {
          n: '03',
          title: 'Pubblica e condividi',
          desc: "Controlli l'anteprima, pubblichi e mandi il link.",
        },
      ],
    },
  ],
  related:
    "Nel sito trovano posto le [prenotazioni online](/prenotazioni-ristorante). Per riempirlo in fretta c'è l'[importazione menu da foto](/importazione-menu-da-foto); che cosa vede l'ospite lo racconta il [menu digitale completo](/menu-digitale).",
  closing: {
    title: 'Porta il tuo ristorante online oggi',
    text: 'La registrazione dura pochi minuti e il tuo indirizzo esiste subito.',
  },
});
