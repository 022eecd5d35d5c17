/*
 * Builds the Italian prompts for rewriting single sections, in one table each for the home page,
 * the about page and the pages for rooms, beach and takeaway. Shared fragments are nested into
 * longer ones and end up in the instructions of each entry. An entry pairs them with a flag and,
 * for the closing sections, a scope. The tables have no entry for the hero.
 */
import type { SectionRework } from '../editor/useSectionReworks';

/** The AI instructions behind the "Rielabora con AI" button of each section. */

const KEEP_THE_MESSAGE = "Se c'è già testo, miglioralo senza stravolgere il messaggio.";
/**
 * A fragment that continues a sentence, so text must come before it. Its plural "coerenti" agrees
 * with "titolo e testo"; the introduction in VERTICAL_REWORKS uses the singular and therefore
 * spells the sentence out.
 */
const IN_CHARACTER = `in italiano, coerenti con il profilo del locale. ${KEEP_THE_MESSAGE}`;
/**
 * Ends with the full stop of KEEP_THE_MESSAGE, so a further sentence can follow it directly, as in
 * the home page's introduction.
 */
const WELCOMING = `più chiari e accoglienti, ${IN_CHARACTER}`;
const INVITING = 'invito chiaro e caloroso, in italiano, leggibile su foto scura.';
/**
 * Used for the closing of the about page and of VERTICAL_REWORKS. Each adds its own sentence on
 * what to return.
 */
const CLOSING_BAND = `Rielabora solo titolo e paragrafo della fascia hero di chiusura (parallax sopra immagine): ${INVITING}`;

/**
 * `satisfies` checks each entry but keeps the exact keys, so a misspelled section name is a
 * compile error where the table is used. An annotation as Record<string, SectionRework> would
 * accept any name.
 */
export const HOME_REWORKS = {
  welcome: {
    flag: 'sectionWelcome',
    instructions: `Rielabora solo titolo e testo della sezione Benvenuti: ${WELCOMING}`,
  },
  intro: {
    flag: 'sectionIntro',
    instructions: `Rielabora solo testo di benvenuto (introText) e sottotitolo sezione (introSubtitle): ${WELCOMING} Non modificare i colori.`,
  },
  cards: {
    flag: 'sectionCards',
    instructions:
      'Rielabora le 3 card valori: per ciascuna un solo emoji come icon, titolo breve e testo (2–4 frasi) in italiano, coerenti con il locale. Mantieni esattamente 3 card; non inventare imageUrl.',
  },
  quality: {
    flag: 'sectionQuality',
    instructions: `Rielabora solo titolo e testo della sezione Qualità: chiari e accoglienti, ${IN_CHARACTER}`,
  },
  elegance: {
    flag: 'sectionElegance',
    instructions: `Rielabora solo titolo e testo della sezione Eleganza e atmosfera: evocativi ma credibili, ${IN_CHARACTER}`,
  },
  closing: {
    flag: 'sectionClosing',
    instructions: `Rielabora solo titolo e paragrafo della sezione di chiusura in fondo alla home (testo su immagine): ${INVITING} Restituisci solo closingTitle e closingText (non overlay né testi/link dei pulsanti).`,
    scope: { closingCopyOnly: true },
  },
} satisfies Record<string, SectionRework>;

/**
 * Sections A and C may also get new colours. Section B has its own wording, which asks for title
 * and text only.
 */
const fullscreenBlock = (letter: string) =>
  `Rielabora solo titolo, testo e (se serve per coerenza) i colori di sfondo/testo della sezione ${letter} (fullscreen due colonne): ${WELCOMING}`;

export const ABOUT_REWORKS = {
  sectionA: { flag: 'sectionA', instructions: fullscreenBlock('A') },
  sectionB: {
    flag: 'sectionB',
    instructions: `Rielabora solo titolo e testo della sezione B (blocco valori, layout a due colonne in container stretto): ${WELCOMING}`,
  },
  sectionC: { flag: 'sectionC', instructions: fullscreenBlock('C') },
  closing: {
    flag: 'sectionClosing',
    instructions: `${CLOSING_BAND} Non cambiare pulsanti né overlay: restituisci solo closingTitle e closingText.`,
    scope: { closingTextOnly: true },
  },
} satisfies Record<string, SectionRework>;

/**
 * The prompts name fields such as infoText and closingTitle literally, so renaming a field means
 * changing these strings too; the compiler won't notice.
 */
export const VERTICAL_REWORKS = {
  intro: {
    flag: 'sectionIntro',
    instructions: `Rielabora solo titolo e testo dell'introduzione: chiaro e accogliente, in italiano, coerente con il profilo del locale. ${KEEP_THE_MESSAGE}`,
  },
  info: {
    flag: 'sectionInfo',
    instructions:
      'Rielabora solo il testo del blocco informazioni e servizi: pratico e sintetico, in italiano (servizi, orari, come prenotare). Restituisci solo infoText.',
  },
  closing: {
    flag: 'sectionClosing',
    instructions: `${CLOSING_BAND} Restituisci solo closingTitle e closingText.`,
    scope: { closingTextOnly: true },
  },
} satisfies Record<string, SectionRework>;
