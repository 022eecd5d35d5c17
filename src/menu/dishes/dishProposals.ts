import type { Dish } from './dishesModel';
import {
  allergenDeclarationFields,
  cleanTranslations,
  commonDishFields,
  dishToForm,
  type DishForm,
} from './dishForm';

/** Converts dishes for the AI and back. Its proposals change nothing until they are saved. */

/** Returns the form's dish as it is sent to the AI. */
export const formToAiDraft = (form: DishForm, editing: Dish | null) => ({
  ...commonDishFields(form),
  ...allergenDeclarationFields(form),
  id: editing?.id ?? null,
  active: editing?.active ?? true,
  imageUrl: form.imageUrl || null,
  nameTranslations: form.nameTranslations,
});

/**
 * Puts the AI's answer into the form. Missing fields and the sales channels stay. Photo, price and VAT can't be
 * removed: the dish would be free, or its receipts wrong. Allergens become undeclared unless the answer declares them.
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

/** Without a price, guests would get the dish for free. */
export const isForSale = ({ available, price }: Partial<Dish>) => available !== false && Number(price) > 0;

/** Returns the body for creating a proposed dish. Its allergens stay undeclared: only people may declare them. */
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

/** The error message for a batch that stopped after `saved` proposals. */
export function partialSaveMessage(saved: number, reason: string): string {
  if (saved === 0) return reason;
  const done = saved === 1 ? 'La prima voce è stata salvata' : `Le prime ${saved} voci sono state salvate`;
  return `${done}, poi il salvataggio si è fermato: ${reason} Qui sotto restano solo le voci non ancora salvate: puoi riprovare senza crearle due volte.`;
}
