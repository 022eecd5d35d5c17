import { FoldingPanel } from '../FoldingPanel';
import { cartUnits } from '../cart/publicCart';
import { mergeTrackerLines, type TrackerLine } from './tableOrderModel';

export function SentDishes({ lines }: { lines: readonly TrackerLine[] }) {
  if (lines.length === 0) return null;
  return (
    // Folded away, it opens again with the next order: there the guest sees that his dishes have gone.
    <FoldingPanel key={lines.length} title={`Il tuo ordine (${cartUnits(lines)} piatti)`}>
      <ul className="dish-lines as-typed">
        {mergeTrackerLines(lines).map(({ key, dishName, modifiersLabel, quantity }) => (
          <li key={key} className="dish-lines__line">
            <span>
              {dishName}
              {modifiersLabel && <span className="dish-lines__options">{modifiersLabel}</span>}
            </span>
            <span className="num">x{quantity}</span>
          </li>
        ))}
      </ul>
    </FoldingPanel>
  );
}
