import { useQuery } from '@tanstack/react-query';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { restaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { readMenuLanguages, storeMenuLanguages, withDefaultLocale } from './menuLanguages';
import { menuLocalesQuery } from './menuLanguagesApi';

/** How a screen words a failed save, and whether it shows the sentence itself. */
interface Wording {
  failed?: string;
  describe?: (error: unknown, fallback: string) => string;
  inPlace?: boolean;
}

/** Which languages the menu has. What is chosen holds for the venue once it is saved. */
export function useMenuLanguages(wording: Wording = {}) {
  const catalogue = useQuery(menuLocalesQuery);
  const { read, form, change, save, busy, error } = useRecordForm({
    query: restaurantQuery,
    toForm: readMenuLanguages,
    save: (chosen) => saveVenue(storeMenuLanguages(chosen)),
    failed: 'Le lingue del menu non sono state salvate.',
    ...wording,
  });
  const [isSaved, markSaved] = useTimedFlag();

  return {
    catalogue,
    read,
    /** None until the venue's record was read. */
    languages: form,
    chooseDefault: (code: string) => form && change(withDefaultLocale(form, code)),
    chooseExtra: (code: string, chosen: boolean) => {
      const others = form?.extraLocales.filter((extra) => extra !== code) ?? [];
      change({ extraLocales: chosen ? [...others, code] : others });
    },
    save: () => save(markSaved),
    busy,
    error,
    /** For a moment after a save. */
    isSaved,
  };
}
