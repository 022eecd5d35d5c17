import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import cassa from '../pictures/cassa.webp';
import conto from '../pictures/conto.webp';

export default landingPage({
  path: '/conto-alla-romana',
  hero: {
    eyebrow: 'Conto diviso',
    title: 'Conto alla romana: si divide da solo, anche quando non torna',
    lead: 'Dividere il conto è il momento in cui un tavolo occupa la sala dieci minuti di troppo. Qui ognuno vede sul telefono la sua quota, in parti uguali, e la sala sa sempre quanto resta scoperto. ⚠️ Il pagamento dal telefono è in arrivo e oggi non è attivo: le quote si pagano in cassa, la divisione la fa già il sistema.',
    ctaLabel: 'Prova il conto diviso',
    trustline: 'Nessuna app da installare per il cliente',
    pictures: {
      desk: cassa,
      phone: conto,
      alt: 'La cassa con le richieste di pagamento e la quota di un cliente sul suo telefono',
    },
  },
  brief:
    "Il totale si divide in parti uguali, coperto compreso, e ognuno paga la sua quota, o più di una se offre. I centesimi che avanzano vengono assegnati, non spariscono. Per il tavolo l'incasso resta uno solo: a moltiplicarsi è la consegna della ricevuta, non il documento fiscale.",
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
          desc: 'Chi offre prende due quote, o tutte quelle che restano. Il tavolo vede in diretta quante sono già pagate.',
        },
        {
          emoji: '💳',
          title: 'Il residuo si aggiorna da solo',
          desc: 'Man mano che le quote si pagano in cassa, il tavolo mostra quanto manca. Quando aprirà il pagamento dal telefono, i due modi convivranno sullo stesso conto.',
        },
        {
          emoji: '🧮',
          title: 'Il resto dispari non lo perde nessuno',
          desc: 'Trenta euro in quattro fanno 7,50; in sette non tornano. I centesimi che avanzano vengono assegnati: è la differenza fra un conto che chiude e uno sbagliato di due centesimi.',
        },
        {
          emoji: '🧾',
          title: 'Un documento solo, recapitato a tutti',
          desc: "Un incasso, quindi un solo documento commerciale. Quando aprirà l'emissione elettronica, la ricevuta arriverà a ogni indirizzo lasciato, non solo a chi ha chiuso il conto.",
        },
        {
          emoji: '👀',
          title: 'La sala vede chi manca',
          desc: 'Il pannello del tavolo mostra quanto è stato incassato e quanto resta: il cameriere sa se può liberarlo.',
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
          title: 'Il tavolo vede il conto dal telefono',
          desc: 'Con lo stesso codice da cui ha ordinato, e con le quote già calcolate. Chiedere il conto dal telefono, senza chiamare nessuno, arriva con il pagamento online.',
        },
        {
          n: '02',
          title: 'Si sceglie come dividere',
          desc: 'Si dice in quanti si è, e le parti sono uguali. Chi paga anche per qualcun altro sceglie quante quote prendere.',
        },
        {
          n: '03',
          title: 'Ognuno paga la sua parte',
          desc: 'Le quote si incassano una alla volta: oggi in cassa, dal telefono quando il pagamento online sarà attivo. Il conto si chiude quando il residuo arriva a zero; fino ad allora resta aperto e la sala lo vede.',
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
          desc: 'Ogni conto vive sul suo tavolo. Due tavoli che vogliono pagare insieme si uniscono prima, in sala.',
        },
        {
          emoji: '🧠',
          title: 'Non indovina chi ha mangiato cosa',
          desc: "Le quote sono uguali per tutti. Se qualcuno ha preso solo un caffè, il tavolo si mette d'accordo come ha sempre fatto.",
        },
        {
          emoji: '📄',
          title: 'Non emette un documento per ogni quota',
          desc: "Il tavolo è un incasso con un documento. Quando aprirà l'emissione, a moltiplicarsi sarà la consegna.",
        },
      ],
    },
    {
      id: 'romana-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Il cliente deve installare qualcosa?',
          a: 'No. Inquadra il codice del tavolo e vede la sua quota nella pagina che si apre. Oggi la paga in cassa. Quando aprirà il pagamento dal telefono, chi non lo usa continuerà a pagare in cassa e le due cose si sommeranno sullo stesso conto.',
        },
        {
          q: 'Come si dividono coperto e servizio?',
          a: 'Sono dentro il totale, e si dividono con quello.',
        },
        {
          q: 'E se qualcuno se ne va senza pagare?',
          a: "Il residuo resta visibile sul tavolo e si incassa in cassa come un conto normale. Il tavolo non si chiude mai da solo finché c'è qualcosa di scoperto.",
        },
        {
          q: "Funziona con l'all you can eat?",
          a: "Lì non c'è niente da dividere: il prezzo è a persona, e ognuno chiude la sua quota quando ha finito.",
        },
        {
          q: 'Si può lasciare la mancia?',
          a: 'Sì, ognuno sulla sua quota. Le mance si registrano a parte dagli incassi del locale, così la chiusura del turno non le confonde con il fatturato.',
        },
      ],
    },
  ],
  closing: { title: 'Libera il tavolo dieci minuti prima' },
  related:
    "Il conto diviso nasce dagli [ordini dal tavolo](/ordini-dal-tavolo) e chiude nella [cassa](/cassa-ristorante). L'elenco completo sta in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
