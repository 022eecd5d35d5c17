/*
 * Describes the hotel product for Milan and exports the page that hotelsInTown builds from it. The
 * copy is organised around business travel: short stays, late arrivals, frequent room changes and
 * a receipt for the employer. The same argument moves from the brief into the cards, then the
 * questions, and ends as short phrases in featureList, so a change of angle touches all four.
 */
import { hotelsInTown } from './hotelsInTown';

/**
 * The receipt and the electronic invoice must stay distinct in this text. The PDF receipt is
 * described as available today, with the tourist tax shown separately, while the invoice made out
 * to a company is announced as still to come; when that changes, the brief and the last answer
 * both need new wording. The check-in card makes a measurable promise, under 60 seconds, so it
 * depends on how the real check-in performs. The tax amount is left to the official category
 * instead of being quoted.
 */
export default hotelsInTown({
  city: 'milano',
  title: 'Gestionale hotel Milano: efficienza per la capitale del business',
  lead: 'Un hotel a Milano ha bisogno di velocità e di precisione: check-in rapidi, camere che cambiano di continuo, una tassa di soggiorno da dichiarare al comune. Qui si gestisce tutto dal browser, senza installazione.',
  ctaLabel: 'Prova il gestionale a Milano',
  brief:
    'Gli hotel di Milano vivono di soggiorni brevi: chi viaggia per lavoro resta una o due notti, arriva tardi e riparte presto. Una camera cambia ospite più volte alla settimana, e il suo stato cambia con lei. Per un ospite aziendale Orvetta produce oggi la ricevuta PDF del soggiorno.',
  cards: [
    {
      emoji: '🏙️',
      title: 'Per hotel e B&B milanesi',
      desc: "Chi viaggia per lavoro e chi visita la città chiedono cose diverse: una notte sola, arrivi in tarda serata, una ricevuta per l'azienda.",
    },
    {
      emoji: '⚡',
      title: 'Check-in rapido',
      desc: 'Meno di 60 secondi, anche a orari insoliti.',
    },
    {
      emoji: '🧹',
      title: 'Pulizie che tengono il passo',
      desc: 'Le camere cambiano ospite ogni una o due notti. La board le aggiorna in tempo reale e coordina il lavoro senza telefonate.',
    },
    {
      emoji: '🏛️',
      title: 'La tassa di soggiorno di Milano',
      desc: 'Dipende dalla categoria. Si calcola da sola per ogni soggiorno, con il report per il comune.',
    },
    {
      emoji: '📅',
      title: 'Booking engine per soggiorni brevi',
      desc: 'Da una a tre notti, senza commissioni OTA.',
    },
    {
      emoji: '📊',
      title: 'Conto camera e ricevuta PDF',
      desc: 'Gli extra si aggiungono al soggiorno, il totale è sempre aggiornato e la ricevuta esce al check-out, voce per voce.',
    },
  ],
  tax: {
    title: 'Tassa di soggiorno a Milano — dal centro storico agli hotel di design',
    sub: 'Si paga in ogni struttura, dagli hotel di design del quadrilatero ai B&B vicino alla fiera, con un importo che dipende dalla categoria ufficiale. Orvetta la calcola per ogni soggiorno, toglie le esenzioni che la reception dichiara e genera il report del mese per il comune.',
  },
  questions: [
    {
      q: 'Quanto è la tassa di soggiorno a Milano?',
      a: "Dipende dalla categoria ufficiale dell'hotel. Imposti il valore della tua struttura e il conto si fa da solo.",
    },
    {
      q: "Va bene per un hotel di transito, vicino alla fiera o all'aeroporto?",
      a: 'Sì: è fatto anche per soggiorni brevissimi e molti cambi, con le camere aggiornate in tempo reale.',
    },
    {
      q: 'Come funzionano le ricevute per le aziende?',
      a: "Al check-out ottieni la ricevuta PDF del soggiorno, con la tassa di soggiorno separata. La fattura elettronica intestata all'azienda è in arrivo.",
    },
  ],
  featureList: [
    'Check-in e check-out digitale rapido',
    'Housekeeping per molti cambi camera',
    'Tassa di soggiorno di Milano',
    'Booking engine per prenotazioni dirette',
    'Conto camera e ricevuta PDF',
  ],
});
