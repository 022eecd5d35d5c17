import { useAction } from '../../ui/useAction';
import { categoriesApi, subCategoriesApi } from './categoriesApi';
import { isSubCategory, type Category, type MenuSection, type SubCategory } from './categoriesModel';
import { catalogueKeys } from '../catalogueQueries';

/** What can be done with one category or sub-category. */

/** Only what has changed is sent: the rest may have been changed by somebody else meanwhile. */
export type SectionChanges = Partial<Omit<Category & SubCategory, 'id' | 'active'>>;

/** How a screen takes the end of an action. A failure that it doesn't take becomes a notice. */
export interface Outcome {
  onDone?: () => void;
  onFailed?: (message: string, error: unknown) => void;
}

interface UpdateTexts {
  failed: string;
  done?: string;
}

const apiOf = (section: MenuSection) => (isSubCategory(section) ? subCategoriesApi : categoriesApi);

export const useSectionUpdate = (section: MenuSection, texts: UpdateTexts, outcome?: Outcome) =>
  useAction((changes: SectionChanges) => apiOf(section).update(section.id, changes), {
    refresh: catalogueKeys,
    ...texts,
    ...outcome,
  });

export const useSectionSwitch = (section: MenuSection, outcome?: Outcome) =>
  useAction(() => apiOf(section).setActive(section.id, !section.active), {
    refresh: catalogueKeys,
    failed: 'Stato non aggiornato.',
    ...outcome,
  });

export const useSectionRemoval = (section: MenuSection, outcome?: Outcome) =>
  useAction(() => apiOf(section).remove(section.id), {
    refresh: catalogueKeys,
    failed: 'Eliminazione non riuscita.',
    ...outcome,
  });
