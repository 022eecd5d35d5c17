import { useState } from 'react';
import { serverMessage } from '../../core/http/errors';
import { pluralize } from '../../core/text/values';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import { catalogueKeys } from '../catalogueQueries';
import type { MenuLocale } from './menuLanguages';
import { translateMenuCatalog } from './menuLanguagesApi';

interface TranslationOutcome {
  translated: number;
  /** Empty when nothing but failures happened. */
  summary: string;
  failures: string[];
}

function summaryOf(translated: number, failures: string[]): string {
  if (translated > 0) return `${pluralize(translated, 'voce tradotta', 'voci tradotte')}.`;
  return failures.length > 0
    ? ''
    : 'Nessuna nuova voce da tradurre: tutto è già tradotto nelle lingue selezionate.';
}

function showNotices({ translated, summary, failures }: TranslationOutcome): void {
  for (const failure of failures) toast.error(failure);
  if (summary) toast[translated > 0 ? 'success' : 'info'](summary);
}

/** Has the whole catalogue translated, one language after the other. One that fails doesn't stop the next. */
export function useCatalogueTranslation(report = showNotices) {
  const [current, setCurrent] = useState({ label: '', number: 0, total: 0 });

  const { run, busy } = useAction(
    async (languages: MenuLocale[]) => {
      let translated = 0;
      const failures: string[] = [];
      for (const [index, { code, labelIt: label }] of languages.entries()) {
        setCurrent({ label, number: index + 1, total: languages.length });
        try {
          translated += await translateMenuCatalog(code);
        } catch (error) {
          failures.push(`${label}: ${serverMessage(error, 'errore durante la traduzione')}`);
        }
      }
      return { translated, failures, summary: summaryOf(translated, failures) };
    },
    {
      failed: 'Il menu non è stato tradotto.',
      refresh: catalogueKeys,
      onDone: (outcome) => report(outcome),
    },
  );

  return { translate: run, /** The language in work. */ current: busy ? current : undefined };
}
