import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import camera from '../pictures/camera.webp';

export default landingPage({
  path: '/conto-camera',
  hero: {
    eyebrow: 'Conto camera',
    title: 'Conto camera: gli addebiti arrivano mentre succedono',
    lead: 'Il pranzo, un caffè al bar, un lettino in spiaggia: chi serve addebita la camera dal suo schermo, senza telefonare alla reception. Alla partenza il conto è pronto, con le voci separate.',
    ctaLabel: 'Prova il conto camera',
    trustline: 'Un documento fiscale corretto, con le voci separate',
    pictures: { desk: camera, alt: 'I conti delle camere occupate, con il totale da saldare' },
  },
  brief:
    "Il conto camera resta aperto per tutto il soggiorno: ristorante, bar e spiaggia ci scrivono mentre servono, invece di ricostruire tutto alla partenza da blocchetti diversi. Può scriverci solo chi lavora nella struttura, e ogni riga resta di chi l'ha inserita; un esercizio esterno convenzionato non può. Il conto si chiude alla partenza: un conto a fine mese verso un'azienda non esiste.",
  sections: [
    {
      id: 'conto-cosa',
      title: 'Cosa smetti di ricostruire alla partenza',
      cards: [
        {
          emoji: '🛎️',
          title: 'Tutto in un posto',
          desc: "Ciò che l'ospite consuma al ristorante, al bar e in spiaggia va sulla camera nel momento in cui succede.",
        },
        {
          emoji: '🍸',
          title: 'Il bar addebita senza chiamare',
          desc: "Chi è al banco trova la camera e aggiunge la voce dal suo schermo. Niente telefonate per sapere chi c'è, e niente addebiti alla camera sbagliata.",
        },
        {
          emoji: '💳',
          title: 'Acconti e saldo, insieme',
          desc: "Che cosa è già registrato, che cosa manca, che cosa si è aggiunto dopo l'arrivo. La caparra incassata online è in arrivo: oggi il saldo si fa in struttura.",
        },
        {
          emoji: '🧮',
          title: 'Si divide fra gli ospiti',
          desc: 'Due colleghi che pagano ciascuno il suo, una famiglia con soggiorno ed extra su carte diverse: non si rifà a mano.',
        },
        {
          emoji: '🧾',
          title: 'Un documento corretto, non due',
          desc: 'Soggiorno, extra e tassa di soggiorno hanno regole diverse, e restano distinti.',
        },
        {
          emoji: '🚪',
          title: 'Alla partenza la camera si muove da sola',
          desc: 'Chiuso il conto, compare fra le priorità di chi pulisce.',
        },
      ],
    },
    {
      id: 'conto-passi',
      title: 'Come funziona durante il soggiorno',
      sub: 'Il lavoro si fa mentre accade, non alla cassa.',
      steps: [
        {
          n: '01',
          title: "All'arrivo il conto si apre",
          desc: 'Con il soggiorno e ciò che è già stato registrato al banco. Da lì si aggiunge e basta. La caparra online è in arrivo.',
        },
        {
          n: '02',
          title: 'Ogni consumazione va in camera',
          desc: 'Da ristorante, bar e spiaggia, in due tocchi: trovi la camera e confermi.',
        },
        {
          n: '03',
          title: 'Alla partenza si salda',
          desc: 'Il residuo è già calcolato, le voci sono al loro posto e la camera passa a chi la pulisce.',
        },
      ],
    },
    {
      id: 'conto-limiti',
      title: 'Cosa il conto camera non fa',
      cards: [
        {
          emoji: '🔌',
          title: 'Non parla con serrature e frigobar',
          desc: "Nessuna automazione d'albergo: il minibar si addebita a mano, come ogni altra voce.",
        },
        {
          emoji: '📞',
          title: 'Non conta le telefonate',
          desc: "Non c'è un collegamento con il centralino.",
        },
        {
          emoji: '🏢',
          title: 'Non apre conti a fine mese per le aziende',
          desc: 'Il conto si chiude alla partenza.',
        },
        {
          emoji: '💱',
          title: 'Non cambia valuta',
          desc: "Gli importi restano in euro. Con una carta estera il cambio lo fa la banca dell'ospite.",
        },
      ],
    },
    {
      id: 'conto-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: "L'ospite può vedere il conto durante il soggiorno?",
          a: 'Sì: il riepilogo si può mostrare o inviare in ogni momento.',
        },
        {
          q: 'Il bar deve essere dello stesso locale?',
          a: 'Sì: gli addebiti arrivano dai punti vendita della struttura. Un bar esterno convenzionato non può scrivere sulla camera.',
        },
        {
          q: "Come si evita l'addebito alla camera sbagliata?",
          a: 'La camera si cerca per numero o con il nome di chi ci dorme, e ogni addebito resta di chi lo ha fatto.',
        },
        {
          q: 'Come funziona con la mezza pensione?',
          a: 'Ciò che è compreso non si addebita, ciò che va oltre sì.',
        },
        {
          q: 'Vale anche per uno stabilimento balneare con camere?',
          a: "Sì: lettino e bar sotto l'ombrellone vanno sulla stessa camera. Un conto solo, con voci da posti diversi.",
        },
      ],
    },
  ],
  closing: { title: 'Arriva alla partenza con il conto già fatto' },
  related:
    "Accanto al conto camera c'è la [tassa di soggiorno](/tassa-di-soggiorno), e alla partenza la camera passa a chi fa [l'housekeeping](/housekeeping-hotel). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
