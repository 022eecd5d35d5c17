/*
 * Builds the Italian landing page about a venue's events by passing one object literal to
 * landingPage and exporting the result as the module's default. The call runs once, when the
 * module is first imported, and the text is all literal, so nothing here depends on a request or
 * on venue data. The copy moves from why a page beats a post, to how to publish one, to what
 * events don't do, and ends with the questions. QUESTIONS is the sole entry in the structured data
 * graph, and no screenshots are imported.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * Several promises appear more than once and have to change together. A past event leaving the
 * calendar while its page stays reachable is stated in the brief and again in the answers; the
 * absence of named tickets and numbered seats is in the brief, the limits cards and the first
 * answer. The deposit through the booking form is worded as still to come, so that card goes stale
 * once it exists. Entries in describes are plain strings, not imports, so renaming that folder
 * does not update them. Links in related are written inline as a label in square brackets followed
 * by a path.
 */
export default landingPage({
  path: '/eventi-ristorante',
  describes: ['src/marketing/events'],
  hero: {
    eyebrow: 'Eventi',
    title: 'Eventi del locale: una pagina che resta, non un post che scorre',
    lead: 'Ogni serata ha un indirizzo suo nel calendario pubblico degli eventi, con data, mappa e locandina. Così la trova anche chi cerca sul web, e non solo chi ti segue.',
    ctaLabel: 'Pubblica la tua prima serata',
    trustline: 'Nessuna piattaforma di ticketing da pagare',
  },
  brief:
    'La pagina di un evento è un indirizzo stabile, non un post che dopo due giorni non trova più nessuno. Dice che cosa succede, quando e dove, e quali locali ci sono, ognuno con il suo pulsante per prenotare. Passata la data esce dal calendario in evidenza, ma la pagina resta raggiungibile. Se i posti sono limitati si raccolgono prenotazioni, senza biglietti nominativi e senza posti numerati.',
  sections: [
    {
      id: 'eventi-cosa',
      title: 'Perché una pagina batte un post',
      cards: [
        {
          emoji: '🔗',
          title: 'Un indirizzo da mandare',
          desc: 'Lo stesso link va nelle chat, nelle storie e sulla locandina, e non scade.',
        },
        {
          emoji: '🗓️',
          title: 'Il calendario è pubblico',
          desc: 'Le prossime settimane si vedono senza seguire un profilo social, comune per comune.',
        },
        {
          emoji: '🔎',
          title: 'I motori di ricerca la leggono',
          desc: "Ha un titolo, un luogo e una locandina suoi, anche nell'anteprima dei link.",
        },
        {
          emoji: '📍',
          title: 'La mappa, e il posto giusto',
          desc: "L'indirizzo è sulla pagina, con la mappa accanto.",
        },
        {
          emoji: '🎟️',
          title: 'Si può chiedere di prenotare',
          desc: "Accanto al tuo locale c'è il pulsante che porta al modulo di prenotazione.",
        },
        {
          emoji: '🔁',
          title: 'Alle fiere e alle sagre ti iscrivi',
          desc: "Cerchi l'evento già pubblicato e indichi dove ti troveranno, con il menu che porti.",
        },
      ],
    },
    {
      id: 'eventi-passi',
      title: 'Dalla serata in mente alla pagina online',
      sub: 'Cinque minuti, e il link è pronto da mandare.',
      steps: [
        {
          n: '01',
          title: 'Scrivi che cosa succede, quando e per chi',
          desc: "Un titolo, la data, l'ora e due righe vere.",
        },
        {
          n: '02',
          title: 'Aggiungi la locandina',
          desc: "È anche l'anteprima che si vede quando mandi il link in una chat.",
        },
        {
          n: '03',
          title: 'Riserva dei tavoli alla serata, se i posti sono pochi',
          desc: "Un tavolo si può legare all'evento: chi prenota dalla sua pagina trova quelli.",
        },
      ],
    },
    {
      id: 'eventi-limiti',
      title: 'Cosa gli eventi non fanno',
      cards: [
        {
          emoji: '🎫',
          title: 'Non emettono biglietti nominativi',
          desc: "Nessun posto numerato e nessun codice da controllare all'ingresso: solo prenotazioni.",
        },
        {
          emoji: '📣',
          title: 'Non pubblicano sui social al posto tuo',
          desc: 'La pagina si condivide. Programmare i post è un altro strumento.',
        },
        {
          emoji: '💶',
          title: 'Non incassano biglietti',
          desc: "Per una serata a pagamento, la caparra con il modulo di prenotazione è in arrivo. Oggi raccogli le presenze e incassi al locale; non c'è una vendita di biglietti separata dal conto.",
        },
        {
          emoji: '🔕',
          title: 'Non avvisano da soli chi è già venuto',
          desc: 'Quella è una campagna del CRM, e serve il consenso giusto.',
        },
      ],
    },
    {
      id: 'eventi-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Serve una piattaforma di biglietteria a pagamento?',
          a: 'No: la pagina è compresa, e le prenotazioni arrivano nel tuo pannello. Se ti servono biglietti nominativi e posti numerati, serve uno strumento fatto per quello.',
        },
        {
          q: 'Gli eventi passati spariscono?',
          a: 'Escono dal calendario in evidenza. La pagina resta raggiungibile.',
        },
        {
          q: 'Posso mettere una locandina?',
          a: "Sì, e diventa l'anteprima quando il link viene condiviso.",
        },
        {
          q: 'Vale anche per hotel e stabilimenti balneari?',
          a: 'Sì: aperitivi in spiaggia, musica sotto gli ombrelloni, degustazioni in hotel.',
        },
        {
          q: 'Si sincronizza con il calendario di Google?',
          a: "No, non c'è una sincronizzazione con calendari esterni.",
        },
      ],
    },
  ],
  closing: { title: 'Fai trovare le tue serate a chi non ti segue' },
  related:
    "Le serate portano al [sito del locale](/sito-web-ristorante) e raccolgono [prenotazioni](/prenotazioni-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
