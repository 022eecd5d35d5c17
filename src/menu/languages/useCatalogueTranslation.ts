import { useState } from 'react';
import { toast } from 'sonner';
import { serverMessage } from '../../core/http/errors';
import { counted } from '../../core/text/values';
import { useAction } from '../../ui/useAction';
import { catalogueKeys } from '../catalogueQueries';
import type { MenuLocale } from './menuLanguages';
import { translateMenuCatalog } from './menuLanguagesApi';

/** Has the whole catalogue translated, one language after the other. One that fails doesn't stop the next. */
export function useCatalogueTranslation() {
  const [current, setCurrent] = useState({ label: '', number: 0, total: 0 });

  const { run, busy } = useAction(
    async (languages: MenuLocale[]) => {
      let translated = 0;
      let failures = 0;
      for (const [index, { code, labelIt: label }] of languages.entries()) {
        setCurrent({ label, number: index + 1, total: languages.length });
        try {
          translated += await translateMenuCatalog(code);
        } catch (error) {
          failures += 1;
          toast.error(`${label}: ${serverMessage(error, 'errore durante la traduzione')}`);
        }
      }
      return { translated, failures };
    },
    {
      failed: 'Il menu non è stato tradotto.',
      refresh: catalogueKeys,
      onDone: ({ translated, failures }) => {
        if (translated > 0) toast.success(`${counted(translated, 'voce tradotta', 'voci tradotte')}.`);
        else if (failures === 0)
          toast.info('Nessuna nuova voce da tradurre: tutto è già tradotto nelle lingue selezionate.');
      },
    },
  );

  return { translate: run, /** The language in work. */ current: busy ? current : undefined };
}
