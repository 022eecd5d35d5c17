/*
 * Explains personal logins and permission profiles for restaurant staff, as an argument against
 * one shared password, and exports the page landingPage returns for it. The text keeps one idea
 * throughout: permissions belong to the job, and a person receives them by being given a profile.
 * That is why the setup steps list the jobs first, then grant permissions, and invite people last,
 * since an invited person is meant to find the right access already in place. Two team screenshots
 * feed the hero, and the graph contains just the shared QUESTIONS value.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import squadra from '../pictures/squadra.webp';
import squadraTelefono from '../pictures/squadra-telefono.webp';

/**
 * Section order matters here: the answer about sharing a tablet refers to the limit written above,
 * which is the last card of the limits section, so that section has to stay before the questions.
 * The log of who did what is promised for a number of months the owner chooses, both in the card
 * on named actions and in the answer on changing jobs; an unlimited history would contradict both.
 * Shifts are ruled out in the brief, a limits card and an answer, so adding them touches all
 * three. Describes also names the action log folder, because the copy makes claims about recorded
 * actions.
 */
export default landingPage({
  path: '/gestione-personale-ristorante',
  describes: ['src/venue/team', 'src/admin/action-log'],
  hero: {
    eyebrow: 'Ruoli e permessi',
    title: 'Ognuno con il suo accesso, al posto della password di tutti',
    lead: "In molti locali c'è una password sola, scritta vicino alla cassa. Qui ogni persona ha il suo accesso e un profilo che dice che cosa può toccare. Quando qualcuno se ne va, il suo accesso si chiude su tutti i dispositivi e gli altri non si accorgono di nulla.",
    ctaLabel: 'Crea gli accessi del tuo staff',
    trustline: 'Inviti per email, nessuna password condivisa',
    pictures: {
      desk: squadra,
      phone: squadraTelefono,
      alt: 'Il personale del locale con i ruoli e gli accessi',
    },
  },
  brief:
    'I permessi appartengono al mestiere (sala, cucina, banco, direzione), non alla persona. Chi arriva riceve un invito per email, sceglie la sua password e trova già ciò che gli serve. La revoca chiude anche gli accessi ancora aperti. Turni, ore e buste paga restano fuori.',
  sections: [
    {
      id: 'staff-cosa',
      title: 'Cosa cambia rispetto alla password condivisa',
      cards: [
        {
          emoji: '👤',
          title: 'Un accesso a testa',
          desc: 'Ne chiudi uno e gli altri restano come sono. Nessuna password da cambiare per tutti.',
        },
        {
          emoji: '🧩',
          title: 'I permessi sono del profilo',
          desc: 'Assumere qualcuno vuol dire assegnargli un profilo, non ripensare ogni volta che cosa può vedere.',
        },
        {
          emoji: '🙈',
          title: 'Gli incassi li vede chi deve',
          desc: 'I profili di sala non li mostrano. La contabilità sta dietro un permesso suo.',
        },
        {
          emoji: '✉️',
          title: "L'invito arriva per email",
          desc: 'La password la sceglie chi entra: tu non la conosci e non la conservi.',
        },
        {
          emoji: '✍️',
          title: 'Ogni gesto ha un nome',
          desc: 'Una comanda cambiata, uno storno, un prezzo ritoccato restano di chi li ha fatti, per i mesi che decidi tu.',
        },
        {
          emoji: '🚪',
          title: 'La revoca è immediata',
          desc: "Vale ovunque: nessun tablet continua a lavorare con l'accesso di chi non c'è più.",
        },
      ],
    },
    {
      id: 'staff-passi',
      title: 'Come si imposta',
      sub: "Mezz'ora, una volta.",
      steps: [
        {
          n: '01',
          title: 'Elenca i mestieri, non le persone',
          desc: 'Di solito sono tre o quattro.',
        },
        {
          n: '02',
          title: 'Dai a ciascuno i suoi permessi',
          desc: 'Chi può stornare un conto o cambiare un prezzo merita un profilo più stretto di chi prende le comande.',
        },
        {
          n: '03',
          title: 'Invita le persone',
          desc: 'Da quel momento ciò che fanno porta il loro nome.',
        },
      ],
    },
    {
      id: 'staff-limiti',
      title: 'Cosa non fa',
      cards: [
        {
          emoji: '📅',
          title: 'Non fa i turni',
          desc: 'Orari di lavoro, ferie e sostituzioni restano dove li tieni oggi.',
        },
        {
          emoji: '💶',
          title: 'Non fa le buste paga',
          desc: 'Le mance lasciate con la carta si leggono nei rapporti di cassa; dividerle tocca a voi.',
        },
        {
          emoji: '👁️',
          title: 'Non sorveglia',
          desc: 'Nessuna classifica del personale e nessun tempo medio per cameriere.',
        },
        {
          emoji: '📱',
          title: 'Non ti salva da un dispositivo condiviso',
          desc: "Su un tablet usato da tutti, ciò che si fa risulta di chi ha effettuato l'accesso.",
        },
      ],
    },
    {
      id: 'staff-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Siamo in due: servono davvero accessi separati?',
          a: "Sì, perché ogni gesto resti di chi l'ha fatto. Bastano due minuti, e il giorno in cui sarete in tre è già tutto pronto.",
        },
        {
          q: 'Posso creare un profilo su misura?',
          a: 'Sì. Parti da quelli pronti e aggiungi o togli singoli permessi: per esempio un capo sala che vede gli incassi ma non tocca il listino.',
        },
        {
          q: 'Ognuno usa il suo telefono?',
          a: 'Di solito sì. Si può anche condividere un tablet, con il limite scritto qui sopra.',
        },
        {
          q: 'Ci sono turni e ferie?',
          a: 'No: questa parte riguarda chi può fare che cosa, non quando lavora.',
        },
        {
          q: 'E se qualcuno cambia mansione?',
          a: 'Cambi il profilo e i permessi lo seguono. Ciò che ha fatto prima resta a suo nome, per i mesi che decidi tu.',
        },
      ],
    },
  ],
  closing: { title: 'Smetti di passarti la stessa password' },
  related:
    "I permessi valgono anche nell'[app per il personale](/app-per-il-personale) e nelle [comande digitali](/comande-digitali). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
