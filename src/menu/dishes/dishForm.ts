import { formatBulletTextDecoded, toFormattedHtml } from '../../core/text/description';
import type { Translations } from '../categories/categoriesModel';
import { isTranslated } from '../languages/translatableText';
import type { Dish, FoodBadgeCode } from './dishesModel';

/** A dish in the form: rich texts as the editor needs them, limits as they are typed. */
export interface DishForm extends Omit<
  Dish,
  | 'id'
  | 'active'
  | 'beachAvailable'
  | 'maxPerTable'
  | 'ayceMaxPerTable'
  | 'allergenCodes'
  | 'imageUrl'
  | 'foodBadge'
  | 'vatRate'
  | 'vatClass'
> {
  /** Empty if there is no limit. */
  maxPerTable: number | string;
  ayceMaxPerTable: number | string;
  allergenCodes: NonNullable<Dish['allergenCodes']>;
  imageUrl: string;
  foodBadge: FoodBadgeCode | '';
  vatRate: string;
  vatClass: string;
}

/** Returns the form for a dish. Missing fields get the defaults of a new dish. */
export const dishToForm = (dish: Partial<Dish>): DishForm => ({
  name: dish.name ?? '',
  description: formatBulletTextDecoded(dish.description),
  ingredients: formatBulletTextDecoded(dish.ingredients),
  allergens: formatBulletTextDecoded(dish.allergens),
  rawMaterialsInfo: formatBulletTextDecoded(dish.rawMaterialsInfo),
  allergenCodes: dish.allergenCodes ?? [],
  allergensDeclared: dish.allergensDeclared === true,
  price: Number(dish.price ?? 0),
  categoryId: dish.categoryId ?? 0,
  subcategoryId: dish.subcategoryId ?? null,
  imageUrl: dish.imageUrl ?? '',
  available: dish.available ?? true,
  displayOrder: dish.displayOrder ?? 0,
  maxPerTable: String(dish.maxPerTable ?? ''),
  ayceMaxPerTable: String(dish.ayceMaxPerTable ?? ''),
  featured: dish.featured ?? false,
  showPriceOnMenu: dish.showPriceOnMenu !== false,
  showRawMaterialsOnMenu: dish.showRawMaterialsOnMenu !== false,
  showAllergensOnMenu: dish.showAllergensOnMenu === true,
  foodBadge: dish.foodBadge ?? '',
  vatRate: dish.vatRate ?? '',
  vatClass: dish.vatClass ?? '',
  kioskAvailable: dish.kioskAvailable ?? false,
  takeawayAvailable: dish.takeawayAvailable ?? false,
  nameTranslations: { ...dish.nameTranslations },
  descriptionTranslations: { ...dish.descriptionTranslations },
  ingredientsTranslations: { ...dish.ingredientsTranslations },
  allergensTranslations: { ...dish.allergensTranslations },
  rawMaterialsInfoTranslations: { ...dish.rawMaterialsInfoTranslations },
});

/** True if guests will read outdated translations, because these aren't updated automatically when a text changes. */
export const hasOldTranslations = (form: DishForm, typed: Partial<DishForm>) =>
  (['name', 'description', 'ingredients', 'allergens', 'rawMaterialsInfo'] as const).some(
    (text) => text in typed && !(`${text}Translations` in typed) && isTranslated(form[`${text}Translations`]),
  );

export const NO_CATEGORY =
  "Scegli la categoria. Se non ce n'è ancora nessuna, creala prima in «Categorie e sottocategorie».";

/** Returns an error message for each field that prevents saving. */
export const dishFormProblems = (form: DishForm, isNew: boolean) => ({
  name: !form.name.trim() && 'Il nome non può essere vuoto.',
  vatRate:
    isNew &&
    !form.vatRate.trim() &&
    "Scegli l'aliquota IVA: serve per lo scontrino fiscale e non la decidiamo noi al posto tuo.",
  categoryId: isNew && !form.categoryId && NO_CATEGORY,
});

export type DishFormErrors = Partial<Record<keyof ReturnType<typeof dishFormProblems>, string>>;

/** Sends no codes without a declaration: an empty list would mean that the dish contains none of the 14 allergens. */
export const allergenDeclarationFields = ({ allergenCodes, allergensDeclared }: DishForm) => ({
  allergenCodes: allergensDeclared ? allergenCodes : null,
  allergensDeclared,
});

export const cleanTranslations = (translations: Translations | null | undefined): Translations =>
  Object.fromEntries(
    Object.entries(translations ?? {})
      .map(([language, text]) => [language, (text ?? '').trim()])
      .filter(([, text]) => text),
  );

const typedLimit = (typed: number | string) => (typed === '' ? null : Number(typed));

/** The fields that every request with a dish contains, whether to save it or to ask the AI. */
export const commonDishFields = (form: DishForm) => ({
  name: form.name,
  description: toFormattedHtml(form.description),
  ingredients: toFormattedHtml(form.ingredients),
  allergens: toFormattedHtml(form.allergens),
  rawMaterialsInfo: toFormattedHtml(form.rawMaterialsInfo),
  price: form.price,
  categoryId: form.categoryId,
  subcategoryId: form.subcategoryId,
  available: form.available,
  displayOrder: form.displayOrder,
  maxPerTable: typedLimit(form.maxPerTable),
  ayceMaxPerTable: typedLimit(form.ayceMaxPerTable),
  featured: form.featured,
  showPriceOnMenu: form.showPriceOnMenu,
  showRawMaterialsOnMenu: form.showRawMaterialsOnMenu,
  showAllergensOnMenu: form.showAllergensOnMenu,
  foodBadge: form.foodBadge || null,
  descriptionTranslations: form.descriptionTranslations,
  ingredientsTranslations: form.ingredientsTranslations,
  allergensTranslations: form.allergensTranslations,
  rawMaterialsInfoTranslations: form.rawMaterialsInfoTranslations,
});

/** The body for saving a dish. `active` is missing, because it has its own API call. */
export const dishFormToBody = (form: DishForm) => ({
  ...commonDishFields(form),
  ...allergenDeclarationFields(form),
  imageUrl: form.imageUrl,
  vatRate: form.vatRate,
  vatClass: form.vatClass,
  kioskAvailable: form.kioskAvailable,
  takeawayAvailable: form.takeawayAvailable,
  nameTranslations: cleanTranslations(form.nameTranslations),
});
