/*
 * Describes the AI tasks as data and runs any of them through one function. A task supplies its
 * texts, its endpoint and, if it needs more than the instructions, a `details` function that turns
 * the form's strings into request fields. `askStructureAi` builds the body from these, posts it
 * and returns the message to show.
 */
import { postRecord } from '../../core/http/apiClient';

/** The AI's four tasks for the menu's structure: their texts and API calls. */

export const EMPTY_AI_FORM = {
  instructions: '',
  restaurantType: '',
  approximateCount: '',
  exampleNames: '',
  focusCategoryId: '',
};
export type StructureAiForm = typeof EMPTY_AI_FORM;

/**
 * All these texts are required, so a new task that lacks one doesn't compile.
 */
export interface StructureAiTask extends Record<
  'path' | 'button' | 'title' | 'lead' | 'example' | 'submit' | 'blank' | 'done',
  string
> {
  venueExample?: string;
  /** Returns the fields to send in addition to the instructions. */
  details?: (form: StructureAiForm) => object;
}

/**
 * Text of spaces only becomes null, and ' wine bar ' becomes 'wine bar'.
 */
const textOrNull = (text: string) => text.trim() || null;
/**
 * The trim check comes first because Number('') is 0, which would turn an empty field into a real
 * value. So '' and 'abc' give null, '12' gives 12, and a typed '0' stays 0, since the check looks
 * at the string.
 */
const numberOrNull = (text: string) => (text.trim() && Number.isFinite(Number(text)) ? Number(text) : null);

/**
 * Shared by the two tasks that modify existing sections. They have no `details`, so they send the
 * instructions alone.
 */
const MODIFY = {
  submit: 'Applica',
  blank: 'Inserisci le istruzioni di modifica.',
  done: 'Modifiche applicate.',
};

/**
 * `satisfies` checks each task and types the `form` parameters, yet keeps the exact keys, so a
 * misspelled task name is a compile error.
 */
export const STRUCTURE_AI_TASKS = {
  generateCategories: {
    path: '/api/categories/ai/generate',
    button: '✨ Categorie AI',
    title: 'Genera categorie con AI',
    lead: 'Le categorie vengono create in base alle tue indicazioni.',
    example: 'Es. Ristorante giapponese: antipasti freddi, uramaki, nigiri, dolci…',
    venueExample: 'Es. trattoria, pizzeria, wine bar',
    submit: 'Genera e crea',
    blank: 'Descrivi quali categorie vuoi.',
    done: 'Categorie generate.',
    // Fields left blank are sent as null rather than left out.
    details: (form) => ({
      restaurantType: textOrNull(form.restaurantType),
      approximateCount: numberOrNull(form.approximateCount),
      exampleNames: textOrNull(form.exampleNames),
    }),
  },
  modifyCategories: {
    ...MODIFY,
    path: '/api/categories/ai/modify',
    button: '✨ Modifica categorie AI',
    title: 'Modifica categorie con AI',
    lead: "Descrivi in linguaggio naturale cosa cambiare (rinomina, riordina, aggiungi categorie). L'AI vede l'elenco attuale. L'eliminazione va fatta a mano.",
    example: 'Es. Rinomina «Primi» in «Paste e risotti» e metti «Dolci» per ultima.',
  },
  generateSubCategories: {
    path: '/api/sub-categories/ai/generate',
    button: '✨ Sottocategorie AI',
    title: 'Genera sottocategorie con AI',
    lead: "L'AI riceve l'elenco delle tue categorie e crea sottocategorie collegate al categoryId corretto.",
    example: 'Es. Sotto «Pizze»: Rosse, Bianche, Speciali. Sotto «Bibite»: Analcoliche, Birre, Vini.',
    venueExample: 'Es. osteria, sushi bar',
    submit: 'Genera e crea',
    blank: 'Descrivi quali sottocategorie vuoi.',
    done: 'Sottocategorie generate.',
    // The form keeps the chosen category's ID as a string. It is sent as a number, or as null if
    // no category was chosen.
    details: (form) => ({
      restaurantType: textOrNull(form.restaurantType),
      focusCategoryId: numberOrNull(form.focusCategoryId),
    }),
  },
  modifySubCategories: {
    ...MODIFY,
    path: '/api/sub-categories/ai/modify',
    button: '✨ Modifica sottocategorie AI',
    title: 'Modifica sottocategorie con AI',
    lead: "L'AI vede categorie e sottocategorie attuali. Puoi chiedere rinomina, riordino o spostamento sotto un'altra categoria. L'eliminazione va fatta a mano.",
    example:
      'Es. Sposta «Calde» sotto la categoria Bevande e rinomina «Focacce» in «Focaccia e schiacciate».',
  },
} satisfies Record<string, StructureAiTask>;

/** Returns a message that says what was done. */
export async function askStructureAi(task: StructureAiTask, form: StructureAiForm): Promise<string> {
  // Without `details`, the spread adds nothing. An empty message from the server counts as a
  // missing one, so the task's own text replaces it. A failed request rejects, and the caller must
  // handle that.
  const body = { instructions: form.instructions.trim(), ...task.details?.(form) };
  return (await postRecord<{ message?: string }>(task.path, body)).message || task.done;
}
