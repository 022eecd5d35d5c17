import { categorySkills } from './categorySkills';
import { dishSkills } from './dishSkills';
import { entrySkills } from './entrySkills';
import { tidy } from './italian';
import { guideSkill } from './guideSkill';
import { menuSkills } from './menuSkills';
import { newDishSkills } from './newDishSkills';
import { orderSkills } from './orderSkills';
import type { Desk, Skill, Step } from './skill';
import { tableSkills } from './tableSkills';
import { NOT_UNDERSTOOD, talkSkills } from './talkSkills';

/** The first skill that matches answers, so specific ones come before general ones. */
const SKILLS: Skill[] = [
  ...talkSkills,
  ...menuSkills,
  ...categorySkills,
  ...entrySkills,
  ...tableSkills,
  ...orderSkills,
  ...dishSkills,
  ...newDishSkills,
  guideSkill,
];

const COURTESY =
  /^(?:(?:ciao|buongiorno|buonasera|ehi|ok|scusa|senti|per favore|per piacere)[\s,!.]+(?=\S))*(?:(?:mi |ci )?(?:puoi|potresti|riesci a|vorrei|voglio|devi|dovresti)\s+)?/i;
const THANKS = /[\s,]+(?:per favore|per piacere|grazie)$/i;

/** Splits "Crea la categoria Zuppe e aggiungi il minestrone a 8 €" into two requests. */
const NEXT_REQUEST =
  /[\s,;.]+(?:e poi|poi|e|quindi)\s+(?=(?:crea|aggiungi|inserisci|rinomina|attiva|disattiva|riattiva|porta|segna|elenca|mostra)\b)/i;

type Answer = (desk: Desk) => Iterable<Step>;

/** Longer than any real request. Matching the patterns against a very long text would take too much time. */
const LONGEST_REQUEST = 1_000;

function understandOne(request: string): Answer | undefined {
  for (const skill of SKILLS) {
    const match = skill.words.exec(request);
    if (match) return (desk) => skill.answer(desk, match.groups ?? {});
  }
  return undefined;
}

/** Returns a function that answers the request, or undefined if no skill understands it. */
export function understand(text: string): Answer | undefined {
  if (text.length > LONGEST_REQUEST) return undefined;
  const requests = tidy(text).replace(COURTESY, '').replace(THANKS, '').split(NEXT_REQUEST);
  const answers = requests.map(understandOne);
  if (!answers.some(Boolean)) return undefined;
  return function* (desk) {
    for (const [index, answer] of answers.entries()) {
      if (index > 0) yield '\n\n';
      yield* answer?.(desk) ?? [NOT_UNDERSTOOD];
    }
  };
}
