import type { Dish } from './dishesModel';
import {
  allergenDeclarationFields,
  cleanTranslations,
  commonDishFields,
  dishToForm,
  type DishForm,
} from './dishForm';

/** Dishes on their way to the AI and back. It proposes; only a save changes the catalogue. */

/** What the AI is told of the dish in the form. */
export const formToAiDraft = (form: DishForm, editing: Dish | null) => ({
  ...commonDishFields(form),
  ...allergenDeclarationFields(form),
  id: editing?.id ?? null,
  active: editing?.active ?? true,
  imageUrl: form.imageUrl || null,
  nameTranslations: form.nameTranslations,
});

/**
 * The form as the AI would have it. Where the dish is sold stays as it is, and so does how it is taxed
 * unless the answer says otherwise: an emptied rate would put the wrong tax on every receipt.
 */
export const mergeAiDish = (form: DishForm, answer: Partial<Dish>): DishForm => ({
  ...dishToForm(answer),
  displayOrder: answer.displayOrder ?? form.displayOrder,
  vatRate: answer.vatRate || form.vatRate,
  vatClass: answer.vatClass || form.vatClass,
  kioskAvailable: form.kioskAvailable,
  takeawayAvailable: form.takeawayAvailable,
});

/** A new dish out of a proposal. Its allergens stay undeclared: only people declare them. */
export function aiProposalToCreateBody(proposal: Partial<Dish>) {
  const form = dishToForm(proposal);
  return {
    ...commonDishFields(form),
    displayOrder: 0,
    imageUrl: form.imageUrl,
    vatRate: form.vatRate || null,
    vatClass: form.vatClass || null,
    nameTranslations: cleanTranslations(form.nameTranslations),
    descriptionTranslations: cleanTranslations(form.descriptionTranslations),
    ingredientsTranslations: cleanTranslations(form.ingredientsTranslations),
    allergensTranslations: cleanTranslations(form.allergensTranslations),
    rawMaterialsInfoTranslations: cleanTranslations(form.rawMaterialsInfoTranslations),
  };
}

export const AI_FAILED = 'Errore AI. Riprova tra poco.';

/** For a batch that stopped after `saved` proposals. */
export function partialSaveMessage(saved: number, reason: string): string {
  if (saved === 0) return reason;
  const done = saved === 1 ? 'La prima voce è stata salvata' : `Le prime ${saved} voci sono state salvate`;
  return `${done}, poi il salvataggio si è fermato: ${reason} Qui sotto restano solo le voci non ancora salvate: puoi riprovare senza crearle due volte.`;
}
