import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

export default landingPage({
  path: '/eventi-ristorante',
  hero: {
    eyebrow: 'Eventi',
    title: 'Eventi del locale: una pagina che resta, non un post che scorre',
    lead: 'Ogni serata ha un indirizzo suo sul sito del locale, con data, mappa e locandina scritte nel formato che i motori di ricerca riconoscono. Così la trova anche chi cerca sul web, e non solo chi ti segue.',
    ctaLabel: 'Pubblica la tua prima serata',
    trustline: 'Nessuna piattaforma di ticketing da pagare',
  },
  brief:
    'La pagina di un evento è un indirizzo stabile sul sito del locale, non un post che dopo due giorni non trova più nessuno. Nome, data, ora e luogo sono dichiarati nel formato dei motori di ricerca, così la serata può comparire nei risultati con il suo giorno accanto. Quando è passata esce dal calendario in evidenza, ma la pagina resta raggiungibile. Se i posti sono limitati si raccolgono prenotazioni, senza biglietti nominativi e senza posti numerati.',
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
          title: 'Il calendario sta sul tuo sito',
          desc: 'Le prossime settimane si vedono senza seguire un profilo social.',
        },
        {
          emoji: '🔎',
          title: 'I motori capiscono che è un evento',
          desc: 'Data, luogo e nome sono dichiarati nel formato che Google riconosce.',
        },
        {
          emoji: '📍',
          title: 'La mappa, e il posto giusto',
          desc: "L'indirizzo del locale è sulla pagina, con la mappa accanto.",
        },
        {
          emoji: '🎟️',
          title: 'Si può chiedere di prenotare',
          desc: 'Una serata con posti limitati porta al modulo di prenotazione.',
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
          title: 'Collega la prenotazione, se i posti sono pochi',
          desc: 'Chi legge arriva al modulo senza cercarlo.',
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
          a: 'No: pagina e prenotazioni vivono sul sito del locale. Se ti servono biglietti nominativi e posti numerati, serve uno strumento fatto per quello.',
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
          a: "I motori di ricerca leggono la pagina come un evento, ma non c'è una sincronizzazione automatica con calendari esterni.",
        },
      ],
    },
  ],
  closing: { title: 'Fai trovare le tue serate a chi non ti segue' },
  related:
    "Le serate vivono sul [sito del locale](/sito-web-ristorante) e raccolgono [prenotazioni](/prenotazioni-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
