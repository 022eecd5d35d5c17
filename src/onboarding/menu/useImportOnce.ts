import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { keepDraft, readDraft } from '../../core/session/drafts';
import { useLatestRef } from '../../core/useLatestRef';
import { dishesQuery } from '../../menu/catalogueQueries';
import { isFree } from '../../menu/import/UnpricedDishes';
import { menuCsvRowKind, parseMenuCsv } from '../../menu/import/menuCsv';
import type { MenuImport } from '../../menu/import/useMenuImport';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';

const MARK = 'set-up-menu-imported';

/**
 * An import, and after it the step's completion. A second import would double every dish: so what has worked is known
 * after a reload too, and when no answer came, the price list tells.
 */
export function useImportOnce(flow: MenuImport, wizard: OnboardingWizard) {
  const client = useQueryClient();
  const [isImported, setImported] = useState(() => readDraft(MARK) !== undefined);
  function mark(now: boolean): void {
    keepDraft(MARK, now ? { isImported: true } : undefined);
    setImported(now);
  }

  // An import takes minutes, in which the set-up goes on.
  const latest = useLatestRef(wizard);
  async function complete(): Promise<void> {
    if (await latest.current.completeMenuAfterImport()) mark(false);
  }

  const isInDoubt = useRef(false);
  const isInPriceList = (csv: string) =>
    retryUntilAnswered(async () => {
      const dishes = await fetchNow(client, dishesQuery);
      const names = new Set(dishes.map(({ name }) => name));
      const wanted = parseMenuCsv(csv).filter(({ tipo }) => menuCsvRowKind(tipo) === 'dish');
      return wanted.length > 0 && wanted.every(({ nome }) => names.has(nome));
    });

  return {
    isImported,
    complete,
    /** For another menu, which is to be added. */
    startAgain: () => mark(false),
    async importMenu(csv = ''): Promise<boolean> {
      const hasWorked =
        (isInDoubt.current && (await isInPriceList(csv))) ||
        (await flow.importing.run(csv)) ||
        (await isInPriceList(csv));
      isInDoubt.current = !hasWorked;
      if (!hasWorked) return false;
      flow.reset();
      mark(true);
      // What is on sale at 0,00 € is shown before the set-up goes on.
      const dishes = await fetchNow(client, dishesQuery).catch(() => []);
      if (!dishes.some(isFree)) await complete();
      return true;
    },
  };
}
