/*
 * Builds the Italian page on booking beach umbrellas and exports whatever landingPage returns for
 * it. Everything is one object literal evaluated when the module is first imported, so there is no
 * state, branching or call order beyond that single call. The copy runs from the opening pitch and
 * a short summary through four sections: what changes, how to start, what is not offered, and
 * common questions. Each section carries its body under a key that fits its content, either cards,
 * steps or questions. The imported QUESTIONS value goes into the structured data, while the
 * question texts themselves live in the last section.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';

/**
 * The same promises recur in several places and have to change together. One plan shared by web
 * and desk appears in the trust line, the brief and the first answer; the online deposit being
 * still to come appears in a limits card and again in the answer about rain. When deposits open,
 * editing only the card would leave the page contradicting itself. Step numbers are handwritten
 * strings, so a step inserted after '01' means renumbering '02' and '03'. The section ids share
 * the prenomb- prefix and must stay distinct. The closing here has a title but no text.
 */
export default landingPage({
  path: '/prenotazione-ombrelloni',
  describes: ['src/reservations/beach', 'src/beach/reservations', 'src/beach/plan', 'src/beach/rentals'],
  hero: {
    eyebrow: 'Prenotazione spiaggia',
    title: 'La prenotazione degli ombrelloni sulla pianta vera dello stabilimento',
    lead: "File e numeri stanno come sulla sabbia. Chi prenota sceglie il posto vedendo dov'è il mare, e al banco si guarda la stessa pianta. Giornate, settimane e stagione usano un solo calendario.",
    ctaLabel: 'Disegna la tua spiaggia',
    trustline: 'Online e per telefono sulla stessa pianta: niente si vende due volte',
  },
  brief:
    "Una prenotazione tiene una postazione precisa per una serie di giorni, non un posto qualsiasi. Le richieste dalla pagina pubblica e quelle prese al banco scrivono sulla stessa pianta, quindi una postazione non si vende due volte. Abbonati e postazioni bloccate restano fuori vendita, la conferma la dai tu e lo storico dice chi c'era l'anno prima.",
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
          desc: 'Si distinguono con uno sguardo. Quelle in manutenzione o di un abbonato non sono in vendita.',
        },
        {
          emoji: '📅',
          title: 'Un giorno, una settimana, la stagione',
          desc: 'Sono prenotazioni della stessa postazione, sullo stesso calendario.',
        },
        {
          emoji: '✅',
          title: "L'ultima parola è tua",
          desc: 'Ogni richiesta aspetta il tuo sì, e intanto il posto è tenuto.',
        },
        {
          emoji: '🔁',
          title: 'Chi torna si riconosce',
          desc: "Lo storico dei noleggi dice chi c'era, in quale posto e a quanto.",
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
          desc: 'Le richieste arrivano anche la sera, e le accetti quando vuoi. Si paga in spiaggia.',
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
          desc: 'È in arrivo con il pagamento online. Fino ad allora si prenota senza anticipo.',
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
          a: "Vale la regola del tuo stabilimento. Finché la caparra online è in arrivo, di incassato in anticipo non c'è nulla.",
        },
        {
          q: 'Posso vendere lettini e sdraio da soli?',
          a: 'No: i lettini si prenotano con la loro postazione.',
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
