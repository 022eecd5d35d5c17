import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import pulizie from '../pictures/pulizie.webp';

export default landingPage({
  path: '/housekeeping-hotel',
  hero: {
    eyebrow: 'Housekeeping',
    title: "Lo stato di una camera lo cambia chi l'ha appena rifatta",
    lead: "Da pulire, in pulizia, pulita, controllata: quattro stati che si spostano con un gesto dal telefono di chi è al piano, non da un foglio in reception aggiornato mezz'ora dopo. Le partenze di oggi vengono prima, e una camera torna vendibile solo dopo il controllo.",
    ctaLabel: 'Prova la board delle camere',
    trustline: 'Funziona anche ai piani dove il wifi non arriva',
    pictures: { desk: pulizie, alt: 'Le camere da pulire, in pulizia, pulite e ispezionate' },
  },
  brief:
    "Una camera passa per quattro stati. Pulita e controllata non sono la stessa cosa: si può riassegnare solo dopo la conferma di chi coordina i piani. Lo stato lo cambia chi l'ha appena rifatta, dal suo telefono. La board mostra il lavoro del giorno; non cronometra chi pulisce e non organizza i turni.",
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
          title: 'Prima le partenze di oggi',
          desc: 'Una camera libera alle dieci, con un arrivo alle due, sta in cima.',
        },
        {
          emoji: '🖐️',
          title: 'Si trascina, non si compila',
          desc: 'Un gesto, e la camera passa alla colonna dopo.',
        },
        {
          emoji: '🔎',
          title: 'Il controllo è un passo a sé',
          desc: 'Pulita vuol dire rifatta. Controllata vuol dire assegnabile.',
        },
        {
          emoji: '🛏️',
          title: 'Le richieste restano sulla camera',
          desc: "Il lettino, un cuscino in più, l'allergia alle piume: le vede chi la prepara.",
        },
        {
          emoji: '📶',
          title: 'Se il wifi manca, aspetta',
          desc: 'Il cambio di stato resta in coda e parte da solo quando torna la linea.',
        },
      ],
    },
    {
      id: 'hk-passi',
      title: 'Come va una mattina',
      sub: "Conta più l'ordine della velocità.",
      steps: [
        {
          n: '01',
          title: 'Si guarda la board',
          desc: 'Partenze, fermate e camere con un arrivo nel pomeriggio.',
        },
        {
          n: '02',
          title: 'Si aggiorna uscendo dalla camera',
          desc: 'Subito, non a piano finito.',
        },
        {
          n: '03',
          title: 'Il controllo chiude il giro',
          desc: 'E la camera torna assegnabile.',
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
          desc: 'Un guasto si annota sulla camera, senza un ciclo di ticket.',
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
          a: "Sì: quando l'ospite parte la camera diventa da pulire, e non si assegna finché non è controllata.",
        },
        {
          q: 'Distribuisce turni e carichi di lavoro?',
          a: "No. Mostra che cosa c'è da fare e in quale ordine.",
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
          a: "È diverso da una partenza: solo biancheria e cortesia, mentre l'ospite è fuori.",
        },
        {
          q: 'E le camere rimaste vuote per giorni?',
          a: 'Vanno arieggiate e ricontrollate prima del prossimo arrivo.',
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
