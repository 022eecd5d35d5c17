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
 * The form as the AI would have it. What its answer leaves out stays, and so does where the dish is sold. Nor does an
 * answer take away the photo, the price or the tax: the dish would be given away, or every receipt be wrong. Allergens
 * are declared anew unless it says that they are.
 */
export const mergeAiDish = (form: DishForm, answer: Partial<Dish>): DishForm => ({
  ...form,
  ...Object.fromEntries(
    Object.entries(dishToForm(answer)).filter(([name]) => answer[name as keyof Dish] !== undefined),
  ),
  allergensDeclared: answer.allergensDeclared === true,
  price: Number(answer.price) || form.price,
  imageUrl: answer.imageUrl || form.imageUrl,
  displayOrder: answer.displayOrder ?? form.displayOrder,
  vatRate: answer.vatRate || form.vatRate,
  vatClass: answer.vatClass || form.vatClass,
  kioskAvailable: form.kioskAvailable,
  takeawayAvailable: form.takeawayAvailable,
});

/** Without a price it would be on sale for nothing. */
export const isForSale = ({ available, price }: Partial<Dish>) => available !== false && Number(price) > 0;

/** A new dish out of a proposal. Its allergens stay undeclared: only people declare them. */
export function aiProposalToCreateBody(proposal: Partial<Dish>) {
  const form = dishToForm(proposal);
  return {
    ...commonDishFields(form),
    available: isForSale(proposal),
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
