/*
 * Turns the stored price list into an editable form, checks that form, and builds the body that
 * saves it. The manual path goes through the step definition: a form is read from the stored
 * records, findMenuProblem looks for what blocks saving, and the body is put together from a
 * catalogue half and a languages and all-you-can-eat half. After an import the same two halves are
 * used, but each is taken from a different form. Rows are tied together by row id in the form and
 * by category name in the body.
 */
import { byDisplayOrder } from '../../menu/categories/categoriesModel';
import { readMenuLanguages } from '../../menu/languages/menuLanguages';
import { readStoredContent } from '../../site/editor/contentModel';
import { MENU_PAGE } from '../../site/menu-page/menuPageContent';
import { leadingInteger } from '../../core/text/wholeNumbers';
import type { MenuRows, NamedRow } from '../menu/menuRows';
import { saveStoredSections } from '../menu/storedSections';
import type { StoredRecords } from './storedRecords';
import { yesOrNo } from './welcomeStep';
import { CannotSend, defineStep, type MenuCreationMode } from './wizardStep';
import {
  menuTableRowsToPayload,
  parseEuroDecimal,
  storedIdOf,
  storedRowId,
  tablesToMenuTableRows,
} from './wizardValues';

/** The price list: its menus, sections and languages. */
export const menuStep = defineStep({
  reads: ['menus', 'categories', 'subCategories', 'dishes', 'tables', 'venue', 'sitePages'],
  toForm: (stored): MenuForm => readMenuForm(stored),
  path: 'complete-menu-structure',
  // The two halves are separate so that importedMenuBody can take them from different forms.
  toBody: (form) => ({
    ...catalogueBody(form),
    ...languagesAndAyce(form),
    allergenFilterEnabled: form.menuAllergenFilterEnabled,
    allergenFilterPlacement: form.menuAllergenFilterPlacement,
  }),
  beforeCall: saveStoredSections,
  // A mode that has an entry in HOW_TO_GO_ON blocks the step whatever the form holds, because
  // photo and CSV menus have to be confirmed in their own flow. The fields are checked only for
  // modes without an entry.
  problem: (form, { menuCreationMode }) => HOW_TO_GO_ON[menuCreationMode] ?? findMenuProblem(form),
  failed:
    'Non è stato possibile salvare la struttura del listino. Controlla categorie nelle sottocategorie, e per ogni tavolo numero e capienza (numeri ≥ 1).',
});

/**
 * Takes the type inferred from readMenuForm but swaps the row lists for their declared types in
 * MenuRows, so edited rows need not match exactly what was read from the records.
 */
export type MenuForm = Omit<ReturnType<typeof readMenuForm>, keyof MenuRows> & MenuRows;

/**
 * Trims and drops blanks but keeps order and duplicates: " Pizze ", "", "Dolci" gives "Pizze",
 * "Dolci".
 */
const filledNames = (rows: readonly { name: string }[]) =>
  rows.map(({ name }) => name.trim()).filter(Boolean);

/**
 * Every row id goes through storedRowId, which lets hasLostItsName later tell a saved row from a
 * newly added one.
 */
function readMenuForm(
  stored: Pick<
    StoredRecords,
    'menus' | 'categories' | 'subCategories' | 'dishes' | 'tables' | 'venue' | 'sitePages'
  >,
) {
  const { menus, dishes, tables, venue, sitePages } = stored;
  // toSorted makes a copy, so the stored records keep their own order. The subcategories below are
  // grouped in this same category order.
  const categories = stored.categories.toSorted(byDisplayOrder);
  const { defaultLocale, extraLocales } = readMenuLanguages(venue);
  // The allergen filter is kept in the content of the site's menu page, not with the menus. Where
  // there is no such page, readStoredContent receives undefined.
  const page = sitePages.find(({ pageType }) => pageType === MENU_PAGE.pageType);
  const { allergenFilterEnabled, allergenFilterPlacement } = readStoredContent(MENU_PAGE, page?.content);
  return {
    /** All you can eat. */
    welcomeAyceChoice: yesOrNo(venue.ayceEnabled === true) as 'yes' | 'no',
    welcomeAycePrice: String(venue.aycePrice ?? ''),
    welcomeAyceMax: String(venue.ayceDefaultMaxPerTable ?? ''),
    menuSheetRows: menus.map(({ id, name, dishCount }) => ({ id: storedRowId(id), name, dishCount })),
    menuCategoryRows: categories.map(({ id, name }) => ({
      id: storedRowId(id),
      name,
      dishCount: dishes.filter(({ categoryId }) => categoryId === id).length,
    })),
    menuSubcategoryRows: categories.flatMap((category) =>
      stored.subCategories
        .filter(({ categoryId, name }) => categoryId === category.id && name?.trim())
        .toSorted(byDisplayOrder)
        .map(({ id, name }) => ({ id: storedRowId(id), categoryRowId: storedRowId(category.id), name })),
    ),
    menuRemovedWithDishes: [] as string[],
    /** Sent along as they are; no form shows them. */
    menuTableRows: tablesToMenuTableRows(tables),
    menuDefaultLocale: defaultLocale,
    menuLocalesPicked: extraLocales,
    menuAllergenFilterEnabled: allergenFilterEnabled,
    menuAllergenFilterPlacement: allergenFilterPlacement,
  };
}

