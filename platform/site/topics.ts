import { capitalised } from '../../src/core/text/capitalised';

/** What an order to the AI wants said, in the owner's words. */

/** How to write is for the AI, and not for the reader. */
const ABOUT_THE_TASK =
  /(?<!\p{L})(?:tono|stile|color[ei]|sfondo|aggiorna|compila|usa|titolo|sottotitolo|descrizione|parole chiave|keywords?|caratteri|coerenti|slug|motori di ricerca|pi[uù]|meno)(?!\p{L})/iu;

/** "Parla della terrazza" asks for the terrace. */
const ORDER =
  /^(?:parla|racconta|scrivi|descrivi|includi|inserisci|aggiungi|metti|cita|ricorda|nomina|evidenzia|sottolinea)\b(?: anche)?(?: (?:che|di|del|dello|della|dei|degli|delle|il|lo|la|i|gli|le)(?= )| (?:dell|l)['’])?\s*/i;

export const topicsIn = (order: string): string[] =>
  order
    .split(/[,.;…\n]+/)
    .map((part) => part.trim())
    .filter((part) => !ABOUT_THE_TASK.test(part))
    .map((part) => part.replace(ORDER, '').replace(/^pubblico:? /i, 'per '))
    .filter(Boolean);

/** "Terrazza sul porto, pesce dell'Adriatico." */
export const sentenceOf = (topics: readonly string[]) =>
  topics.length > 0 ? `${capitalised(topics.join(', '))}.` : '';
