/*
 * Converts stored records into the form of the menu step and the form into the body of its call,
 * and finds what stops the owner from continuing. Within the form, rows are linked by ID; the body
 * knows only names, which is why `saveStoredSections` has to delete and rename stored rows before
 * the call. An import takes a second way to a body, `importedMenuBody`, which combines two forms.
 * Both ways share `catalogueBody` and `languagesAndAyce`, so a change to either function affects
 * manual entry and imports alike.
 */
import { WordedError } from '../../core/http/errors';
import { byDisplayOrder } from '../../menu/categories/categoriesModel';
import { readMenuLanguages } from '../../menu/languages/menuLanguages';
import { readStoredContent } from '../../site/editor/contentModel';
import { MENU_PAGE } from '../../site/menu-page/menuPageContent';
import { leadingInteger } from '../../core/text/wholeNumbers';
import type { MenuRows, NamedRow } from './menuRows';
import { saveStoredSections } from './storedSections';
import type { StoredRecords } from '../steps/storedRecords';
import { yesOrNo } from '../welcome/welcomeStep';
import { defineStep, type MenuCreationMode } from '../steps/wizardStep';
import {
  menuTableRowsToPayload,
  parseEuroDecimal,
  storedIdOf,
  storedRowId,
  tablesToMenuTableRows,
} from '../steps/wizardValues';

/** The menu step: menus, categories and languages. */
export const menuStep = defineStep({
  reads: ['menus', 'categories', 'subCategories', 'dishes', 'tables', 'venue', 'sitePages'],
  toForm: (stored): MenuForm => readMenuForm(stored),
  path: 'complete-menu-structure',
  toBody: (form) => ({
    ...catalogueBody(form),
    ...languagesAndAyce(form),
    allergenFilterEnabled: form.allergenFilterEnabled,
    allergenFilterPlacement: form.allergenFilterPlacement,
  }),
  beforeCall: saveStoredSections,
  // A mode listed in `HOW_TO_GO_ON` returns its hint without a look at the form. The form is
  // checked only in a mode that has no entry there.
  problem: (form, { menuCreationMode }) => HOW_TO_GO_ON[menuCreationMode] ?? findMenuProblem(form),
  failed:
    'Non è stato possibile salvare la struttura del listino. Controlla categorie nelle sottocategorie, e per ogni tavolo numero e capienza (numeri ≥ 1).',
});

/**
 * The rows are retyped as `MenuRows`, because the type inferred from `readMenuForm` describes only
 * stored rows. Rows added later, such as those from `namedRow`, have no `dishCount`.
 */
export type MenuForm = Omit<ReturnType<typeof readMenuForm>, keyof MenuRows> & MenuRows;

/**
 * Trims the names and drops blank ones, but keeps duplicates and the order: " Pizze ", "" and
 * "Vini" become "Pizze" and "Vini".
 */
const filledNames = (rows: readonly { name: string }[]) =>
  rows.map(({ name }) => name.trim()).filter(Boolean);

function readMenuForm(
  stored: Pick<
    StoredRecords,
    'menus' | 'categories' | 'subCategories' | 'dishes' | 'tables' | 'venue' | 'sitePages'
  >,
) {
  const { menus, dishes, tables, venue, sitePages } = stored;
  // The subcategories below are collected category by category, so this order determines theirs
  // too. `toSorted` returns a copy and leaves the stored list as it was.
  const categories = stored.categories.toSorted(byDisplayOrder);
  const { defaultLocale, extraLocales } = readMenuLanguages(venue);
  const page = sitePages.find(({ pageType }) => pageType === MENU_PAGE.pageType);
  const { allergenFilterEnabled, allergenFilterPlacement } = readStoredContent(MENU_PAGE, page?.content);
  // Numbers become text for the fields, and a missing one becomes an empty text. Menus bring their
  // own `dishCount`, while that of a category is counted from the dishes. Subcategories with a
  // blank name, or whose category isn't in the list, don't get into the form.
  return {
    /** AYCE means all you can eat. */
    ayceChoice: yesOrNo(venue.ayceEnabled === true),
    aycePrice: String(venue.aycePrice ?? ''),
    ayceMax: String(venue.ayceDefaultMaxPerTable ?? ''),
    menus: menus.map(({ id, name, dishCount }) => ({ id: storedRowId(id), name, dishCount })),
    categories: categories.map(({ id, name }) => ({
      id: storedRowId(id),
      name,
      dishCount: dishes.filter(({ categoryId }) => categoryId === id).length,
    })),
    subcategories: categories.flatMap((category) =>
      stored.subCategories
        .filter(({ categoryId, name }) => categoryId === category.id && name?.trim())
        .toSorted(byDisplayOrder)
        .map(({ id, name }) => ({ id: storedRowId(id), categoryRowId: storedRowId(category.id), name })),
    ),
    removedWithDishes: [] as string[],
    /** Sent back unchanged, because this step doesn't show the tables. */
    tables: tablesToMenuTableRows(tables),
    menuDefaultLocale: defaultLocale,
    menuLocales: extraLocales,
    allergenFilterEnabled,
    allergenFilterPlacement,
  };
}

