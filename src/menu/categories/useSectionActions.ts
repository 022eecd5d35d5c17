/*
 * Wraps renaming and other edits, switching on or off, and deletion of a section as actions for
 * `useAction`. Each hook picks the API and the query by the section's level, names the catalogue
 * keys to refresh, and supplies an `isDone` check that compares the catalogue's row with the
 * intended result. The caller's `Outcome` is spread last, so its callbacks take precedence over
 * the defaults here.
 */
import type { QueryClient } from '@tanstack/react-query';
import { useAction } from '../../ui/writing/useAction';
import { categoriesApi, subCategoriesApi } from './categoriesApi';
import { isSubCategory, type MenuSection, type SectionChanges } from './categoriesModel';
import { catalogueKeys, categoriesQuery, subCategoriesQuery } from '../catalogueQueries';
import { switchOffEmptyMenus } from '../menus/emptyMenus';
import { hasValues, confirmedByRow, confirmedBySavedRow } from '../confirmedByRow';

/** Actions for a single category or subcategory. */

/** How a screen handles the result of an action. By default, a failure is shown as a notice. */
export interface Outcome {
  onDone?: () => void;
  inPlace?: boolean;
  describe?: (error: unknown, fallback: string) => string;
  onFailed?: (message: string, error: unknown) => void;
}

interface UpdateTexts {
  failed: string;
  done?: string;
}

/**
 * The level must decide, because a category and a subcategory can have the same ID.
 */
const apiOf = (section: MenuSection) => (isSubCategory(section) ? subCategoriesApi : categoriesApi);

/**
 * The check gets undefined if the list has no row with this ID; removal relies on that.
 */
const confirmedBySection = (section: MenuSection, isDone: (now: MenuSection | undefined) => boolean) =>
  isSubCategory(section)
    ? confirmedByRow(subCategoriesQuery, section.id, isDone)
    : confirmedByRow(categoriesQuery, section.id, isDone);

export const useSectionUpdate = (section: MenuSection, texts: UpdateTexts, outcome?: Outcome) =>
  useAction((changes: SectionChanges) => apiOf(section).update(section, changes), {
    refresh: catalogueKeys,
    // The check is built per call because it depends on the changes of that run, unlike those for
    // switching and removal, which depend on the section alone.
    isDone: (client: QueryClient, changes: SectionChanges) =>
      isSubCategory(section)
        ? confirmedBySavedRow(subCategoriesQuery, section.id, (now) => hasValues(now, changes))(client)
        : confirmedBySavedRow(categoriesQuery, section.id, (now) => hasValues(now, changes))(client),
    ...texts,
    ...outcome,
  });

/**
 * The request and the check both negate the state of the section as passed in, so they agree on
 * the target. With `active` true, false is sent, and only a row whose `active` is false confirms
 * it. A missing row gives undefined and confirms nothing.
 */
export const useSectionSwitch = (section: MenuSection, outcome?: Outcome) =>
  useAction(() => apiOf(section).setActive(section.id, !section.active), {
    refresh: catalogueKeys,
    failed: 'Stato non aggiornato.',
    isDone: confirmedBySection(section, (now) => now?.active === !section.active),
    ...outcome,
  });

/**
 * Success means that the row is gone, so a list that still contains the ID doesn't confirm the
 * deletion.
 */
export const useSectionRemoval = (section: MenuSection, outcome?: Outcome) =>
  useAction(() => apiOf(section).remove(section.id), {
    refresh: catalogueKeys,
    failed: 'Eliminazione non riuscita.',
    isDone: confirmedBySection(section, (now) => now === undefined),
    // Deleting a category also deletes its dishes, which can leave menus empty. A subcategory's dishes stay.
    onStored: isSubCategory(section) ? undefined : switchOffEmptyMenus,
    ...outcome,
  });
