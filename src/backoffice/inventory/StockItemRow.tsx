/*
 * Renders one stock article as a table row, with its figures, its place and its actions. The row
 * changes nothing itself: moving, editing and showing the usage go straight to the parent's
 * callbacks, and deactivating goes there only after a confirmation. That confirmation loads the
 * dishes that use the article, so the user sees what is affected before agreeing.
 */
import { useQuery } from '@tanstack/react-query';
import { formatEuro } from '../../core/text/money';
import { joinWithDots } from '../../core/text/values';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExpiryBadge } from './ExpiryBadge';
import { itemUsageQuery } from './inventoryApi';
import { costOfLargeUnit, isLow, withUnit, type StockItem } from './inventoryModel';
import { RowMenu } from './RowMenu';
import { shelfText } from './stockItems';

interface StockItemRowProps {
  item: StockItem;
  /** The value of the article's stock. */
  value: number | undefined;
  /**
   * Passed in and handed to both expiry badges, so they judge the date against the same day.
   */
  today: string;
  onMove: () => void;
  onUsage: () => void;
  onEdit: () => void;
  /**
   * Called only once the user has confirmed, so the parent needn't ask again.
   */
  onDeactivate: () => void;
}

export function StockItemRow(props: StockItemRowProps) {
  const { item, value, today, onMove, onUsage, onEdit, onDeactivate } = props;
  const { name, unit, quantity, reorderThreshold, costPerUnit, storageTemperature, active } = item;
  const confirm = useConfirm();
  // The text is an element, not a finished string. Its usage query runs when the dialog renders
  // it, so a table of 200 articles doesn't send 200 requests. With `staleTime: 0` it counts cached
  // dishes as out of date, and a fresh list is requested each time the question opens.
  const question = {
    title: `Disattivare «${name}»?`,
    text: <WhatDeactivatingMeans item={item} />,
    confirm: "Disattiva l'articolo",
  };
  // May be empty, in which case only the cost per unit is shown.
  const largeUnit = costOfLargeUnit(item);
  // Small line under the name, repeating the supplier, shelf and temperature that also have cells
  // of their own. It can be empty, so the dot before the expiry date is added only when there is
  // text in front of it.
  const place = joinWithDots(item.supplierName, shelfText(item), storageTemperature);
  // An inactive article keeps its row, but can't be moved, and its menu has no "Disattiva";
  // editing and usage stay available. The quantity has two separate signals: `isLow` sets the
  // cell's class, and the article's `belowThreshold` adds the warning sign. Threshold and cost are
  // compared with null, and the value with `undefined`, so that a real 0 is printed and only a
  // missing figure becomes a dash.
  return (
    <tr className={active ? undefined : 'inventory-items__off'}>
      <th scope="row">
        {name}
        <small className="soft inventory-items__where">
          {place}
          {place && item.expiryDate && ' · '}
          {item.expiryDate && <ExpiryBadge day={item.expiryDate} today={today} />}
        </small>
      </th>
      <td className={isLow(item) ? 'amount inventory-low' : 'amount'}>
        {withUnit(quantity, unit)}
        {item.belowThreshold && (
          <>
            {' '}
            <span role="img" aria-label="sotto la soglia">
              ⚠️
            </span>
          </>
        )}
      </td>
      <td className="amount">{reorderThreshold === null ? '—' : withUnit(reorderThreshold, unit)}</td>
      <td className="amount">
        {costPerUnit === null ? '—' : formatEuro(costPerUnit)}
        {largeUnit && <small className="soft">{largeUnit}</small>}
      </td>
      <td className="amount">{value === undefined ? '—' : formatEuro(value)}</td>
      <td>{item.supplierName || '—'}</td>
      <td>
        {/* Keep "Ripiano 2" on one line. */}
        {shelfText(item).replace(/ (?=\d)/g, '\u00a0') || '—'}{' '}
        {storageTemperature && (
          <span className="soft" title="Temperatura di conservazione suggerita">
            🌡️ {storageTemperature}
          </span>
        )}
      </td>
      <td>
        <ExpiryBadge day={item.expiryDate} today={today} />
      </td>
      <td>
        <div className="record__actions">
          <button
            type="button"
            className="button button--small button--line"
            aria-label={`Movimento ${name}`}
            disabled={!active}
            onClick={onMove}
          >
            Movimento
          </button>
          <RowMenu
            of={name}
            actions={[
              { label: 'Modifica', run: onEdit },
              { label: 'Usato in…', run: onUsage },
              ...(active
                ? [{ label: 'Disattiva', danger: true, run: () => void confirm(question, onDeactivate) }]
                : []),
            ]}
          />
        </div>
      </td>
    </tr>
  );
}

/** Shown before an article is deactivated, because the server has no call to activate it again. */
const WhatDeactivatingMeans = ({ item }: { item: StockItem }) => (
  <>
    <p>Non si può riattivare: per usarlo di nuovo va ricreato.</p>
    <AsyncView
      query={useQuery({ ...itemUsageQuery(item.id), staleTime: 0 })}
      what="i piatti che lo usano"
      loading="Guardo quali piatti lo usano…"
      empty="Nessun piatto lo usa."
    >
      {(dishes) => (
        <p>
          {dishes.length === 1 ? 'Lo usa 1 piatto: ' : `Lo usano ${dishes.length} piatti: `}
          <strong className="as-typed">{dishes.map(({ dishName }) => dishName).join(', ')}</strong>. Porzioni
          e food cost non lo conteranno più.
        </p>
      )}
    </AsyncView>
  </>
);
