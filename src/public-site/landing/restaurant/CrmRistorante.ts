/*
 * Sets out the page on writing to a restaurant's existing customers, passing one literal to
 * landingPage and exporting what comes back. The argument runs through consent: contacts enter
 * with the loyalty card, are grouped by what they did, and receive promotions only after a
 * separate opt-in. Cards, steps, limits and answers each restate part of that chain, so a change
 * in one rule usually touches several strings. It imports no pictures and its graph carries
 * QUESTIONS alone, which makes it the plainest of the four pages in shape.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * An address left for a booking does not count as marketing consent: without the opt-in, that
 * contact gets service messages only. Keep this distinction in brief, step 01 and the first
 * answers, or the page would promise mailings the rule excludes. Email is named as the sole
 * channel in the brief, a limit card and an answer, so adding another means editing all three. The
 * segment of people unseen for over two months appears in both a card and a step. Opens and clicks
 * are not counted, which is why the copy points to unsubscribes as the figure to watch. Links in
 * related are plain strings, so a renamed path must be corrected by hand.
 */
export default landingPage({
  path: '/crm-ristorante',
  describes: ['src/marketing/crm'],
  hero: {
    eyebrow: 'CRM',
    title: 'CRM per ristoranti: parlare ai clienti che hai già',
    lead: 'La rubrica si riempie da sola con chi apre la tua carta fedeltà. I segmenti nascono da ciò che le persone hanno fatto davvero, e un messaggio parte solo verso chi ha dato il consenso per quello scopo. Nessuna lista comprata, nessun invio a chi ha detto di no.',
    ctaLabel: 'Apri la rubrica del tuo locale',
    trustline: 'Consensi tracciati, disiscrizione sempre disponibile',
  },
  brief:
    "Il CRM di un ristorante raccoglie i clienti che ha già, quelli della raccolta punti, e li divide in base a ciò che hanno fatto. Il consenso al marketing è una spunta a parte, diversa dall'indirizzo lasciato per confermare una prenotazione: senza, a quel contatto si scrive solo per il servizio. Le campagne partono per email, e il numero da guardare è quello delle disiscrizioni.",
  sections: [
    {
      id: 'crm-cosa',
      title: 'Cosa ci fai davvero',
      cards: [
        {
          emoji: '📇',
          title: 'Una rubrica che si riempie da sola',
          desc: 'Chi entra nella raccolta punti è già lì, senza ricopiare nulla.',
        },
        {
          emoji: '🎯',
          title: 'Segmenti fatti di fatti',
          desc: "Chi è venuto nell'ultimo mese, chi non si vede da oltre due, chi ha più punti della media. Si aggiornano da soli.",
        },
        {
          emoji: '📝',
          title: 'Modelli da riusare',
          desc: 'Scrivi il messaggio una volta: i campi si riempiono con il nome giusto.',
        },
        {
          emoji: '✋',
          title: "L'invio si ferma dove deve",
          desc: 'Chi ritira il consenso esce dalla lista, e non ci rientra per sbaglio alla campagna dopo.',
        },
        {
          emoji: '📬',
          title: 'Che cosa hai mandato, e chi ha detto basta',
          desc: 'Ogni invio resta in elenco con la sua data, e in rubrica vedi chi si è disiscritto. È il numero che dice di più.',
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
          desc: 'La carta fedeltà porta i contatti. Il consenso a ricevere messaggi è una spunta a parte, che il cliente dà dalla sua area.',
        },
        {
          n: '02',
          title: 'Scegli un segmento stretto',
          desc: "Per esempio chi non si vede da oltre due mesi. Poi togli a mano chi non c'entra.",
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
          desc: "L'email è l'unico canale, sia per le promozioni sia per il servizio.",
        },
        {
          emoji: '🧪',
          title: "Non dice chi ha aperto l'email",
          desc: 'Puoi provare due oggetti, ma aperture e click non vengono contati: su qualche centinaio di contatti la differenza non vorrebbe dire nulla.',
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
          a: "Sì, raccolto per quello scopo. L'indirizzo dato per una prenotazione serve alla prenotazione, non alle promozioni.",
        },
        {
          q: 'Posso importare una lista che ho già?',
          a: 'No. In rubrica entra chi apre la carta fedeltà, e il consenso alle promozioni lo dà il cliente dal suo account.',
        },
        {
          q: 'Su quale canale partono le campagne?',
          a: 'Solo per email. La messaggistica istantanea non è disponibile per le campagne.',
        },
        {
          q: 'Ogni quanto conviene scrivere?',
          a: "Molto meno di quanto si pensi: circa una volta al mese al massimo, e quando c'è qualcosa da dire.",
        },
        {
          q: 'I contatti restano miei?',
          a: 'Sì, il titolare è il tuo locale. Chi non vuole più email si disiscrive dal link in fondo a ognuna, e i suoi dati li cancella dal proprio account.',
        },
      ],
    },
  ],
  closing: { title: 'Il cliente migliore è quello che è già venuto' },
  related:
    "Chi arriva con le [prenotazioni](/prenotazioni-ristorante) entra in rubrica con la [raccolta punti](/programma-fedelta-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
