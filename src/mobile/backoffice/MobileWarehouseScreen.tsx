/*
 * Reads the stock articles, applies the movements still waiting in the outbox, and feeds that one
 * merged list to the header, the tiles and the sheets, so their numbers agree. Tapping a tile
 * opens the movement sheet. A scan opens the same sheet when its code belongs to an article, and
 * the sheet for unknown codes when it doesn't. That second sheet hands back an article, and from
 * there it goes the way of a scanned one.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { inventoryKeys, stockItemsQuery } from '../../backoffice/inventory/inventoryApi';
import { withUnit, type StockItem } from '../../backoffice/inventory/inventoryModel';
import { pluralize } from '../../core/text/values';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { SearchInput } from '../../ui/fields/SearchInput';
import { useSessionState } from '../../ui/forms/useSessionState';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileTile } from '../MobileTile';
import { useOutbox } from '../outbox/outbox';
import { MobileStockMovementSheet } from './MobileStockMovementSheet';
import { hasQueuedMovement, withQueuedMovements } from './stockOutbox';
import { isShort, stockState } from './stockTileModel';
import { StockTiles } from './StockTiles';
import { UnmatchedCodeSheet } from './UnmatchedCodeSheet';
import { useBarcodeScan } from './useBarcodeScan';
import '../../styles/mobile/mobile-warehouse.css';

/**
 * Counts active articles only. With 12 active and 3 of them short, the header speaks of the 3;
 * with none short, it speaks of the 12. An article at zero counts as short even if its threshold
 * flag is off.
 */
function summaryOf(items: readonly StockItem[]): string {
  const active = items.filter((item) => item.active);
  const short = active.filter(isShort).length;
  return short > 0
    ? pluralize(short, 'articolo sotto scorta', 'articoli sotto scorta')
    : pluralize(active.length, 'articolo', 'articoli');
}

/** Shows what is running out, and records a stock movement in two taps. */
export default function MobileWarehouseScreen() {
  const client = useQueryClient();
  // A stale time of zero makes cached stock refetch when the screen mounts. It has to follow the
  // spread, or a stale time in the shared query would win.
  const read = useQuery({ ...stockItemsQuery, staleTime: 0 });
  const { pending } = useOutbox();
  const items = read.data && withQueuedMovements(read.data, pending);
  const [search, setSearch] = useSessionState('stock-search', '', () => false);
  // Holds the id and not the article, so the open sheet gets new quantities when the list changes.
  const [selectedId, setSelectedId] = useState<number>();
  /** Needed for a new article, which isn't in the list yet. */
  const [found, setFound] = useState<StockItem>();
  const [news, setNews] = useState('');
  useMobileHeader({ title: 'Magazzino', subtitle: items && summaryOf(items) });

  function select(item: StockItem): void {
    setFound(item);
    setSelectedId(item.id);
  }
  // A slow write may end when the next sheet is already open, and must not close that one.
  const close = () => setSelectedId((now) => (now === selectedId ? undefined : now));
  const scan = useBarcodeScan({ onStart: () => setNews(''), onFound: select });

  // The list comes first, because its copy includes queued movements. The scanned copy only fills
  // in while the list lacks the article, and only if the ids match: after a scan finds 7 and the
  // user taps 4, the copy of 7 is ignored.
  const selected =
    items?.find(({ id }) => id === selectedId) ?? (found?.id === selectedId ? found : undefined);
  return (
    <>
      <div className="m-warehouse__tools">
        <SearchInput
          placeholder="Cerca articolo…"
          aria-label="Cerca articolo"
          initial={search}
          onSearch={(text) => setSearch(() => text)}
        />
        <MobileButton variant="secondary" disabled={scan.busy} onClick={() => void scan.run()}>
          {scan.busy ? 'Lettura…' : '📷 Scansiona'}
        </MobileButton>
      </div>
      <FailureLine>{scan.error}</FailureLine>
      {news && (
        <p className="notice notice--success" role="status">
          {news}
        </p>
      )}
      <AsyncView
        query={{ ...read, data: items }}
        what="gli articoli"
        empty="Nessun articolo ancora. Scansiona una confezione per crearlo, o crealo dal gestionale, in «Magazzino»."
      >
        {(all) => (
          <StockTiles items={all} search={search}>
            {(item) => {
              const stock = withUnit(item.quantity, item.unit);
              // A queued movement hides the usual state, since the quantity shown then includes
              // changes that haven't been sent yet.
              const { tone, word } = hasQueuedMovement(pending, item.id)
                ? { tone: 'other' as const, word: 'in attesa di rete' }
                : stockState(item);
              return (
                <MobileTile
                  key={item.id}
                  title={<span className="as-typed">{item.name}</span>}
                  value={stock}
                  tone={tone}
                  state={word}
                  ariaLabel={[item.name, stock, word].filter(Boolean).join(', ')}
                  onClick={() => setSelectedId(item.id)}
                />
              );
            }}
          </StockTiles>
        )}
      </AsyncView>
      <MobileStockMovementSheet item={selected} onClose={close} />
      {scan.unmatched && (
        <UnmatchedCodeSheet
          // Start with an empty form for each code.
          key={scan.unmatched.code}
          scanned={scan.unmatched}
          items={items ?? []}
          onClose={scan.forget}
          onCreated={setNews}
          onAttached={(item) => {
            // This also runs for a newly created article. The refetches aren't awaited: select
            // keeps a copy of the article, so its sheet can open before the list contains it.
            for (const queryKey of inventoryKeys) void client.invalidateQueries({ queryKey });
            scan.forget();
            select(item);
          }}
        />
      )}
    </>
  );
}
