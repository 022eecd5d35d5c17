import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { FoldingPanel } from '../FoldingPanel';
import { cartUnits } from '../cart/publicCart';
import type { TableLink } from '../tableLink';
import { coursesOf } from './courseProgressModel';
import { courseProgressQuery } from './tableOrderApi';
import { mergeTrackerLines, type TrackerLine } from './tableOrderModel';

export function SentDishes({ link, sent }: { link: TableLink; sent: readonly TrackerLine[] }) {
  const isTakenOut = useTakenOut(link);
  const lines = sent.filter(({ orderId }) => !isTakenOut(orderId));
  if (lines.length === 0) return null;
  return (
    // The key opens a collapsed panel again after the next order, so that guests see that their dishes were sent.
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

/** Returns a function that says whether staff have removed an order: the courses included it once, but not any more. */
function useTakenOut(link: TableLink) {
  const { data } = useQuery(courseProgressQuery(link));
  const ids = coursesOf(data).map(({ orderId }) => orderId);
  const [named, setNamed] = useState<readonly number[]>([]);
  const news = ids.filter((id) => !named.includes(id));
  if (news.length > 0) setNamed([...named, ...news]);
  return (id: number) => named.includes(id) && !ids.includes(id);
}
