/*
 * Explains the room bill as a running account that staff add to by hand during a stay and settle
 * at departure. As a module it has one effect: on import it passes a literal object to landingPage
 * and exports the result. The text moves from what staff no longer reconstruct, through the three
 * stages of the bill, to the limits and the questions. QUESTIONS alone fills the structured data
 * graph. The source folder in describes is also listed by the digital check-in page, so a change
 * to how charges behave can make the copy of both pages out of date.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import camera from '../pictures/camera.webp';
import cameraTelefono from '../pictures/camera-telefono.webp';

/**
 * The balance described here is the charges, tourist tax included, less what was paid online. With
 * 300 euros of stay, 12 of tax and 25 of lunch it is 337, and a 100 euro online payment would
 * leave 237. Online deposits are announced as not yet available, so for now the full 337 is
 * settled at the property. The tax keeps its own line because its rules differ from those for
 * services. Charges come from the property's own outlets, are typed in by permitted staff and can
 * be removed if wrong; the brief, limits and answers rely on this, so revise them together.
 */
export default landingPage({
  path: '/conto-camera',
  describes: ['src/hotel/charges'],
  hero: {
    eyebrow: 'Conto camera',
    title: 'Conto camera: gli addebiti arrivano mentre succedono',
    lead: 'Il pranzo, un caffè al bar, un lettino in spiaggia: chi serve addebita la camera dal suo schermo, senza telefonare alla reception. Alla partenza il conto è pronto, con le voci separate.',
    ctaLabel: 'Prova il conto camera',
    trustline: 'Una ricevuta PDF con le voci separate',
    pictures: {
      desk: camera,
      phone: cameraTelefono,
      alt: 'I conti delle camere occupate, con il totale da saldare',
    },
  },
  brief:
    "Il conto camera resta aperto per tutto il soggiorno: chi serve al ristorante, al bar e in spiaggia ci aggiunge gli addebiti a mano, sul momento, invece di ricostruire tutto alla partenza da blocchetti diversi. Può farlo solo chi lavora nella struttura e ne ha il permesso; un esercizio esterno convenzionato non può. Il conto si chiude alla partenza: un conto a fine mese verso un'azienda non esiste.",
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
          desc: "Chi è al banco apre la camera, che porta il nome di chi ci dorme, e aggiunge la voce dal suo schermo. Niente telefonate per sapere chi c'è.",
        },
        {
          emoji: '💳',
          title: 'Acconti e saldo, insieme',
          desc: 'Prima del check-out leggi quanto resta da incassare, tolto ciò che è stato pagato online. La caparra online è in arrivo: fino ad allora si salda tutto in struttura.',
        },
        {
          emoji: '🏛️',
          title: 'La tassa di soggiorno è già dentro',
          desc: "Con una riga sua. Il saldo la comprende, e l'ospite la paga una volta sola.",
        },
        {
          emoji: '🧾',
          title: 'Una ricevuta con le voci distinte',
          desc: "Soggiorno e servizi da una parte, tassa di soggiorno dall'altra: hanno regole diverse, e nel PDF restano separati.",
        },
        {
          emoji: '🚪',
          title: 'Alla partenza la camera si muove da sola',
          desc: 'Al check-out compare fra quelle da pulire.',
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
          desc: 'Al check-in, con il pernottamento e la tassa di soggiorno. Da lì si aggiunge e basta.',
        },
        {
          n: '02',
          title: 'Ogni consumazione va in camera',
          desc: 'Da ristorante, bar e spiaggia: apri la camera, scrivi che cosa e quanto.',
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
          a: "Sì: glielo mostri sullo schermo, o scarichi la ricevuta PDF così com'è in quel momento.",
        },
        {
          q: 'Il bar deve essere dello stesso locale?',
          a: 'Sì: gli addebiti arrivano dai punti vendita della struttura. Un bar esterno convenzionato non può scrivere sulla camera.',
        },
        {
          q: "Come si evita l'addebito alla camera sbagliata?",
          a: 'Ogni camera porta il numero e il nome di chi ci dorme, e un addebito sbagliato si toglie.',
        },
        {
          q: 'Come funziona con la mezza pensione?',
          a: 'Ciò che è compreso non si addebita, ciò che va oltre sì.',
        },
        {
          q: 'Vale anche per uno stabilimento balneare con camere?',
          a: "Sì: lettino e bar sotto l'ombrellone si aggiungono alla stessa camera, a mano. Un conto solo, con voci da posti diversi.",
        },
      ],
    },
  ],
  closing: { title: 'Arriva alla partenza con il conto già fatto' },
  related:
    "Accanto al conto camera c'è la [tassa di soggiorno](/tassa-di-soggiorno), e alla partenza la camera passa a chi fa [l’housekeeping](/housekeeping-hotel). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
