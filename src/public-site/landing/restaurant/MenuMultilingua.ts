/*
 * Builds the Italian landing page at /menu-multilingua by handing one literal record to
 * landingPage and exporting the result as the module default. The call runs once, when the module
 * is first loaded. Nothing is computed here: pictures come in as imported assets and all text is
 * plain strings. The copy moves from the promise in hero, through the short answer in brief, to
 * sections on benefits, steps, limits and common questions. The same promises recur in several of
 * these places, so a change in how translation behaves usually touches more than one string.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import lingue from '../pictures/lingue.webp';
import lingueTelefono from '../pictures/lingue-telefono.webp';

/**
 * Two rules of the copy must agree wherever they appear: hand corrections survive a full
 * retranslation, and editing the Italian text leaves its translations alone. They are spread over
 * brief, the second benefit card and the third answer. Take a dish whose English text was
 * corrected by hand: when its Italian description changes, the English stays as corrected until
 * someone rewrites it. Each section holds exactly one of cards, steps or questions, under an id
 * unique to the page. QUESTIONS in structuredData goes with the questions section, so add or drop
 * the two together. Step numbers are typed text, so inserting a step means renumbering by hand.
 */
export default landingPage({
  path: '/menu-multilingua',
  describes: ['src/site/languages', 'src/menu/languages'],
  hero: {
    eyebrow: 'Menu multilingua',
    title: 'Il turista legge nella sua lingua, tu scrivi nella tua',
    lead: "Un menu tradotto male allontana più di uno non tradotto. L'assistente scrive in una volta la prima versione di tutto il menu, tu la rivedi dove serve, e il prezzo è uno per tutte le lingue.",
    ctaLabel: 'Traduci il tuo menu',
    trustline: '133 lingue disponibili: accendi solo quelle che ti servono',
    pictures: {
      desk: lingue,
      phone: lingueTelefono,
      alt: 'Le lingue del menu pubblico e la traduzione automatica',
    },
  },
  brief:
    "È lo stesso menu, letto in più lingue. La versione viene proposta in base al telefono di chi legge, e in alto c'è sempre il selettore. L'assistente scrive la prima versione. Quando traduci tutto il menu, le correzioni fatte a mano restano. E se cambi la descrizione italiana, la traduzione resta com'era finché non la riscrivi tu. Il prezzo è uno per tutte.",
  sections: [
    {
      id: 'lingue-cosa',
      title: 'Cosa ci guadagna chi legge, e cosa ci guadagni tu',
      cards: [
        {
          emoji: '🌍',
          title: 'La lingua di chi legge',
          desc: 'La propone il suo telefono, e il selettore resta in alto.',
        },
        {
          emoji: '✍️',
          title: 'Generata, poi corretta da te',
          desc: 'La tua versione resta anche quando ripassi la traduzione.',
        },
        {
          emoji: '🍝',
          title: 'Anche i nomi dei piatti',
          desc: "L'AI traduce nomi e descrizioni. Se la carbonara deve restare carbonara, la correggi tu.",
        },
        {
          emoji: '🥜',
          title: 'Gli allergeni viaggiano con il piatto',
          desc: "Con il nome ufficiale delle 14 categorie in ogni lingua dell'Unione.",
        },
        {
          emoji: '💰',
          title: 'Un listino solo',
          desc: 'Cambi un prezzo e vale in tutte le lingue.',
        },
        {
          emoji: '🔳',
          title: 'Lo stesso codice per tutti',
          desc: 'Il QR del tavolo è uno: la lingua la sceglie chi lo inquadra, e resta sul suo telefono.',
        },
      ],
    },
    {
      id: 'lingue-passi',
      title: 'Da un menu italiano a uno che leggono tutti',
      sub: 'È il secondo passo a decidere la qualità.',
      steps: [
        {
          n: '01',
          title: 'Scegli le lingue che servono',
          desc: 'Guarda da dove arrivano i tuoi ospiti. Tre lingue riviste valgono più di dieci mai lette.',
        },
        {
          n: '02',
          title: 'Genera e rivedi',
          desc: 'Tutto il menu in una volta, poi a mano ciò che conta: i piatti della casa, i nomi in dialetto, le descrizioni lunghe.',
        },
        {
          n: '03',
          title: 'Pubblica e provalo',
          desc: 'Apri il menu dal telefono nella lingua nuova, prima che lo faccia un ospite.',
        },
      ],
    },
    {
      id: 'lingue-limiti',
      title: 'Cosa la traduzione non fa',
      cards: [
        {
          emoji: '🗣️',
          title: 'Non traduce il cameriere',
          desc: 'Solo il menu.',
        },
        {
          emoji: '🧾',
          title: 'Non cambia lo scontrino',
          desc: 'Quello resta in italiano.',
        },
        {
          emoji: '🤖',
          title: 'Non vale un madrelingua',
          desc: 'Per questo ogni riga si può correggere.',
        },
        {
          emoji: '📐',
          title: 'Non accorcia i testi lunghi',
          desc: 'Alcune lingue, il tedesco per primo, occupano più spazio.',
        },
      ],
    },
    {
      id: 'lingue-faq',
      title: 'Domande frequenti',
      questions: [
        {
          q: 'Quante lingue conviene accendere?',
          a: 'In pratica tre o quattro: inglese, tedesco, francese e spagnolo coprono quasi tutto il turismo in Italia. Ogni lingua accesa merita almeno una rilettura.',
        },
        {
          q: 'La traduzione automatica sbaglia?',
          a: 'Spesso sui piatti regionali e sui modi di dire. Il testo si corregge riga per riga.',
        },
        {
          q: 'Se cambio la descrizione italiana, le traduzioni la seguono?',
          a: 'Non da sole: la versione che hai approvato resta. Quando cambi un testo italiano, rileggi anche le sue traduzioni.',
        },
        {
          q: 'Serve il QR sui tavoli?',
          a: "Sì: il menu tradotto è quello che si apre inquadrando il codice del tavolo o dell'ombrellone.",
        },
        {
          q: 'Posso tradurre solo una parte del menu?',
          a: 'La traduzione automatica completa tutto ciò che manca. A mano traduci solo i piatti che vuoi: il resto si legge in italiano.',
        },
      ],
    },
  ],
  closing: { title: 'Fai leggere il menu a chi non parla italiano' },
  related:
    "La traduzione fa parte del [menu digitale](/menu-digitale), che vive accanto al [sito del locale](/sito-web-ristorante). L'elenco completo è in [tutte le funzioni](/funzioni).",
  relatedLast: true,
  structuredData: { graph: [QUESTIONS] },
});
