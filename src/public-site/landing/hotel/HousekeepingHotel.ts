/*
 * Presents the housekeeping board at /housekeeping-hotel through one landingPage call whose result
 * is exported. The argument follows a room through its states: check-out puts it among those to
 * clean, the person on the floor moves it on from a phone, and an inspection can close the round.
 * Sections go from the contrast with a paper sheet to a sample morning, the limits and the
 * questions. Compared with the general hotel page, it sets no ctaTo and puts no
 * softwareApplication entry in its graph, which holds QUESTIONS alone.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import pulizie from '../pictures/pulizie.webp';
import pulizieTelefono from '../pictures/pulizie-telefono.webp';

/**
 * The four states are named in the same order in the lead, picture alt text and brief, so renaming
 * one means editing them all. Cleaned and inspected stay separate: a cleaned room can already be
 * free again, and waiting for inspection is the hotel's choice. Room state is also independent of
 * occupancy, since a mid-stay tidy sets the room back to be cleaned while the guest remains. The
 * trustline about floors without wifi rests on the phone queue described in the last hk-cosa card;
 * without that queue the claim would be false. That is behaviour of the mobile screen, which
 * describes lists alongside the housekeeping folder.
 */
export default landingPage({
  path: '/housekeeping-hotel',
  describes: ['src/hotel/housekeeping', 'src/mobile/hotel/MobileHousekeepingScreen.tsx'],
  hero: {
    eyebrow: 'Housekeeping',
    title: "Lo stato di una camera lo cambia chi l'ha appena rifatta",
    lead: "Da pulire, in pulizia, pulita, ispezionata: quattro stati che si cambiano con un tocco dal telefono di chi è al piano, non da un foglio in reception aggiornato mezz'ora dopo. Chi parte lascia la camera fra quelle da pulire, senza che nessuno la segni.",
    ctaLabel: 'Prova la board delle camere',
    trustline: 'Funziona anche ai piani dove il wifi non arriva',
    pictures: {
      desk: pulizie,
      phone: pulizieTelefono,
      alt: 'Le camere da pulire, in pulizia, pulite e ispezionate',
    },
  },
  brief:
    "Una camera passa per quattro stati. Pulita e ispezionata non sono la stessa cosa: la prima vuol dire rifatta, la seconda che qualcuno l'ha guardata. Per essere di nuovo libera le basta la prima; se aspettare il controllo lo decidi tu. Lo stato lo cambia chi l'ha appena rifatta, dal suo telefono. La board mostra il lavoro del giorno; non cronometra chi pulisce e non organizza i turni.",
  sections: [
    {
      id: 'hk-cosa',
      title: 'Cosa cambia rispetto al foglio in reception',
      cards: [
        {
          emoji: '🧺',
          title: 'La aggiorna chi fa le camere',
          desc: 'Nessuno deve passare in reception a dire che la 12 è pronta.',
        },
        {
          emoji: '🚪',
          title: 'Le partenze arrivano da sole',
          desc: 'Al check-out la camera passa fra quelle da pulire, senza una telefonata.',
        },
        {
          emoji: '🖐️',
          title: 'Si trascina, non si compila',
          desc: 'Un gesto sul computer, un tocco sul telefono, e la camera passa alla colonna dopo.',
        },
        {
          emoji: '🔎',
          title: 'Il controllo è un passo a sé',
          desc: "Pulita vuol dire rifatta. Ispezionata vuol dire che qualcuno l'ha guardata.",
        },
        {
          emoji: '🛎️',
          title: 'Chi accoglie sa se è pronta',
          desc: 'Fra gli arrivi di oggi, una camera ancora da rifare porta un segno.',
        },
        {
          emoji: '📶',
          title: 'Se il wifi manca, aspetta',
          desc: 'Sul telefono il cambio di stato resta in coda e parte da solo quando torna la linea.',
        },
      ],
    },
    {
      id: 'hk-passi',
      title: 'Come va una mattina',
      sub: "L'ordine conta più della velocità.",
      steps: [
        {
          n: '01',
          title: 'Si guarda la board',
          desc: 'Le camere da pulire, con il loro piano.',
        },
        {
          n: '02',
          title: 'Si aggiorna uscendo dalla camera',
          desc: 'Subito, non a piano finito.',
        },
        {
          n: '03',
          title: 'Il controllo chiude il giro',
          desc: 'Chi coordina i piani la segna ispezionata.',
        },
      ],
    },
    {
      id: 'hk-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '⏱️',
          title: 'Non cronometra nessuno',
          desc: 'Mostra stati, non prestazioni.',
        },
        {
          emoji: '🧴',
          title: 'Non ordina le forniture',
          desc: "Per quelle c'è il magazzino, con le sue scorte minime.",
        },
        {
          emoji: '🗓️',
          title: 'Non fa i turni',
          desc: 'E non conta le ore.',
        },
        {
          emoji: '🔧',
          title: 'Non gestisce la manutenzione',
          desc: 'Una camera guasta si mette fuori servizio con una nota, senza un ciclo di ticket.',
        },
      ],
    },
    {
      id: 'hk-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Serve un dispositivo per ogni persona al piano?',
          a: 'Basta il suo telefono, con il suo accesso e i permessi del ruolo: vede camere e stati, non prenotazioni e incassi.',
        },
        {
          q: 'È legato al conto camera?',
          a: 'Sì: al check-out il conto si chiude e la camera diventa da pulire.',
        },
        {
          q: 'Distribuisce turni e carichi di lavoro?',
          a: "No. Mostra che cosa c'è da fare.",
        },
        {
          q: 'E la biancheria?',
          a: 'Biancheria e forniture stanno nel magazzino, che è una funzione a parte.',
        },
        {
          q: 'Ho un B&B con cinque camere: mi serve?',
          a: 'Serve a non dimenticare il controllo di una camera liberata tardi.',
        },
        {
          q: 'Come si gestisce il riassetto a metà soggiorno?',
          a: "Rimetti la camera da pulire con un tocco: l'ospite resta in casa, e chi è al piano la vede.",
        },
        {
          q: 'E le camere rimaste vuote per giorni?',
          a: 'Prima del prossimo arrivo le rimetti da pulire, e rifanno il giro.',
        },
      ],
    },
  ],
  closing: { title: 'Fai sapere alla reception quando la camera è pronta' },
  related:
    "Alla partenza si chiude il [conto camera](/conto-camera), all'arrivo si fa il [check-in](/check-in-hotel-digitale). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
