/*
 * Builds the landing page at /recensioni-google-ristorante, about inviting guests to leave a
 * Google review while they are still at the table. One record goes to landingPage when the module
 * loads, and the returned page is the default export. The text first argues for asking on the
 * spot, then walks through connecting the Google profile, and gives a whole section to what the
 * feature refuses to do. Those refusals are repeated in brief and in the questions, so the page
 * states its position on ratings in three places that must stay consistent.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * The invitation must not depend on the rating: the venue chooses whether to show it, never who
 * sees it according to the stars they would give, because Google's guidelines forbid holding back
 * low scores. Wording that suggests a filter, or a discount in exchange for a review, would
 * contradict the limits and the answers. The invitation appears once, after ordering or paying
 * from the table, with no reminder later; a guest who orders by voice is reached through the
 * printed code instead. A verified Google profile is a precondition, stated in brief and in the
 * second answer. In describes, one entry names a single .tsx file while the other names a folder.
 */
export default landingPage({
  path: '/recensioni-google-ristorante',
  describes: ['src/marketing/reviews', 'src/ordering/bill/GoogleReviewLink.tsx'],
  hero: {
    eyebrow: 'Recensioni',
    title: 'Recensioni Google: chiederle sul posto, mentre il cliente è ancora seduto',
    lead: "Tre giorni dopo, una recensione non la scrive quasi nessuno. Qui l'invito compare sul telefono di chi ha appena ordinato o pagato dal tavolo, e un tocco apre la pagina delle recensioni del locale: nessuna email, nessuna app, nessun account da creare.",
    ctaLabel: 'Attiva la richiesta di recensione',
    trustline: 'Collegamento diretto alla tua scheda Google',
  },
  brief:
    'La richiesta compare sul posto, appena si è ordinato o pagato dal tavolo, e con un tocco apre il modulo di recensione della scheda Google del locale, non i risultati di ricerca e non la mappa. Chi la attiva decide se mostrarla, mai chi scrive che cosa. Nessun passaggio intercetta i voti bassi, perché le linee guida di Google lo vietano. Serve una scheda verificata. Nei giorni dopo non parte nessun sollecito.',
  sections: [
    {
      id: 'rec-cosa',
      title: 'Perché sul posto funziona e per email no',
      cards: [
        {
          emoji: '⏰',
          title: 'La richiesta arriva quando il ricordo è fresco',
          desc: "Al tavolo, non con un'email giorni dopo. Una recensione si scrive in trenta secondi.",
        },
        {
          emoji: '👆',
          title: 'Un tocco e si apre la scheda giusta',
          desc: 'Il link porta dritto al modulo di recensione del locale, non alla ricerca e non alla mappa.',
        },
        {
          emoji: '📱',
          title: 'Nessuna app, nessun account nuovo',
          desc: "Chi ha Google sul telefono ha già fatto l'accesso.",
        },
        {
          emoji: '😊',
          title: 'Lo chiedi a chi è ancora al tavolo',
          desc: "L'invito compare a chi ha appena finito di ordinare o di pagare dal tavolo. Lo accendi e lo spegni quando vuoi.",
        },
        {
          emoji: '📆',
          title: 'Le recensioni recenti contano più delle vecchie',
          desc: 'Un flusso costante, anche piccolo, dice che il locale è vivo.',
        },
        {
          emoji: '🖨️',
          title: 'Anche stampato, per chi non ordina dal telefono',
          desc: 'Il codice può stare sul tavolo o alla cassa.',
        },
      ],
    },
    {
      id: 'rec-passi',
      title: 'Come si mette in piedi',
      sub: 'Un quarto d’ora, e poi lavora da solo.',
      steps: [
        {
          n: '01',
          title: 'Collega la tua scheda Google',
          desc: 'Nel profilo Google Business apri «Ottieni più recensioni», copia il link e incollalo nel pannello.',
        },
        {
          n: '02',
          title: 'Scegli dove far comparire l’invito',
          desc: 'Sul telefono di chi ha ordinato o pagato dal tavolo, e su un QR da stampare per il tavolo o per la cassa.',
        },
        {
          n: '03',
          title: 'Guarda quante arrivano e ritocca il momento',
          desc: 'Le conti sul profilo Google. Se restano poche, sposta il cartello o chiedilo a voce mentre porti il conto.',
        },
      ],
    },
    {
      id: 'rec-limiti',
      title: 'Cosa non fa, e non deve fare',
      cards: [
        {
          emoji: '⭐',
          title: 'Non filtra le stelle basse',
          desc: 'Nessun passaggio ferma chi sta per scrivere una recensione negativa.',
        },
        {
          emoji: '✍️',
          title: 'Non scrive recensioni',
          desc: 'Nessun testo suggerito al cliente.',
        },
        {
          emoji: '🔕',
          title: 'Non manda solleciti',
          desc: "L'invito compare una volta, sul posto. Le email successive appartengono al CRM, con i suoi consensi.",
        },
        {
          emoji: '🌐',
          title: 'Non mostra le recensioni sul tuo sito',
          desc: 'Il punteggio resta su Google. Nel menu del tavolo, se le accendi, ci sono le stelle che gli ospiti danno ai piatti.',
        },
      ],
    },
    {
      id: 'rec-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Si possono filtrare le recensioni negative?',
          a: "No. Il locale decide se mostrare l'invito, non che cosa la gente scrive.",
        },
        {
          q: 'Serve avere già la scheda Google?',
          a: "Sì: la scheda dell'attività deve esistere ed essere verificata. È gratuita e si crea su Google.",
        },
        {
          q: 'Si possono offrire sconti in cambio di una recensione?',
          a: 'Le linee guida di Google lo vietano. La leva è il momento in cui chiedi, non un premio.',
        },
        {
          q: 'Vale anche per hotel e stabilimenti balneari?',
          a: 'Sì, con il QR da stampare: in hotel va alla reception, per chi parte; in spiaggia al chiosco, per la fine della giornata.',
        },
        {
          q: 'Posso rispondere alle recensioni da qui?',
          a: 'No, le risposte si scrivono dal profilo Google.',
        },
      ],
    },
  ],
  closing: {
    title: 'Chiedi la recensione nel momento giusto',
    text: 'Ti registri in pochi minuti e colleghi la scheda dal pannello.',
  },
  related:
    "Il cartello con il QR sta bene alla [cassa](/cassa-ristorante); sul telefono l'invito compare dopo gli [ordini dal tavolo](/ordini-dal-tavolo). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