/**
 * Subcategories refer to their category by its trimmed name, since the body carries no row ids.
 * Rows under a category with a blank name are left out, as that category is not sent either. A
 * category "Vini " holding "Rossi" gives categoryName "Vini" and name "Rossi".
 */
const catalogueBody = (form: MenuForm) => ({
  menuNames: filledNames(form.menuSheetRows),
  categoryNames: filledNames(form.menuCategoryRows),
  tables: menuTableRowsToPayload(form.menuTableRows),
  subcategories: form.menuCategoryRows
    .filter(({ name }) => name.trim())
    .flatMap((category) =>
      filledNames(form.menuSubcategoryRows.filter(({ categoryRowId }) => categoryRowId === category.id)).map(
        (name) => ({ categoryName: category.name.trim(), name }),
      ),
    ),
});

function languagesAndAyce(form: MenuForm) {
  // When the formula is not offered, price and maximum go out as null even if text is still in
  // their fields.
  const isOffered = form.welcomeAyceChoice === 'yes';
  return {
    menuDefaultLocale: form.menuDefaultLocale.trim(),
    menuLocales: form.menuLocalesPicked,
    ayceEnabled: isOffered,
    aycePrice: isOffered ? parseEuroDecimal(form.welcomeAycePrice) : null,
    ayceDefaultMaxPerTable: isOffered ? (leadingInteger(form.welcomeAyceMax) ?? null) : null,
  };
}

// ── After an import ─────────────────────────────────────────────────────────────────────────────────

/** The catalogue that was imported, with the languages and the formula that were typed. */
export function importedMenuBody(typed: MenuForm, imported: MenuForm): object {
  // Only the typed formula is checked here, before anything is taken from the import, because
  // languagesAndAyce below reads it from the typed form.
  const ayceProblem = findAyceProblem(typed);
  if (ayceProblem) throw new CannotSend(ayceProblem);
  const { menuNames, categoryNames, tables, subcategories } = catalogueBody(imported);
  // Blank names are already filtered out, so an import whose categories are all nameless is
  // refused as well.
  if (categoryNames.length === 0)
    throw new CannotSend('Nessuna categoria importata. Controlla il file o riprova.');
  // Menus may be missing from an import, unlike categories: one called "Menu" then stands in for
  // them.
  return {
    menuNames: menuNames.length > 0 ? menuNames : ['Menu'],
    categoryNames,
    tables,
    subcategories,
    ...languagesAndAyce(typed),
  };
}

export const IMPORT_FAILED = "Non è stato possibile completare l'importazione del menu.";

// ── What keeps it from being saved ──────────────────────────────────────────────────────────────────

const HOW_TO_GO_ON: Partial<Record<MenuCreationMode, string>> = {
  choice: 'Scegli come creare il listino: da foto, da CSV o manualmente.',
  photo: "Completa l'importazione da foto (anteprima e conferma) per passare al passo successivo.",
  csv: "Completa l'importazione CSV (anteprima e conferma) per passare al passo successivo.",
};

/**
 * A blank new row is harmless, since filledNames skips it. A blank row that is already stored
 * would vanish from the names sent without the user having removed it.
 */
const hasLostItsName = ({ id, name }: NamedRow) => !name.trim() && storedIdOf(id) !== undefined;

/**
 * Returns the first problem found, so the user sees one message at a time, or undefined when the
 * form can be saved.
 */
function findMenuProblem(form: MenuForm): string | undefined {
  if (!form.menuDefaultLocale.trim()) return 'Seleziona la lingua principale del menu.';
  if (filledNames(form.menuSheetRows).length === 0) return 'Aggiungi almeno una scheda menu con un nome.';
  if (filledNames(form.menuCategoryRows).length === 0) return 'Aggiungi almeno una categoria con un nome.';
  if ([...form.menuSheetRows, ...form.menuCategoryRows, ...form.menuSubcategoryRows].some(hasLostItsName))
    return 'Una voce già salvata è rimasta senza nome: scrivilo, oppure rimuovila.';
  return findAyceProblem(form);
}

/**
 * Says nothing about price or maximum while the formula is off, so leftover text in those fields
 * can't block the step.
 */
function findAyceProblem({ welcomeAyceChoice, welcomeAycePrice, welcomeAyceMax }: MenuForm) {
  if (welcomeAyceChoice !== 'yes') return undefined;
  // An unreadable price counts as 0 and is refused, while 0.01 is the lowest that passes.
  if ((parseEuroDecimal(welcomeAycePrice) ?? 0) < 0.01)
    return 'Indica un prezzo valido per «mangia quanto vuoi» (≥ 0,01 €).';
  const most = leadingInteger(welcomeAyceMax) ?? 0;
  // The maximum is optional: a blank field passes. Typed text without a leading number counts as 0
  // and is refused like "0" or "100".
  return welcomeAyceMax.trim() && (most < 1 || most > 99)
    ? 'Il massimo coperti per tavolo deve essere un numero tra 1 e 99.'
    : undefined;
}
