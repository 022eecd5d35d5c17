/*
 * Has the server translate the catalogue into each given language in turn, then reports the total
 * and the failures together. Progress is kept in state while the action runs, and the outcome goes
 * to `report`, which shows notices unless the caller passes its own function. Failures of single
 * languages are collected as data, so the run still reaches its normal end and its summary.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { pluralize } from '../../core/text/values';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import { restaurantQuery } from '../../venue/restaurantApi';
import { catalogueKeys } from '../catalogueQueries';
import { readMenuLanguages, type MenuLocale } from './menuLanguages';
import { translateMenuCatalog } from './menuLanguagesApi';

interface TranslationOutcome {
  /**
   * The sum over all languages: 4 records in one and 3 in the next give 7, even if they are the
   * same records.
   */
  translated: number;
  /** Empty if nothing was translated because of failures. */
  summary: string;
  /**
   * One line per failed language, starting with its name.
   */
  failures: string[];
}

function summaryOf(translated: number, failures: string[], isOffered: boolean): string {
  const count = pluralize(translated, 'voce tradotta', 'voci tradotte');
  // Any success gets a summary, even beside failures. If a language isn't offered to guests yet,
  // the text asks staff to save the languages.
  if (translated > 0) return isOffered ? `${count}.` : `${count}: salva le lingue per mostrarle ai clienti.`;
  return failures.length > 0
    ? ''
    : 'Nessuna nuova voce da tradurre: tutto è già tradotto nelle lingue selezionate.';
}

function showNotices({ translated, summary, failures }: TranslationOutcome): void {
  for (const failure of failures) toast.error(failure);
  // The summary is empty if there were only failures, and then the error notices stand alone.
  if (summary) toast[translated > 0 ? 'success' : 'info'](summary);
}

/** Translates the whole catalogue, one language after another. If one fails, the others still follow. */
export function useCatalogueTranslation(report = showNotices) {
  const client = useQueryClient();
  const [current, setCurrent] = useState({ label: '', number: 0, total: 0 });

  const { run, busy } = useAction(
    async (languages: MenuLocale[]) => {
      let translated = 0;
      const failures: string[] = [];
      for (const [index, { code, labelIt: label }] of languages.entries()) {
        // Counts from 1 for display: the second of three languages gives number 2 and total 3.
        setCurrent({ label, number: index + 1, total: languages.length });
        try {
          translated += await translateMenuCatalog(code);
        } catch (error) {
          // Caught inside the loop, so that the next language still gets its turn.
          failures.push(`${label}: ${serverMessage(error, 'errore durante la traduzione')}`);
        }
      }
      // Only check this now, because the languages may have been saved during the translation.
      const venue = client.getQueryData(restaurantQuery.queryKey);
      // Undefined if the venue isn't in the cache. The languages then count as offered, and the
      // summary doesn't ask staff to save.
      const offered = venue && readMenuLanguages(venue).extraLocales;
      const isOffered = !offered || languages.every(({ code }) => offered.includes(code));
      return { translated, failures, summary: summaryOf(translated, failures, isOffered) };
    },
    {
      failed: 'Il menu non è stato tradotto.',
      refresh: catalogueKeys,
      onDone: (outcome) => report(outcome),
    },
  );

  return {
    translate: run,
    /** The language into which the menu is being translated. */
    current: busy ? current : undefined,
  };
}
