import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

export default landingPage({
  path: '/prenotazione-ombrelloni',
  hero: {
    eyebrow: 'Prenotazione spiaggia',
    title: 'La prenotazione degli ombrelloni sulla pianta vera dello stabilimento',
    lead: "File e numeri stanno come sulla sabbia. Chi prenota sceglie il posto vedendo dov'è il mare, e al banco si guarda la stessa pianta. Giornate, settimane e stagione usano un solo calendario.",
    ctaLabel: 'Disegna la tua spiaggia',
    trustline: 'Online e per telefono sulla stessa pianta: niente si vende due volte',
  },
  brief:
    'Una prenotazione tiene una postazione precisa per una serie di giorni, non un posto qualsiasi. Le richieste dalla pagina pubblica e quelle prese al banco scrivono sulla stessa pianta, quindi una postazione non si vende due volte. Abbonati e postazioni bloccate restano fuori vendita, la conferma può restare manuale e chi torna ritrova il suo posto.',
  sections: [
    {
      id: 'prenomb-cosa',
      title: 'Cosa cambia rispetto al quaderno',
      cards: [
        {
          emoji: '🗺️',
          title: 'La pianta vera della spiaggia',
          desc: 'Con le sue file, i suoi numeri e il lato del mare.',
        },
        {
          emoji: '🟦',
          title: 'Libere, prese, abbonate',
          desc: 'Si distinguono con uno sguardo. Chi è in manutenzione o è di un abbonato non è in vendita.',
        },
        {
          emoji: '📅',
          title: 'Un giorno, una settimana, la stagione',
          desc: 'Sono prenotazioni della stessa postazione, sullo stesso calendario.',
        },
        {
          emoji: '✅',
          title: 'Accetti tu, o da sola',
          desc: 'Conferma automatica o manuale, come preferisci.',
        },
        {
          emoji: '🔁',
          title: 'Chi torna si riconosce',
          desc: "L'abbonato dell'anno scorso, con il posto che aveva e quanto ha pagato.",
        },
      ],
    },
    {
      id: 'prenomb-passi',
      title: 'Come si comincia la stagione',
      sub: 'La pianta si disegna una volta e dura ogni estate.',
      steps: [
        {
          n: '01',
          title: 'Disegna file e postazioni',
          desc: 'Ciascuna con il suo prezzo.',
        },
        {
          n: '02',
          title: 'Segna abbonati e blocchi',
          desc: 'Prima di aprire, così nessuno prenota il posto di un altro.',
        },
        {
          n: '03',
          title: 'Apri le prenotazioni',
          desc: 'Con la conferma manuale, se vuoi. Le richieste arrivano anche la sera; il saldo si fa in cassa.',
        },
      ],
    },
    {
      id: 'prenomb-limiti',
      title: 'Cosa oggi non fa',
      cards: [
        {
          emoji: '💶',
          title: 'Niente caparra online',
          desc: "L'importo si può indicare, ma l'incasso alla prenotazione non è ancora attivo.",
        },
        {
          emoji: '🌦️',
          title: 'Niente regole sul maltempo',
          desc: 'Per rimborsi e spostamenti vale la regola del tuo stabilimento.',
        },
        {
          emoji: '🏄',
          title: 'Niente corsi di altri',
          desc: 'Non vende servizi di terzi.',
        },
        {
          emoji: '📋',
          title: 'Niente registri dei bagnini',
          desc: "Il registro di salvataggio resta dov'è.",
        },
        {
          emoji: '🅿️',
          title: 'Niente parcheggio',
          desc: 'I posti auto non sono sulla pianta.',
        },
      ],
    },
    {
      id: 'prenomb-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Prenotano i clienti dal sito o il personale dal banco?',
          a: 'Tutti e due, sulla stessa pianta.',
        },
        {
          q: 'E chi arriva senza prenotare?',
          a: 'Dal banco gli assegni una postazione libera in pochi secondi.',
        },
        {
          q: 'Che cosa succede se piove?',
          a: "La prenotazione si annulla dalla pianta. Nessuna caparra è stata incassata online, quindi non c'è nulla da rimborsare.",
        },
        {
          q: 'Posso vendere lettini e sdraio da soli?',
          a: 'Sì, con una postazione o a parte.',
        },
        {
          q: 'La mia spiaggia è piccola: ha senso?',
          a: 'Sì: le prenotazioni arrivano anche a cassa chiusa, la sera prima.',
        },
      ],
    },
  ],
  closing: { title: 'Prendi prenotazioni anche a cassa chiusa' },
  related:
    "Chi ha prenotato ordina con il [menu dall'ombrellone](/menu-ombrellone). Il resto della spiaggia è nel [gestionale per stabilimenti balneari](/gestionale-stabilimento-balneare); l'elenco completo in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