/**
 * Replaces the link by row ID with the category's name: "Rossi" in the row of " Vini " becomes `{
 * categoryName: 'Vini', name: 'Rossi' }`. Subcategories of an unnamed category are left out, since
 * there is no name to refer to, and so are those without a category.
 */
const catalogueBody = (form: MenuForm) => ({
  menuNames: filledNames(form.menus),
  categoryNames: filledNames(form.categories),
  tables: menuTableRowsToPayload(form.tables),
  subcategories: form.categories
    .filter(({ name }) => name.trim())
    .flatMap((category) =>
      filledNames(form.subcategories.filter(({ categoryRowId }) => categoryRowId === category.id)).map(
        (name) => ({ categoryName: category.name.trim(), name }),
      ),
    ),
});

/**
 * Without the fixed price, both amounts are null, whatever text is still in the hidden fields.
 * With it, a limit that yields no number is null as well.
 */
function languagesAndAyce(form: MenuForm) {
  const isOffered = form.ayceChoice === 'yes';
  return {
    menuDefaultLocale: form.menuDefaultLocale.trim(),
    menuLocales: form.menuLocales,
    ayceEnabled: isOffered,
    aycePrice: isOffered ? parseEuroDecimal(form.aycePrice) : null,
    ayceDefaultMaxPerTable: isOffered ? (leadingInteger(form.ayceMax) ?? null) : null,
  };
}

// ── Import ──────────────────────────────────────────────────────────────────────────────────────────

/** Returns the body after an import: the imported menu, with the languages and the fixed price from the form. */
export function importedMenuBody(typed: MenuForm, imported: MenuForm): object {
  // In the photo and CSV modes, `problem` stops at its hint, so the price typed in the form has to
  // be checked here.
  const ayceProblem = findAyceProblem(typed);
  if (ayceProblem) throw new WordedError(ayceProblem);
  const { menuNames, categoryNames, tables, subcategories } = catalogueBody(imported);
  if (categoryNames.length === 0)
    throw new WordedError('Nessuna categoria importata. Controlla il file o riprova.');
  // An import without menus gets one called "Menu", whereas one without categories has already
  // been refused. Unlike `toBody`, this body leaves out the settings of the allergen filter.
  return {
    menuNames: menuNames.length > 0 ? menuNames : ['Menu'],
    categoryNames,
    tables,
    subcategories,
    ...languagesAndAyce(typed),
  };
}

export const IMPORT_FAILED = "Non è stato possibile completare l'importazione del menu.";

// ── Validation ──────────────────────────────────────────────────────────────────────────────────────

const HOW_TO_GO_ON: Partial<Record<MenuCreationMode, string>> = {
  choice: 'Scegli come creare il listino: da foto, da CSV o manualmente.',
  photo: "Completa l'importazione da foto (anteprima e conferma) per passare al passo successivo.",
  csv: "Completa l'importazione CSV (anteprima e conferma) per passare al passo successivo.",
};

/**
 * A new row may stay blank, because `filledNames` simply drops it. A stored row would vanish from
 * the body in the same way without counting as removed, so the owner has to name or remove it.
 */
const hasLostItsName = ({ id, name }: NamedRow) => !name.trim() && storedIdOf(id) !== undefined;

/**
 * Returns only the first problem, or undefined if there is none. Subcategories are optional, so
 * their number isn't checked.
 */
function findMenuProblem(form: MenuForm): string | undefined {
  if (!form.menuDefaultLocale.trim()) return 'Seleziona la lingua principale del menu.';
  if (filledNames(form.menus).length === 0) return 'Aggiungi almeno una scheda menu con un nome.';
  if (filledNames(form.categories).length === 0) return 'Aggiungi almeno una categoria con un nome.';
  if ([...form.menus, ...form.categories, ...form.subcategories].some(hasLostItsName))
    return 'Una voce già salvata è rimasta senza nome: scrivilo, oppure rimuovila.';
  return findAyceProblem(form);
}

function findAyceProblem({ ayceChoice, aycePrice, ayceMax }: MenuForm) {
  if (ayceChoice !== 'yes') return undefined;
  // A price that can't be parsed counts as 0 and gets the same message. The lowest price that
  // passes is 0.01.
  if ((parseEuroDecimal(aycePrice) ?? 0) < 0.01)
    return 'Indica un prezzo valido per «mangia quanto vuoi» (≥ 0,01 €).';
  // A blank limit is valid and means that none is set. Other text without a leading number counts
  // as 0 and is refused, as is 100, while 1 and 99 pass.
  const most = leadingInteger(ayceMax) ?? 0;
  return ayceMax.trim() && (most < 1 || most > 99)
    ? 'Il limite per voce deve essere compreso tra 1 e 99.'
    : undefined;
}
