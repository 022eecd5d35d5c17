/*
 * Builds the landing page about restaurant statistics from one literal record passed to
 * `landingPage` at module load. Two imported pictures, one for desktop and one for phone, go into
 * the hero and share a single alternative text. The sections then move from what the numbers
 * answer, through how to act on them, to what they leave out, and end with questions. `QUESTIONS`
 * is placed in the structured data graph next to that questions section.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import statistiche from '../pictures/statistiche.webp';
import statisticheTelefono from '../pictures/statistiche-telefono.webp';

/**
 * The texts keep one distinction that edits must preserve: sales, hours and dishes come from
 * recorded orders, while margin and VAT for the period are called estimates. The trustline, the
 * brief and the first answer each state part of this, so they change together. The heat map card
 * speaks of seven days by twenty-four hours, which makes 168 cells. The average receipt card rests
 * on simple division: 1000 euros from 40 orders is 25 each, and the same 1000 from 50 orders is
 * 20, so equal takings can hide more guests spending less.
 */
export default landingPage({
  path: '/statistiche-ristorante',
  describes: ['src/backoffice/statistics'],
  hero: {
    eyebrow: 'Statistiche',
    title: 'Statistiche del ristorante: cosa rende, cosa gira a vuoto',
    lead: 'Il piatto che esce di più non è sempre quello che regge il conto. Qui vendite e margine stanno insieme, e i numeri vengono dagli ordini veri.',
    ctaLabel: 'Guarda i tuoi numeri',
    trustline: 'Dati dagli ordini registrati; le stime portano il loro nome',
    pictures: {
      desk: statistiche,
      phone: statisticheTelefono,
      alt: 'Le statistiche del locale: ordini, incasso e scontrino medio del periodo',
    },
  },
  brief:
    'Vendite, ore e piatti vengono dagli ordini registrati: un ordine che non passa dal programma è un coperto che manca nei rapporti. Quanto è stato incassato si legge quando apre il pagamento online, che è in arrivo; margine e IVA del periodo sono stime, e lo dicono. La mappa di calore mostra in quali giorni e in quali ore arrivano gli ordini. I piatti si dividono per popolarità e margine nei quattro quadranti del menu engineering. Ordini e prenotazioni si esportano in un foglio di calcolo.',
  sections: [
    {
      id: 'stat-cosa',
      title: 'Le domande a cui risponde',
      cards: [
        {
          emoji: '🔥',
          title: 'La mappa di calore della settimana',
          desc: 'Sette giorni per ventiquattro ore: più una casella è scura, più ordini sono arrivati.',
        },
        {
          emoji: '⭐',
          title: 'Popolarità per margine, nei quattro quadranti',
          desc: "Le stelle vendono e rendono, i cavalli vendono e non rendono, gli enigmi rendono ma si scelgono poco, i cani né l'uno né l'altro.",
        },
        {
          emoji: '🕗',
          title: 'Le fasce orarie vere, non quelle che credi',
          desc: "La stessa mappa mostra anche l'incasso, ora per ora.",
        },
        {
          emoji: '🧾',
          title: 'Scontrino medio e ordini, non solo il totale',
          desc: 'Un incasso uguale può voler dire più gente che spende meno.',
        },
        {
          emoji: '📅',
          title: 'Confronti con il periodo di prima',
          desc: 'Accanto a ordini, incasso e scontrino medio leggi di quanto sono saliti o scesi.',
        },
        {
          emoji: '📤',
          title: 'Esportabile per il commercialista',
          desc: 'Ordini e prenotazioni in un foglio di calcolo, con le date scelte da te.',
        },
      ],
    },
    {
      id: 'stat-passi',
      title: 'Come si passa dai numeri a una decisione',
      sub: 'Il rischio dei rapporti è guardarli e non farne niente.',
      steps: [
        {
          n: '01',
          title: 'Parti da una domanda, non dal cruscotto',
          desc: '«Perché il martedì rende poco?» porta da qualche parte. «Come va?» no.',
        },
        {
          n: '02',
          title: 'Guarda insieme vendite e margine dello stesso piatto',
          desc: 'Un piatto che rende bene e nessuno ordina ha un problema di prezzo o di descrizione.',
        },
        {
          n: '03',
          title: 'Cambia una cosa sola e rimisura',
          desc: 'Se ne cambi tre, non saprai quale ha funzionato.',
        },
      ],
    },
    {
      id: 'stat-limiti',
      title: 'Cosa le statistiche non fanno',
      cards: [
        {
          emoji: '🔮',
          title: 'Non prevedono il futuro',
          desc: 'Dicono che cosa è successo.',
        },
        {
          emoji: '👥',
          title: 'Non giudicano il personale',
          desc: 'Nessuna classifica e nessun tempo per cameriere.',
        },
        {
          emoji: '❓',
          title: 'Non spiegano il perché',
          desc: 'Mostrano che il giovedì è calato. La partita in TV la conosci tu.',
        },
        {
          emoji: '🏪',
          title: 'Non ti confrontano con i concorrenti',
          desc: 'I numeri degli altri locali non ci sono, e i tuoi non vanno a loro.',
        },
      ],
    },
    {
      id: 'stat-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Da dove arrivano i numeri?',
          a: 'Dagli ordini registrati, e dai pagamenti quando passano dal pannello. Ciò che non passa dal programma non compare.',
        },
        {
          q: 'I dati dei clienti sono nominativi?',
          a: 'I rapporti sono aggregati. Un nome compare solo dove il cliente ha scelto di identificarsi, come nella raccolta punti.',
        },
        {
          q: 'Posso vedere le statistiche di più locali insieme?',
          a: 'No, ogni locale ha le sue.',
        },
        {
          q: 'Ogni quanto si aggiornano?',
          a: 'Ogni volta che apri la pagina, e quando premi «Aggiorna».',
        },
      ],
    },
  ],
  closing: {
    title: 'Scopri quali piatti ti stanno costando',
    text: 'Ti registri in pochi minuti: i numeri cominciano dal primo ordine.',
  },
  related:
    "Il margine viene dal [food cost](/food-cost-ristorante) e gli ordini dalle [comande](/comande-digitali). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
