/*
 * Provides the Rome text for a hotel landing page and exports the result of hotelsInTown. The copy
 * pairs day-to-day work in a long high season with the city's tourist tax, whose limit on nights
 * sets it apart from the Florence and Milan wording. Questions then cover foreign guests and
 * owners of several properties.
 */
import { hotelsInTown } from './hotelsInTown';

/**
 * The ten-night cap is written in both the brief and tax.title, so the two must change together if
 * the rule does; by this text, a twelve-night stay is taxed for ten nights. The booking page is
 * described as Italian with browser translation in a card and again in an answer, and adding a
 * language would affect both. Two cards carry the same emoji, so a card is told apart by its
 * title, not its icon.
 */
export default hotelsInTown({
  city: 'roma',
  title: 'Gestionale hotel Roma: tutto sotto controllo, nella capitale',
  lead: 'Check-in digitale, pulizie coordinate, conto camera, la tassa di soggiorno di Roma e un booking engine diretto, pensati per una stagione che nella capitale non finisce quasi mai.',
  ctaLabel: 'Prova il gestionale a Roma',
  brief:
    "A Roma la tassa di soggiorno si applica al massimo per dieci notti consecutive e dipende dalla categoria, dal B&B all'hotel a cinque stelle: la cifra è nelle delibere in vigore. Orvetta calcola l'importo di ogni soggiorno, lascia fuori chi la reception dichiara esente e tiene pronto il riepilogo del mese per Roma Capitale.",
  cards: [
    {
      emoji: '🏛️',
      title: 'Fatto per gli hotel romani',
      desc: 'Camere, arrivi e partenze restano in ordine anche in alta stagione.',
    },
    {
      emoji: '🔑',
      title: 'Check-in veloce nelle ore di punta',
      desc: 'Nei fine settimana e durante i grandi eventi la fila al banco si accorcia.',
    },
    {
      emoji: '🧹',
      title: 'Housekeeping coordinato',
      desc: 'La board si aggiorna in tempo reale su ogni dispositivo.',
    },
    {
      emoji: '🏛️',
      title: 'Tassa di soggiorno di Roma',
      desc: "L'importo che hai configurato si calcola e si riporta da solo.",
    },
    {
      emoji: '📅',
      title: 'Booking engine per prenotazioni dirette',
      desc: 'Senza le commissioni degli intermediari.',
    },
    {
      emoji: '🌍',
      title: 'Ospiti da tutto il mondo',
      desc: 'Scelgono date e camera in pochi passi. La pagina è in italiano, e il browser la traduce per chi arriva da fuori.',
    },
  ],
  tax: {
    title: 'Tassa di soggiorno a Roma — per persona e per notte, per un massimo di 10 notti',
    sub: "L'importo cresce con la categoria e cambia negli anni: leggi il tuo, e il tetto di notti, nelle delibere in vigore, poi configurali una volta.",
  },
  questions: [
    {
      q: 'Quanto paga un ospite di un B&B a Roma?',
      a: "Meno che in un hotel a quattro stelle. Configuri l'importo esatto della tua struttura e il conto si fa da solo.",
    },
    {
      q: 'Ho un hotel in centro con molti ospiti stranieri: va bene?',
      a: 'Sì. Gli ospiti stranieri prenotano dal booking engine, che è in italiano e si lascia tradurre dal browser. La conferma arriva per email.',
    },
    {
      q: 'Ho più strutture a Roma: posso usare un solo account?',
      a: "Ogni struttura ha il suo account. Se ne hai diverse, scrivi all'assistenza: troviamo insieme come organizzarle.",
    },
  ],
  featureList: [
    'Check-in e check-out digitale',
    'Housekeeping board',
    'Tassa di soggiorno di Roma',
    'Booking engine per prenotazioni dirette',
    'Conto camera con addebiti',
    'Ricevuta PDF del soggiorno',
  ],
});
