import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useRecordForm } from '../../ui/useRecordForm';
import { restaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { readMenuLanguages, storeMenuLanguages, withDefaultLocale } from './menuLanguages';
import { menuLocalesQuery } from './menuLanguagesApi';

const SAVED_SHOWN_MS = 2_500;

/** Which languages the menu has. What is chosen holds for the venue once it is saved. */
export function useMenuLanguages() {
  const catalogue = useQuery(menuLocalesQuery);
  const { read, form, change, save, busy } = useRecordForm({
    query: restaurantQuery,
    toForm: readMenuLanguages,
    save: (chosen) => saveVenue(storeMenuLanguages(chosen)),
    failed: 'Le lingue del menu non sono state salvate.',
  });

  const [isSaved, setIsSaved] = useState(false);
  useEffect(() => {
    if (!isSaved) return;
    const timer = setTimeout(() => setIsSaved(false), SAVED_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [isSaved]);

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
    save: async () => setIsSaved(await save()),
    busy,
    /** For a moment after a save. */
    isSaved,
  };
}
