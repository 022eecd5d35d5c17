import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useVisit } from '../bill/visitStore';
import { coursesOf } from './courseProgressModel';
import { Courses } from './Courses';
import { courseProgressQuery } from './tableOrderApi';
import { SentDishes } from './SentDishes';
import type { TableLink } from '../tableLink';
import type { TrackerLine } from './tableOrderModel';

const READ_EVERY_MS = 12_000;

interface CourseProgressPanelProps {
  link: TableLink;
  /** With it the guest can pick out what he has ordered with this phone. */
  deviceToken?: string;
  /** What this page has sent. It is listed where no course tells how it gets on. */
  sent?: readonly TrackerLine[];
  /** The courses name dishes as the kitchen does, so who reads the menu in another language sees what he sent, too. */
  isTranslated?: boolean;
}

/** How the kitchen gets on with what the table has ordered. */
export function CourseProgressPanel(props: CourseProgressPanelProps) {
  const { link, deviceToken, sent = [], isTranslated = false } = props;
  const [onlyMine, setOnlyMine] = useState(false);
  const live = { refetchInterval: READ_EVERY_MS, refetchOnWindowFocus: 'always' } as const;
  const table = useQuery({ ...courseProgressQuery(link), ...live });
  const mine = useQuery({ ...courseProgressQuery(link, deviceToken), ...live, enabled: onlyMine });

  const { orders } = useVisit(link);
  // Until the courses have been read again, they may still come to name it.
  const readAt = Math.max(table.dataUpdatedAt, table.errorUpdatedAt);
  const isMissing = ({ orderId }: TrackerLine) =>
    orders.some((order) => order.orderId === orderId && !order.isCourse && order.ts <= readAt);

  // A reading that fails leaves what was read before.
  const courses = coursesOf(table.data);
  return (
    <>
      <Courses courses={courses} shown={onlyMine ? coursesOf(mine.data) : courses}>
        {deviceToken && courses.length > 1 && <WhoseOrders onlyMine={onlyMine} onChoose={setOnlyMine} />}
      </Courses>
      <SentDishes lines={isTranslated ? sent : sent.filter(isMissing)} />
    </>
  );
}

const CHOICES = [
  { label: 'Tutto il tavolo', isMine: false },
  { label: 'I miei ordini', isMine: true },
];

const WhoseOrders = (props: { onlyMine: boolean; onChoose: (onlyMine: boolean) => void }) => (
  <div className="courses__whose" role="group" aria-label="Quali ordini">
    {CHOICES.map(({ label, isMine }) => (
      <button
        key={label}
        type="button"
        className="chip"
        aria-pressed={props.onlyMine === isMine}
        onClick={() => props.onChoose(isMine)}
      >
        {label}
      </button>
    ))}
  </div>
);
