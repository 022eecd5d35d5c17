import { useQuery } from '@tanstack/react-query';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { restaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { readMenuLanguages, storeMenuLanguages, withDefaultLocale } from './menuLanguages';
import { menuLocalesQuery } from './menuLanguagesApi';

/** The screen's own error messages, and whether it shows them itself. */
interface Wording {
  failed?: string;
  describe?: (error: unknown, fallback: string) => string;
  inPlace?: boolean;
}

/** Edits the menu's languages. They apply to the venue once they are saved. */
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
    /** Undefined until the venue is loaded. */
    languages: form,
    chooseDefault: (code: string) => form && change(withDefaultLocale(form, code)),
    chooseExtra: (code: string, chosen: boolean) => {
      const others = form?.extraLocales.filter((extra) => extra !== code) ?? [];
      change({ extraLocales: chosen ? [...others, code] : others });
    },
    save: () => save(markSaved),
    busy,
    error,
    /** True for a moment after saving. */
    isSaved,
  };
}
