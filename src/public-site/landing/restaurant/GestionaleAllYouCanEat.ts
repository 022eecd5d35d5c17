/*
 * Describes the all-you-can-eat mode as a fixed price per person with limits on ordering, and
 * exports the page that landingPage makes from that description. The hero carries text alone, with
 * no pictures, button label or trust line of its own. Sections lead from how the evening is
 * controlled, to configuration and payment, to what the mode doesn't measure, and then to the
 * questions. The structured data graph pairs a softwareApplication entry, whose feature list
 * restates the main controls in short form, with the shared QUESTIONS value.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Three separate controls are described and must not be blurred when editing. The per-dish cap
 * follows the person and counts dishes already served: with a cap of two, a table of six has six
 * separate counts and can reach twelve of one dish, but nobody gets a third. The brake stops new
 * orders while too many courses are undelivered. The table signal informs the staff and blocks
 * nothing. Paying from the phone is called upcoming in the hero, the last step and the payment
 * answer, so those three change together. People are counted by device, so a child ordering on a
 * parent's phone adds no quota.
 */
export default landingPage({
  path: '/gestionale-all-you-can-eat',
  describes: ['src/venue/settings/AyceSettingsSection.tsx', 'src/ordering/table'],
  hero: {
    eyebrow: 'All you can eat',
    title: 'Il gestionale all you can eat che tiene il conto dei giri',
    lead: 'La formula a volontà ha due punti deboli, sempre gli stessi: la cucina riceve più di quanto riesca a servire, e a fine serata nessuno sa ricostruire il conto. Qui ognuno ordina dal suo telefono, ha il suo tetto per piatto e a fine pasto paga la sua quota in cassa (il pagamento dal telefono è in arrivo). La sala vede subito quale tavolo sta correndo troppo.',
  },
  brief:
    'Il prezzo è a persona, non a tavolo. Ogni commensale entra con il QR del tavolo e paga la sua quota a fine pasto. Il tetto su quante volte si ordina lo stesso piatto segue la persona, non la sedia, e conta anche i piatti già serviti. Il programma misura le portate ordinate, non il cibo avanzato: nessuna penale sullo spreco.',
  sections: [
    {
      id: 'ayce-cosa',
      title: 'Come si governa una serata a volontà',
      cards: [
        {
          emoji: '🎫',
          title: 'La quota è per persona, non per tavolo',
          desc: 'Ognuno ordina dal suo telefono e a fine pasto paga in cassa la sua quota fissa. Chi va via prima paga e va.',
        },
        {
          emoji: '🔢',
          title: 'Un tetto per piatto, per ciascuno',
          desc: 'Quante volte una persona può ordinare lo stesso piatto: due tartare a testa, non due per il tavolo. Il conteggio la segue per tutta la serata.',
        },
        {
          emoji: '🛑',
          title: 'Il freno sugli ordini non ancora serviti',
          desc: 'Oltre un certo numero di portate da consegnare, non si ordina altro finché non arrivano.',
        },
        {
          emoji: '⚠️',
          title: 'Il segnale sul tavolo che sta esagerando',
          desc: "Passata la soglia di portate che scegli tu, il tavolo prende un segno nella schermata degli ordini. Non è un blocco e non è una multa: è un'informazione per la sala.",
        },
        {
          emoji: '📱',
          title: 'Un commensale, un dispositivo',
          desc: 'Si entra con il QR del tavolo, senza app e senza account. I giri si contano sul telefono da cui partono, ognuno con il PIN del tavolo.',
        },
        {
          emoji: '📊',
          title: 'Cosa esce davvero dalla cucina',
          desc: 'Sessioni servite, commensali, portate totali, media a testa e i cinque piatti più ordinati del periodo.',
        },
      ],
    },
    {
      id: 'ayce-passi',
      title: 'Dalla configurazione al conto',
      sub: 'Si imposta una volta e poi lavora la sala.',
      steps: [
        {
          n: '01',
          title: 'Metti la quota e i tetti',
          desc: 'Il prezzo a testa, quante volte una persona può ordinare un piatto e, se vuoi, quante portate possono essere in attesa prima del freno.',
        },
        {
          n: '02',
          title: 'I commensali entrano dal QR',
          desc: 'Ognuno inquadra il QR del tavolo, sceglie «All You Can Eat» e ordina a giri, ogni volta con il PIN del tavolo.',
        },
        {
          n: '03',
          title: 'Ognuno chiude il suo conto',
          desc: 'Paga la sua quota in cassa. Con il pagamento online, che è in arrivo, la salda anche dal telefono, sotto «Vuoi pagare?».',
        },
      ],
    },
    {
      id: 'ayce-limiti',
      title: 'Cosa la modalità a volontà non fa',
      cards: [
        {
          emoji: '🍚',
          title: 'Non misura lo spreco',
          desc: 'Nessuna pesata, nessun addebito sugli avanzi, nessuna stima di ciò che è tornato indietro. La soglia conta le portate ordinate.',
        },
        {
          emoji: '⏲️',
          title: 'Non mette un cronometro al tavolo',
          desc: "Nessuna durata massima e nessun conto alla rovescia sul telefono dell'ospite. Se vuoi un limite di tempo, lo dice la sala.",
        },
        {
          emoji: '🪑',
          title: 'Non sa quante persone sono sedute',
          desc: 'Conta i dispositivi che hanno partecipato, non le sedie. Un bambino che ordina dal telefono di un genitore non è una seconda quota, e chi non ordina non viene contato.',
        },
      ],
    },
    {
      id: 'ayce-faq',
      title: 'Domande frequenti',
      titleLeft: true,
      questions: [
        {
          q: 'Si può addebitare una penale per il cibo avanzato?',
          a: "No, in nessuna forma: non c'è un campo, un calcolo o un addebito. Il programma conta che cosa è stato ordinato. Se il tuo locale prevede una penale, resta una regola della casa, applicata a mano.",
        },
        {
          q: 'Il tetto per piatto vale per il tavolo o per la persona?',
          a: 'Per la persona. Si somma quello che ha ordinato lei durante la giornata, compresi i piatti già serviti: altrimenti basterebbe ordinare a ondate per aggirarlo. Un tavolo da sei ha sei conteggi separati.',
        },
        {
          q: 'Come si paga alla fine?',
          a: 'Ognuno paga la sua quota in cassa. Con il pagamento online, che è in arrivo, la salda anche dal telefono, sotto «Vuoi pagare?». Il tavolo lo libera la sala, quando gli ospiti si alzano.',
        },
        {
          q: 'Posso limitare la serata a due ore?',
          a: "No: non c'è un limite di tempo sulla sessione né un conteggio di chi è seduto. Il tempo lo governa la sala; il programma governa che cosa si ordina e quanto.",
        },
      ],
    },
  ],
  related:
    'I giri arrivano sul [monitor di cucina](/monitor-cucina-kds) come le [comande](/comande-digitali) e scaricano il [magazzino](/magazzino-ristorante); la formula convive con gli [ordini dal tavolo](/ordini-dal-tavolo) normali. Il quadro completo è in [tutte le funzioni](/funzioni).',
  closing: { title: 'Governa i giri invece di rincorrerli' },
  structuredData: {
    graph: [
      softwareApplication({
        name: 'Orvetta — Gestionale all you can eat',
        description:
          'Formula a volontà con prezzo fisso a persona, tetto per piatto a ciascun commensale, freno sugli ordini non ancora serviti, segnale sul tavolo oltre la soglia e statistiche del periodo.',
        featureList: [
          'Prezzo fisso per commensale',
          'Tetto per piatto e per persona',
          'Freno sugli ordini non ancora serviti',
          'Segnale sul tavolo oltre la soglia',
          'Ingresso con il QR del tavolo',
          'Statistiche su sessioni, commensali e piatti',
        ],
      }),
      QUESTIONS,
    ],
  },
});
