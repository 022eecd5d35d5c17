import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import { restaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { readMenuLanguages, storeMenuLanguages, withDefaultLocale } from './menuLanguages';
import { menuLocalesQuery } from './menuLanguagesApi';

const SAVED_SHOWN_MS = 2_500;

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
    save: () => save(() => setIsSaved(true)),
    busy,
    error,
    /** For a moment after a save. */
    isSaved,
  };
}
