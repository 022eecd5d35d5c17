import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { useLatestRef } from '../../core/useLatestRef';
import { dishesQuery } from '../../menu/catalogueQueries';
import { isOnSaleForFree } from '../../menu/import/UnpricedDishes';
import { menuCsvRowKind, parseMenuCsv } from '../../menu/import/menuCsv';
import { IMPORT_NOT_KNOWN, type MenuImport } from '../../menu/import/useMenuImport';
import { retryUntilAnswered } from '../../ui/writing/unconfirmedWrites';
import { useImportMark } from './importMark';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';

/**
 * Imports a menu, then completes the step. A second import would duplicate every dish, so a success is remembered.
 * After a lost answer, the price list shows whether the import has worked.
 */
export function useImportOnce(flow: MenuImport, wizard: OnboardingWizard) {
  const client = useQueryClient();
  const mark = useImportMark();
  const [isImported, setImported] = useState(() => mark.read().isImported === true);
  function markImported(now: boolean): void {
    mark.keep(now ? { isImported: true } : undefined);
    setImported(now);
  }

  // An import takes minutes, and the set-up can change in the meantime.
  const latest = useLatestRef(wizard);
  async function complete(): Promise<void> {
    if (await latest.current.completeMenuAfterImport()) markImported(false);
  }

  /**
   * Returns whether the price list contains all dishes of the file, not counting those from `before` the import.
   * Undefined if it can't be read.
   */
  const isInPriceList = (csv: string, before: readonly number[]) =>
    retryUntilAnswered(async () => {
      const dishes = await fetchNow(client, dishesQuery);
      const names = new Set(dishes.filter(({ id }) => !before.includes(id)).map(({ name }) => name));
      const wanted = parseMenuCsv(csv).filter(({ tipo }) => menuCsvRowKind(tipo) === 'dish');
      return wanted.length > 0 && wanted.every(({ nome }) => names.has(nome));
    });

  return {
    isImported,
    complete,
    /** For importing another menu in addition. */
    startAgain: () => markImported(false),
    async importMenu(csv = ''): Promise<boolean> {
      const { before: doubtful } = mark.read();
      // The step's form has already loaded the dishes.
      const before = doubtful ?? client.getQueryData(dishesQuery.queryKey)?.map(({ id }) => id) ?? [];
      // Without a network, nothing is sent.
      if (navigator.onLine !== false) mark.keep({ before });
      // Otherwise, the old error would stay while the price list is read.
      if (doubtful) flow.refuse('');
      const hasArrived = doubtful ? await isInPriceList(csv, before) : false;
      if (hasArrived === undefined) {
        flow.refuse(IMPORT_NOT_KNOWN);
        return false;
      }
      const hasWorked = hasArrived || (await flow.importing.run(csv)) || (await isInPriceList(csv, before));
      if (!hasWorked) return false;
      flow.reset();
      markImported(true);
      // Show dishes at 0,00 € before the set-up continues. Without the price list, the owner decides when it does.
      const dishes = await fetchNow(client, dishesQuery).catch(() => undefined);
      if (dishes && !dishes.some(isOnSaleForFree)) await complete();
      return true;
    },
  };
}
