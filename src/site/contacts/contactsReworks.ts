import type { SectionRework } from '../editor/useSectionReworks';

/** The AI instructions behind the "Rielabora con AI" button of each section. */
export const CONTACTS_REWORKS = {
  intro: {
    flag: 'sectionIntro',
    instructions:
      'Rielabora solo il testo introduttivo della pagina Contatti (orari, come raggiungerci, tono cordiale): chiaro e utile, in italiano, coerente con il profilo del locale. Restituisci solo introText.',
  },
  closing: {
    flag: 'sectionClosing',
    instructions:
      'Rielabora solo titolo e paragrafo della hero di chiusura in fondo alla pagina Contatti (testo su immagine): invito chiaro e caloroso, in italiano, leggibile su foto scura. Restituisci solo closingTitle e closingText (non overlay né testi/link dei pulsanti).',
    scope: { closingTextOnly: true },
  },
} satisfies Record<string, SectionRework>;
