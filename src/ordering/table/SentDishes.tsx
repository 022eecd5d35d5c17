import { useQuery } from '@tanstack/react-query';
import { FoldingPanel } from '../FoldingPanel';
import { cartUnits } from '../cart/publicCart';
import { useVisit } from '../bill/visitStore';
import type { TableLink } from '../tableLink';
import { coursesOf } from './courseProgressModel';
import { courseProgressQuery } from './tableOrderApi';
import { mergeTrackerLines, type TrackerLine } from './tableOrderModel';

export function SentDishes({ link, sent }: { link: TableLink; sent: readonly TrackerLine[] }) {
  const isTakenOut = useTakenOut(link);
  const lines = sent.filter(({ orderId }) => !isTakenOut(orderId));
  if (lines.length === 0) return null;
  return (
    // Folded away, it opens again with the next order: there the guest sees that his dishes have gone.
    <FoldingPanel key={sent.length} title={`Il tuo ordine (${cartUnits(lines)} piatti)`}>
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

/** Staff have taken an order out when the table's courses named it once, and do no longer. */
function useTakenOut(link: TableLink) {
  const courses = coursesOf(useQuery(courseProgressQuery(link)).data);
  const { orders } = useVisit(link);
  return (id: number) =>
    orders.some(({ orderId, isCourse }) => orderId === id && isCourse) &&
    !courses.some(({ orderId }) => orderId === id);
}
