/*
 * Presents splitting a table's bill into equal shares, as a single literal given to landingPage,
 * whose result is the default export. The copy follows one share from the choice made on entering
 * the menu, through payment by phone or at the till, to the point where the bill closes because
 * every share is paid. The limits and questions then mark the edges of that flow: no unequal
 * shares, no joining of tables, no automatic charge. The structured data graph holds only
 * QUESTIONS, so this page needs no softwareApplication import. Online payment and the electronic
 * receipt are both described as still to come.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import cassa from '../pictures/cassa.webp';
import conto from '../pictures/conto.webp';

/**
 * The share is the table total, cover included, divided by the number of people, and it moves
 * while anyone is still ordering: 88 euro for four is 22 each, and someone treating a friend takes
 * two shares, 44, leaving two to pay. Leftover cents are assigned, not dropped. Thirty euro in
 * four gives exactly 7.50, but in seven, 4.28 each makes 29.96, so four cents must still land on
 * someone. Unpaid shares are collected at the till and staff free the table. Tips belong to the
 * whole bill only, so wording about shares must not promise them. The closing here has a title and
 * no text.
 */
export default landingPage({
  path: '/conto-alla-romana',
  describes: ['src/ordering/bill', 'src/cassa/desk'],
  hero: {
    eyebrow: 'Conto diviso',
    title: 'Conto alla romana: si divide da solo, anche quando non torna',
    lead: 'Dividere il conto è il momento in cui un tavolo occupa la sala dieci minuti di troppo. Qui ognuno vede sul telefono la sua quota, in parti uguali, e la cassa sa quante ne mancano. ⚠️ Si accende insieme al pagamento online, che è in arrivo: quando apre per il tuo locale, lo dice il pannello.',
    ctaLabel: 'Prova il conto diviso',
    trustline: 'Nessuna app da installare per il cliente',
    pictures: {
      desk: cassa,
      phone: conto,
      alt: 'La cassa con le richieste di pagamento e la quota di un cliente sul suo telefono',
    },
  },
  brief:
    'Il totale si divide in parti uguali, coperto compreso, e ognuno paga la sua quota, o più di una se offre. I centesimi che avanzano vengono assegnati, non spariscono. Ogni quota pagata è un incasso a sé: quando aprirà lo scontrino elettronico, ognuna avrà il suo.',
  sections: [
    {
      id: 'romana-cosa',
      title: 'Due modi di dividere, uno solo di sbagliare',
      cards: [
        {
          emoji: '➗',
          title: 'Il totale diviso per quanti sono, senza aritmetica al tavolo',
          desc: 'Il sistema propone la divisione e ognuno vede la sua quota già calcolata, resti compresi.',
        },
        {
          emoji: '🍽️',
          title: 'Oppure uno paga anche per gli altri',
          desc: 'Chi offre prende due quote, o tutte quelle che restano. Ognuno vede quante sono già pagate.',
        },
        {
          emoji: '💳',
          title: 'Il residuo si aggiorna da solo',
          desc: 'Qualcuno paga con la carta dal telefono, qualcuno alla cassa: le quote si sommano sullo stesso conto.',
        },
        {
          emoji: '🧮',
          title: 'Il resto dispari non lo perde nessuno',
          desc: 'Trenta euro in quattro fanno 7,50; in sette non tornano. I centesimi che avanzano vengono assegnati: è la differenza fra un conto che chiude e uno sbagliato di due centesimi.',
        },
        {
          emoji: '🧾',
          title: 'Uno scontrino per ogni quota',
          desc: "Arriva per email a chi l'ha pagata, se lascia un indirizzo. In arrivo, insieme allo scontrino elettronico.",
        },
        {
          emoji: '👀',
          title: 'La cassa vede quante ne mancano',
          desc: 'Ogni quota arriva come una richiesta a sé, e accanto si legge quante del tavolo sono già pagate.',
        },
      ],
    },
    {
      id: 'romana-passi',
      title: 'Come si svolge al tavolo',
      sub: 'Nessun passaggio richiede che il cameriere torni una seconda volta.',
      steps: [
        {
          n: '01',
          title: 'Si sceglie entrando nel menu',
          desc: 'Chi inquadra per primo il codice del tavolo sceglie il conto alla romana e dice in quanti siete.',
        },
        {
          n: '02',
          title: 'Ognuno ordina, e vede la sua quota',
          desc: 'È il totale del tavolo diviso per le persone, coperto compreso. Cambia finché qualcuno ordina ancora.',
        },
        {
          n: '03',
          title: 'Ognuno paga la sua parte',
          desc: 'Con la carta dal telefono, o alla cassa. Chi offre sceglie quante quote prendere. Il conto si chiude quando sono pagate tutte.',
        },
      ],
    },
    {
      id: 'romana-limiti',
      title: 'Cosa il conto diviso non fa',
      cards: [
        {
          emoji: '🚷',
          title: 'Non insegue chi non paga',
          desc: 'Nessun addebito automatico su una carta lasciata in garanzia: il residuo resta scoperto e si incassa in cassa.',
        },
        {
          emoji: '🔀',
          title: 'Non mescola tavoli diversi',
          desc: "Ogni conto vive sul suo tavolo. Due tavoli non si uniscono, e una quota non passa dall'uno all'altro.",
        },
        {
          emoji: '🧠',
          title: 'Non indovina chi ha mangiato cosa',
          desc: "Le quote sono uguali per tutti. Se qualcuno ha preso solo un caffè, il tavolo si mette d'accordo come ha sempre fatto.",
        },
        {
          emoji: '📄',
          title: 'Non fa uno scontrino unico per il tavolo',
          desc: 'Ogni quota ha il suo. A chi ne serve uno solo conviene pagare tutto il conto.',
        },
      ],
    },
    {
      id: 'romana-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Il cliente deve installare qualcosa?',
          a: 'No. Inquadra il codice del tavolo e vede la sua quota nella pagina che si apre. Chi non vuole pagare dal telefono va alla cassa.',
        },
        {
          q: 'Come si dividono coperto e servizio?',
          a: 'Sono dentro il totale, e si dividono con quello.',
        },
        {
          q: 'E se qualcuno se ne va senza pagare?',
          a: 'Le quote che mancano restano da incassare in cassa, come un conto normale. Il tavolo non si libera mai da solo: lo libera la sala.',
        },
        {
          q: "Funziona con l'all you can eat?",
          a: "Lì non c'è niente da dividere: il prezzo è a persona, e ognuno paga il suo.",
        },
        {
          q: 'Si può lasciare la mancia?',
          a: 'Sul conto intero, pagando dal telefono. Sulle quote alla romana no: lì si lascia al tavolo, come sempre.',
        },
      ],
    },
  ],
  closing: { title: 'Libera il tavolo dieci minuti prima' },
  related:
    'Il conto diviso nasce dagli [ordini dal tavolo](/ordini-dal-tavolo) e chiude nella [cassa](/cassa-ristorante). L’elenco completo sta in [tutte le funzioni](/funzioni).',
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
