/*
 * Lets the user pick the article that a scanned code belongs to. The search text narrows the
 * tiles, and a press on a tile sends the code for that article. All tiles share one action, so
 * they are all disabled while a write is running. On success the article goes to the caller with
 * its new code; on failure the list stays, with the error above it.
 */
import { useState } from 'react';
import { inventoryApi, stockItemsQuery } from '../../backoffice/inventory/inventoryApi';
import { withUnit, type StockItem } from '../../backoffice/inventory/inventoryModel';
import { hapticFeedback } from '../../core/native/haptics';
import { EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { SearchInput } from '../../ui/fields/SearchInput';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { mobileErrorMessage } from '../mobileErrors';
import { MobileTile } from '../MobileTile';

import { StockTiles } from './StockTiles';

interface AttachProps {
  code: string;
  items: readonly StockItem[];
  /**
   * Only changes the advice for an empty stock: create the article here, or in the back office.
   */
  canCreate: boolean;
  onAttached: (item: StockItem) => void;
}

/** Assigns the code to an existing article, so that scanning it is enough next time. */
export function BarcodeAttachList({ code, items, canCreate, onAttached }: AttachProps) {
  // Held here, but the filtering is done by `StockTiles`, which gets the full list and this text.
  const [search, setSearch] = useState('');
  // The article is passed in with each run, so `isDone` and `onDone` get the same article as the
  // request.
  const attaching = useAction(
    async ({ id }: StockItem): Promise<void> => void (await inventoryApi.setItemBarcode(id, code)),
    {
      failed: 'Codice non assegnato. Riprova.',
      describe: mobileErrorMessage,
      // Finds out from the stock list whether the write took effect. The id alone would prove
      // nothing, since the article was there before, so the entry must also carry this very code.
      isDone: (client, { id }) =>
        confirmedBy(stockItemsQuery, (all) => all.some((item) => item.id === id && item.barcode === code))(
          client,
        ),
      onFailed: () => hapticFeedback('error'),
      onDone(_answer, item) {
        hapticFeedback('success');
        // The answer isn't used. The caller gets the article as it was in the list, with the code
        // filled in, so its quantity is as old as that list.
        onAttached({ ...item, barcode: code });
      },
    },
  );
  return (
    <section className="stack" aria-label="Articoli che hai già">
      <h3 className="record__title">Oppure associalo a un articolo che hai già</h3>
      <p className="small soft">Scegli l’articolo a cui appartiene: la prossima volta basterà inquadrarlo.</p>
      <FailureLine>{attaching.error}</FailureLine>
      {items.length === 0 ? (
        <EmptyNote>
          {canCreate
            ? 'Nessun articolo in magazzino: crealo qui sopra con «Nuovo articolo».'
            : 'Nessun articolo in magazzino. Si creano dal gestionale, in «Magazzino».'}
        </EmptyNote>
      ) : (
        <>
          <SearchInput
            placeholder="Cerca articolo…"
            aria-label="Cerca articolo da associare"
            onSearch={setSearch}
          />
          <StockTiles items={items} search={search}>
            {(item) => (
              <MobileTile
                key={item.id}
                title={<span className="as-typed">{item.name}</span>}
                value={withUnit(item.quantity, item.unit)}
                tone={item.barcode ? 'other' : 'neutral'}
                state={item.barcode ? 'ha già un codice' : undefined}
                ariaLabel={`Associa il codice ${code} a ${item.name}`}
                disabled={attaching.busy}
                onClick={() => void attaching.run(item)}
              />
            )}
          </StockTiles>
        </>
      )}
    </section>
  );
}
