import type { ContentAi } from '../editor/useContentAi';

/** What the AI is told by the "Rielabora con AI" button of each section. */

const KEEP_THE_MESSAGE = "Se c'è già testo, miglioralo senza stravolgere il messaggio.";
const IN_CHARACTER = `in italiano, coerenti con il profilo del locale. ${KEEP_THE_MESSAGE}`;
const WELCOMING = `più chiari e accoglienti, ${IN_CHARACTER}`;
const INVITING = 'invito chiaro e caloroso, in italiano, leggibile su foto scura.';
const CLOSING_BAND = `Rielabora solo titolo e paragrafo della fascia hero di chiusura (parallax sopra immagine): ${INVITING}`;

export const homeReworks = ({ rework }: ContentAi) => ({
  welcome: rework('sectionWelcome', `Rielabora solo titolo e testo della sezione Benvenuti: ${WELCOMING}`),
  intro: rework(
    'sectionIntro',
    `Rielabora solo testo di benvenuto (introText) e sottotitolo sezione (introSubtitle): ${WELCOMING} Non modificare i colori.`,
  ),
  cards: rework(
    'sectionCards',
    'Rielabora le 3 card valori: per ciascuna un solo emoji come icon, titolo breve e testo (2–4 frasi) in italiano, coerenti con il locale. Mantieni esattamente 3 card; non inventare imageUrl.',
  ),
  quality: rework(
    'sectionQuality',
    `Rielabora solo titolo e testo della sezione Qualità: chiari e accoglienti, ${IN_CHARACTER}`,
  ),
  elegance: rework(
    'sectionElegance',
    `Rielabora solo titolo e testo della sezione Eleganza e atmosfera: evocativi ma credibili, ${IN_CHARACTER}`,
  ),
  closing: rework(
    'sectionClosing',
    `Rielabora solo titolo e paragrafo della sezione di chiusura in fondo alla home (testo su immagine): ${INVITING} Restituisci solo closingTitle e closingText (non overlay né testi/link dei pulsanti).`,
    { closingCopyOnly: true },
  ),
});

const fullscreenBlock = (letter: string) =>
  `Rielabora solo titolo, testo e (se serve per coerenza) i colori di sfondo/testo della sezione ${letter} (fullscreen due colonne): ${WELCOMING}`;

export const aboutReworks = ({ rework }: ContentAi) => ({
  sectionA: rework('sectionA', fullscreenBlock('A')),
  sectionB: rework(
    'sectionB',
    `Rielabora solo titolo e testo della sezione B (blocco valori, layout a due colonne in container stretto): ${WELCOMING}`,
  ),
  sectionC: rework('sectionC', fullscreenBlock('C')),
  closing: rework(
    'sectionClosing',
    `${CLOSING_BAND} Non cambiare pulsanti né overlay: restituisci solo closingTitle e closingText.`,
    { closingTextOnly: true },
  ),
});

export const verticalReworks = ({ rework }: ContentAi) => ({
  intro: rework(
    'sectionIntro',
    `Rielabora solo titolo e testo dell'introduzione: chiaro e accogliente, in italiano, coerente con il profilo del locale. ${KEEP_THE_MESSAGE}`,
  ),
  info: rework(
    'sectionInfo',
    'Rielabora solo il testo del blocco informazioni e servizi: pratico e sintetico, in italiano (servizi, orari, come prenotare). Restituisci solo infoText.',
  ),
  closing: rework('sectionClosing', `${CLOSING_BAND} Restituisci solo closingTitle e closingText.`, {
    closingTextOnly: true,
  }),
});
