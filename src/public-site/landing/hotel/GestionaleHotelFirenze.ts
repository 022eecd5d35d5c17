/*
 * Supplies the Florence wording for a hotel landing page and exports what hotelsInTown makes of
 * it. Only town-specific material is passed: a lowercase city key, copy, cards, a tax block,
 * questions and a feature list. Unlike a landingPage call, it gives no path, pictures or section
 * ids. Tax reporting is the thread that runs from the brief through the cards to the tax block.
 */
import { hotelsInTown } from './hotelsInTown';

/**
 * The city key doesn't feed the prose, where Firenze is typed out by hand, so copying this for
 * another town means rewriting every string. No tax figure is quoted: the text sends the reader to
 * the resolution in force, and a new rate therefore leaves it true. Exemptions count only when
 * reception declares them, which is why the copy promises a calculation from configured values.
 */
export default hotelsInTown({
  city: 'firenze',
  title: 'Gestionale hotel Firenze: dalla prenotazione al check-out',
  lead: 'Un hotel o un B&B a Firenze con check-in digitale, pulizie coordinate, la tassa di soggiorno fiorentina calcolata da sola e un booking engine per prenotazioni dirette, senza commissioni OTA.',
  ctaLabel: 'Prova il gestionale a Firenze',
  brief:
    "La tassa di Firenze è fra le più alte d'Italia, e il comune chiede un rendiconto che mostri anche le esenzioni previste dal regolamento (minori, persone con disabilità e accompagnatori), non solo il totale. Orvetta calcola l'importo di ogni soggiorno in base a ciò che hai configurato e prepara il CSV del mese.",
  cards: [
    {
      emoji: '🌺',
      title: 'Per hotel e B&B fiorentini',
      desc: "Firenze si riempie tutto l'anno. Arrivi, partenze e camere restano sotto controllo anche nelle settimane più piene.",
    },
    {
      emoji: '🔑',
      title: 'Check-in digitale alla reception',
      desc: 'Pochi secondi, dal tablet o dal computer del banco. La disponibilità si aggiorna per tutti nello stesso momento.',
    },
    {
      emoji: '🧹',
      title: 'Housekeeping coordinato',
      desc: 'Ogni camera dice se è da pulire, in pulizia, pulita o ispezionata, e chi pulisce la aggiorna dal telefono.',
    },
    {
      emoji: '🏛️',
      title: 'La tassa di soggiorno di Firenze',
      desc: 'Si configura una volta e si calcola da sola per ogni soggiorno.',
    },
    {
      emoji: '📅',
      title: 'Booking engine senza commissioni',
      desc: "Un canale diretto riduce la dipendenza dalle OTA: l'importo è tutto della struttura.",
    },
    {
      emoji: '📊',
      title: 'Il report del mese',
      desc: 'Un CSV con tutti i soggiorni e la tassa applicata, pronto per il Comune di Firenze.',
    },
  ],
  tax: {
    title: 'Tassa di soggiorno a Firenze — gestisci automaticamente il calcolo e il registro',
    sub: "La tariffa cambia con la categoria, dal B&B all'hotel a cinque stelle, e il comune la rivede: leggila nella delibera in vigore e configurala una volta. Orvetta calcola l'importo di ogni soggiorno, tiene conto delle esenzioni che la reception dichiara e genera il CSV del mese.",
  },
  questions: [
    {
      q: 'Quanto è la tassa di soggiorno a Firenze?',
      a: "Dipende dalla categoria, e la cifra è nella delibera in vigore. Tu imposti l'importo esatto della tua struttura, il resto si calcola.",
    },
    {
      q: 'Gestisce soggiorni brevi e day use?',
      a: 'Sì: alla reception un soggiorno si crea anche a giornata o a ore.',
    },
  ],
  featureList: [
    'Check-in e check-out digitale',
    'Housekeeping su board kanban',
    'Tassa di soggiorno di Firenze',
    'Booking engine per prenotazioni dirette',
    'Report CSV mensile per il comune',
  ],
});
