/*
 * Defines the landing page at `/crm-ristorante` as one data record and exports the component that
 * `landingPage` makes from it. The record holds text and structure only: `LandingPage` draws the
 * sections in array order and turns the link markup in the texts into inline content, while the
 * whole record also goes to `landingMeta` for the page's metadata. The sections move from what the
 * CRM does, through three steps, to its limits and the questions.
 */
import { landingPage } from './LandingPage';
import { QUESTIONS } from './landingRecord';

/**
 * Several promises are made more than once and have to change together. Email as the only channel
 * is stated in the brief, in the limits and in the questions; consent kept apart from the booking
 * address is in the brief, the first step and the first question. The card with three numbers
 * relies on the order in its own title, since its text calls the third one the most telling, and
 * the brief and the last step also point to unsubscriptions. Section ids serve as React keys, so
 * they must differ within the page. With `relatedLast` the links follow the closing call to action
 * instead of preceding it.
 */
export default landingPage({
  path: '/crm-ristorante',
  hero: {
    eyebrow: 'CRM',
    title: 'CRM per ristoranti: parlare ai clienti che hai già',
    lead: 'La rubrica si riempie da sola con chi prenota e chi ordina. I segmenti nascono da ciò che le persone hanno fatto davvero, e un messaggio parte solo verso chi ha dato il consenso per quello scopo. Nessuna lista comprata, nessun invio a chi ha detto di no.',
    ctaLabel: 'Apri la rubrica del tuo locale',
    trustline: 'Consensi tracciati, disiscrizione sempre disponibile',
  },
  brief:
    'Il CRM di un ristorante raccoglie i clienti che ha già, dalle prenotazioni e dalla raccolta punti, e li divide in base a ciò che hanno fatto. Il consenso al marketing è una spunta a parte, diversa dall’indirizzo lasciato per confermare una prenotazione: senza, a quel contatto si scrive solo per il servizio. Le campagne partono per email, e il numero da guardare è quello delle disiscrizioni.',
  sections: [
    {
      id: 'crm-cosa',
      title: 'Cosa ci fai davvero',
      cards: [
        {
          emoji: '📇',
          title: 'Una rubrica che si riempie da sola',
          desc: 'Chi prenota e chi entra nella raccolta punti è già lì, senza ricopiare nulla.',
        },
        {
          emoji: '🎯',
          title: 'Segmenti fatti di fatti',
          desc: 'Chi viene solo a pranzo, chi prenota sempre il venerdì, chi non si vede da novanta giorni. Si aggiornano da soli.',
        },
        {
          emoji: '📝',
          title: 'Modelli da riusare',
          desc: 'Scrivi il messaggio una volta: i campi si riempiono con il nome giusto.',
        },
        {
          emoji: '✋',
          title: 'L’invio si ferma dove deve',
          desc: 'Chi ritira il consenso esce dalla lista, e non ci rientra per sbaglio alla campagna dopo.',
        },
        {
          emoji: '📬',
          title: 'Consegnate, aperte, disiscritte',
          desc: 'Tre numeri per ogni invio. Il terzo è quello che dice di più.',
        },
        {
          emoji: '🎂',
          title: 'Le ricorrenze, pronte prima',
          desc: 'Prepari il messaggio in anticipo e parte quando decidi tu.',
        },
      ],
    },
    {
      id: 'crm-passi',
      title: 'Dal primo contatto al primo messaggio',
      sub: 'Il primo invio conviene farlo piccolo.',
      steps: [
        {
          n: '01',
          title: 'Lascia che la rubrica si riempia',
          desc: 'Prenotazioni e punti portano i contatti. Il consenso a ricevere messaggi è una spunta a parte, che il cliente dà dalla sua area.',
        },
        {
          n: '02',
          title: 'Costruisci un segmento stretto',
          desc: 'Per esempio chi è venuto almeno due volte e manca da tre mesi.',
        },
        {
          n: '03',
          title: 'Manda un messaggio che dice una cosa sola',
          desc: 'Poi guarda le disiscrizioni: se salgono, era di troppo.',
        },
      ],
    },
    {
      id: 'crm-limiti',
      title: 'Cosa il CRM non fa',
      cards: [
        {
          emoji: '🧲',
          title: 'Non ti dà contatti che non hai',
          desc: 'Nessuna lista di potenziali clienti della zona, da comprare o da noleggiare.',
        },
        {
          emoji: '📵',
          title: 'Non manda SMS',
          desc: 'L’email è l’unico canale, sia per le promozioni sia per il servizio.',
        },
        {
          emoji: '🧪',
          title: 'Non fa test A/B',
          desc: 'Su qualche centinaio di contatti la differenza non vorrebbe dire nulla.',
        },
        {
          emoji: '⚖️',
          title: 'Non ti mette in regola al posto tuo',
          desc: 'I consensi sono tracciati e i dati si cancellano. Informativa e finalità restano del locale, che è titolare del trattamento.',
        },
      ],
    },
    {
      id: 'crm-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Serve il consenso per scrivere ai clienti?',
          a: 'Sì, raccolto per quello scopo. L’indirizzo dato per una prenotazione serve alla prenotazione, non alle promozioni.',
        },
        {
          q: 'Posso importare una lista che ho già?',
          a: 'Tecnicamente sì. Conta se quelle persone hanno dato il consenso: se non lo sai, meglio lasciarle fuori.',
        },
        {
          q: 'Su quale canale partono le campagne?',
          a: 'Solo per email. La messaggistica istantanea non è disponibile per le campagne.',
        },
        {
          q: 'Ogni quanto conviene scrivere?',
          a: 'Molto meno di quanto si pensi: circa una volta al mese al massimo, e quando c’è qualcosa da dire.',
        },
        {
          q: 'I contatti restano miei?',
          a: 'Sì, il titolare è il tuo locale. Li esporti quando vuoi e, se un cliente chiede di essere cancellato, lo fai dal pannello senza passare dall’assistenza.',
        },
      ],
    },
  ],
  closing: { title: 'Il cliente migliore è quello che è già venuto' },
  related:
    'I contatti arrivano dalle [prenotazioni](/prenotazioni-ristorante) e dalla [raccolta punti](/programma-fedelta-ristorante). L’elenco completo è in [tutte le funzioni](/funzioni).',
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
