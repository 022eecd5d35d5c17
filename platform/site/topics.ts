import { capitalised } from '../../src/core/text/capitalised';

/** The topics that the AI should write about, in the owner's own words. */

/** Matches instructions about how to write, which aren't meant for the reader. */
const ABOUT_THE_TASK =
  /(?<!\p{L})(?:tono|stile|color[ei]|sfondo|aggiorna|compila|usa|titolo|sottotitolo|descrizione|parole chiave|keywords?|caratteri|coerenti|slug|motori di ricerca|pi[uù]|meno)(?!\p{L})/iu;

/** Matches the start of a request, to leave only the topic: "Parla della terrazza" is about the terrace. */
const ORDER =
  /^(?:parla|racconta|scrivi|descrivi|includi|inserisci|aggiungi|metti|cita|ricorda|nomina|evidenzia|sottolinea)\b(?: anche)?(?: (?:che|di|del|dello|della|dei|degli|delle|il|lo|la|i|gli|le)(?= )| (?:dell|l)['’])?\s*/i;

export const topicsIn = (order: string): string[] =>
  order
    .split(/[,.;…\n]+/)
    .map((part) => part.trim())
    .filter((part) => !ABOUT_THE_TASK.test(part))
    .map((part) => part.replace(ORDER, '').replace(/^pubblico:? /i, 'per '))
    .filter(Boolean);

/** Writes the topics as a sentence: "Terrazza sul porto, pesce dell'Adriatico." */
export const sentenceOf = (topics: readonly string[]) =>
  topics.length > 0 ? `${capitalised(topics.join(', '))}.` : '';
