/*
 * Replies to small talk and deletion requests with fixed texts, and explains a piece of advice on
 * request. The fixed replies come from `says` and don't use the desk.
 */
import { advise } from './advice';
import { phrase, type Skill } from './skill';

/** Greetings, help, and requests that the assistant leaves to people. */

const EXAMPLES = [
  'Crea le categorie Antipasti, Primi e Dolci',
  'Aggiungi 5 primi piatti tipici',
  'Porta la carbonara a 13 €',
  'Il branzino è finito',
  'Crea 4 tavoli da 6',
  "Com'è andata oggi?",
];

const HELP = `Mi occupo di categorie, piatti, tavoli e ordini. Per esempio:\n${EXAMPLES.map((example) => `• «${example}»`).join('\n')}`;

/**
 * An array is enough here, because an answer may be any iterable of steps.
 */
const says = (pattern: string, text: string): Skill => ({ words: phrase(pattern), answer: () => [text] });

/**
 * Patterns cover the whole request, so "ok" matches but "ok, crea un tavolo" doesn't.
 */
export const talkSkills: Skill[] = [
  says('(?:ciao|salve|buongiorno|buonasera|ehi)', `Ciao! ${HELP}`),
  says(
    '(?:aiuto|help|che cosa sai fare|cosa sai fare|cosa puoi fare|che cosa puoi fare|come funzioni)',
    HELP,
  ),
  says(
    '(?:grazie|perfetto|ottimo|bene|va bene|ok)(?: mille| così| grazie)?',
    'Prego! Se serve altro, sono qui.',
  ),
  says(
    '(?:elimina|cancella|rimuovi|togli)(?:re)? .+',
    'Non elimino niente: quello lo decidi tu, dalla pagina dove sta. Posso però spegnere una categoria o segnare un piatto come esaurito.',
  ),
  {
    words: phrase('ho ricevuto questo consiglio: "(?<title>[^"]+)".*'),
    *answer(desk, { title }) {
      // Works out the advice afresh and compares the exact title, so advice that no longer applies
      // gets the fallback text.
      const advice = advise(desk).find((candidate) => candidate.title === title);
      yield advice?.how ?? 'Questo consiglio non vale più: nel frattempo hai già sistemato tutto.';
    },
  },
];

export const NOT_UNDERSTOOD =
  'Questo non lo so fare. Mi occupo di categorie, piatti, tavoli e ordini: scrivi «aiuto» e ti faccio qualche esempio.';
