/*
 * Scans a code, then looks it up: an article goes to onFound, an unknown code is kept in
 * unmatched, and a failure in either step becomes the error text. The unmatched code stays until
 * forget is called or another one replaces it.
 */
import { useState } from 'react';
import { inventoryApi } from '../../backoffice/inventory/inventoryApi';
import {
  tidyStockItem,
  type BarcodeCatalogEntry,
  type StockItem,
} from '../../backoffice/inventory/inventoryModel';
import { hapticFeedback } from '../../core/native/haptics';
import { mobileErrorMessage } from '../mobileErrors';
import { scanBarcode, scanErrorMessage, type ScannedCode } from './scanBarcode';

/** A code that doesn't belong to an article yet, as the server stores it. */
export interface UnmatchedCode extends ScannedCode {
  catalog: BarcodeCatalogEntry | null;
}

interface ScanOptions {
  onStart: () => void;
  onFound: (item: StockItem) => void;
}

export function useBarcodeScan({ onStart, onFound }: ScanOptions) {
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState<string>();
  const [unmatched, setUnmatched] = useState<UnmatchedCode>();

  function fail(message: string): void {
    hapticFeedback('error');
    setError(message);
  }

  // Failure and cancelling both return null, so run needs a single check; only a failure sets the
  // error. Busy covers the scan, not the lookup after it.
  async function scan(): Promise<ScannedCode | null> {
    setBusy(true);
    try {
      // The await keeps a rejection inside this try. Without it, the catch would be skipped and
      // busy would end at once.
      return await scanBarcode();
    } catch (failure) {
      fail(scanErrorMessage(failure));
      return null;
    } finally {
      setBusy(false);
    }
  }

  async function run(): Promise<void> {
    setError(undefined);
    onStart();
    const scanned = await scan();
    if (!scanned) return;
    const { code, format } = scanned;
    try {
      const { item, barcode, catalog } = await inventoryApi.findItemByBarcode(code, format);
      hapticFeedback(item ? 'success' : 'warning');
      // Keeps the server's form of the code, which may differ from what the scanner read.
      if (item) onFound(tidyStockItem(item));
      else setUnmatched({ code: barcode, format, catalog: catalog ?? null });
    } catch (failure) {
      fail(mobileErrorMessage(failure, `Codice ${code} letto, ma la ricerca non è riuscita.`));
    }
  }

  return { run, busy, error, unmatched, forget: () => setUnmatched(undefined) };
}
