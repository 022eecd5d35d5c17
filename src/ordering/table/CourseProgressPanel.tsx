/*
 * Polls the progress of the whole table and hands it to `Courses`, which renders nothing while
 * there is none. A second query, for this phone's orders, runs only while the guest has chosen
 * them. It narrows the list alone: the title and its count go on following the whole table.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { coursesOf } from './courseProgressModel';
import { Courses } from './Courses';
import { courseProgressQuery } from './tableOrderApi';
import type { TableLink } from '../tableLink';

const READ_EVERY_MS = 12_000;

interface CourseProgressPanelProps {
  link: TableLink;
  /** Needed to show only the orders sent from this phone. */
  deviceToken?: string;
}

/** Shows how the kitchen is getting on with the table's orders. */
export function CourseProgressPanel({ link, deviceToken }: CourseProgressPanelProps) {
  const [onlyMine, setOnlyMine] = useState(false);
  // By default, polling pauses while the page is in the background. Coming back therefore
  // refetches at once, even if the data still counts as fresh.
  const live = { refetchInterval: READ_EVERY_MS, refetchOnWindowFocus: 'always' } as const;
  const table = useQuery({ ...courseProgressQuery(link), ...live });
  const mine = useQuery({ ...courseProgressQuery(link, deviceToken), ...live, enabled: onlyMine });

  // If a refresh fails, the earlier data stays.
  const courses = coursesOf(table.data);
  // Counted over the whole table, so that narrowing the list to a single order doesn't remove the
  // buttons that lead back.
  return (
    <Courses courses={courses} shown={onlyMine ? coursesOf(mine.data) : courses}>
      {deviceToken && courses.length > 1 && <WhoseOrders onlyMine={onlyMine} onChoose={setOnlyMine} />}
    </Courses>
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
