import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { useLatestRef } from '../../core/useLatestRef';
import { dishesQuery } from '../../menu/catalogueQueries';
import { isFree } from '../../menu/import/UnpricedDishes';
import { menuCsvRowKind, parseMenuCsv } from '../../menu/import/menuCsv';
import type { MenuImport } from '../../menu/import/useMenuImport';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { isMenuImported, markMenuImported } from './importMark';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';

/**
 * An import, and after it the step's completion. A second import would double every dish: so what has worked is known
 * after a reload too, and when no answer came, the price list tells.
 */
export function useImportOnce(flow: MenuImport, wizard: OnboardingWizard) {
  const client = useQueryClient();
  const [isImported, setImported] = useState(isMenuImported);
  function mark(now: boolean): void {
    markMenuImported(now);
    setImported(now);
  }

  // An import takes minutes, in which the set-up goes on.
  const latest = useLatestRef(wizard);
  async function complete(): Promise<void> {
    if (await latest.current.completeMenuAfterImport()) mark(false);
  }

  /** The dishes from before the first try, until one has worked: the venue may have had some of these names already. */
  const before = useRef<ReadonlySet<number>>(undefined);
  const isInPriceList = (csv: string) =>
    retryUntilAnswered(async () => {
      const dishes = await fetchNow(client, dishesQuery);
      const names = new Set(dishes.filter(({ id }) => !before.current?.has(id)).map(({ name }) => name));
      const wanted = parseMenuCsv(csv).filter(({ tipo }) => menuCsvRowKind(tipo) === 'dish');
      return wanted.length > 0 && wanted.every(({ nome }) => names.has(nome));
    });

  return {
    isImported,
    complete,
    /** For another menu, which is to be added. */
    startAgain: () => mark(false),
    async importMenu(csv = ''): Promise<boolean> {
      const isInDoubt = before.current !== undefined;
      // The step's form has read them.
      before.current ??= new Set(client.getQueryData(dishesQuery.queryKey)?.map(({ id }) => id));
      const hasWorked =
        (isInDoubt && (await isInPriceList(csv))) ||
        (await flow.importing.run(csv)) ||
        (await isInPriceList(csv));
      if (!hasWorked) return false;
      before.current = undefined;
      flow.reset();
      mark(true);
      // What is on sale at 0,00 € is shown before the set-up goes on.
      const dishes = await fetchNow(client, dishesQuery).catch(() => []);
      if (!dishes.some(isFree)) await complete();
      return true;
    },
  };
}
