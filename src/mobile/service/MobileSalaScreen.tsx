import { useState } from 'react';
import { TABLE_TILE_METRICS, tableTilesSummary } from '../../service/tables/tableTiles';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { MobileTile } from '../MobileTile';
import { MobileComandaScreen } from './MobileComandaScreen';
import { useMenuInHand } from './menuInHand';
import { MobileTableSheet } from './MobileTableSheet';
import { useSalaParams } from './useSalaParams';
import { useTableTiles } from './useTableTiles';
import '../../styles/mobile/mobile-service.css';

/** The waiter's dining room: tap a table to see its courses, or to take an order. */
export default function MobileSalaScreen() {
  const { tableNumber, isTakingOrder, ...go } = useSalaParams();
  const room = useTableTiles();
  useMenuInHand();
  // Wait for the orders: without them, the table would look free.
  const table = room.ordersRead.data && room.tiles.find((tile) => tile.tableNumber === tableNumber);

  // If the table is removed in the meantime, keep it until its order is refused: going back would look like success.
  const [lastTable, setLastTable] = useState(table);
  if (table && table !== lastTable) setLastTable(table);
  const served = table ?? (lastTable?.tableNumber === tableNumber ? lastTable : undefined);

  if (served && isTakingOrder)
    return <MobileComandaScreen key={served.tableId} table={served} onBack={go.backToTable} />;
  return (
    <>
      <TableGrid
        {...room}
        onOpen={(number) => {
          go.openTable(number);
          // Payments send no event, and the sheet shows what is still owed.
          void room.ordersRead.refetch();
        }}
      />
      <MobileTableSheet table={table} onClose={go.backToRoom} onComanda={go.takeOrder} />
    </>
  );
}

interface TableGridProps extends ReturnType<typeof useTableTiles> {
  onOpen: (tableNumber: number) => void;
}

function TableGrid({ tiles, metric, setMetric, tablesRead, ordersRead, onOpen }: TableGridProps) {
  const isRead = tablesRead.data && ordersRead.data;
  useMobileHeader({ title: 'Sala', subtitle: isRead && tableTilesSummary(tiles) });
  return (
    <div className="sala">
      <MobileTabs
        label="Cosa mostrare sui tavoli"
        options={TABLE_TILE_METRICS}
        value={metric}
        onChange={setMetric}
      />
      <AsyncView query={tablesRead} what="i tavoli">
        {() =>
          tiles.length === 0 ? (
            <EmptyNote>Nessun tavolo configurato. Si aggiungono dal gestionale, in «Sale».</EmptyNote>
          ) : (
            // Wait for the orders: without them, every table would look free.
            <AsyncView query={ordersRead} what="gli ordini">
              {() => (
                <>
                  <div className="m-grid">
                    {tiles.map(({ tableNumber, state, value, tone }) => (
                      <MobileTile
                        key={tableNumber}
                        title={tableNumber}
                        value={value}
                        state={state}
                        tone={tone}
                        ariaLabel={`Tavolo ${tableNumber}, ${state}, ${value}`}
                        onClick={() => onOpen(tableNumber)}
                      />
                    ))}
                  </div>
                  <p className="soft xs">
                    Bordo verde = tuo · bordo grigio = aperto · verde pieno = pronto da servire · rosso =
                    aspetta da troppo
                  </p>
                </>
              )}
            </AsyncView>
          )
        }
      </AsyncView>
    </div>
  );
}
