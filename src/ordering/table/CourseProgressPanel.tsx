import { useQuery } from '@tanstack/react-query';
import { useState, type CSSProperties } from 'react';
import { formatTimeIt } from '../../core/text/dates';
import { asArray } from '../../core/text/values';
import { itemProgressText } from '../../service/orders/ordersModel';
import { isActiveOrder, orderStatusColorVar } from '../../service/orders/orderStatus';
import { courseProgressWidth, type CourseProgress } from './courseProgressModel';
import { FoldingPanel } from '../FoldingPanel';
import { courseProgressQuery } from './tableOrderApi';
import { SentDishes } from './SentDishes';
import type { TableLink } from '../tableLink';
import type { TrackerLine } from './tableOrderModel';

const READ_EVERY_MS = 12_000;

interface CourseProgressPanelProps {
  link: TableLink;
  /** With it the guest can pick out what he has ordered with this phone. */
  deviceToken?: string;
  /** What this page has sent, for as long as nobody knows how it gets on. */
  sent?: readonly TrackerLine[];
}

type Course = CourseProgress['courses'][number];

/**
 * How the kitchen gets on with what the table has ordered. Folded, so that the menu begins on the first screen, it
 * still tells where the last course stands. Without orders there is nothing to see.
 */
export function CourseProgressPanel({ link, deviceToken, sent = [] }: CourseProgressPanelProps) {
  const [onlyMine, setOnlyMine] = useState(false);
  const live = { refetchInterval: READ_EVERY_MS, refetchOnWindowFocus: 'always' } as const;
  const table = useQuery({ ...courseProgressQuery(link), ...live });
  const mine = useQuery({ ...courseProgressQuery(link, deviceToken), ...live, enabled: onlyMine });

  // A reading that fails leaves what was read before.
  const courses = asArray<Course>(table.data?.courses);
  if (!table.data && sent.length > 0) return <SentDishes lines={sent} />;
  const last = courses.at(-1);
  if (!last) return null;
  const active = courses.filter(({ status }) => isActiveOrder(status)).length;
  const shown = onlyMine ? asArray<Course>(mine.data?.courses) : courses;
  const choices = [
    { label: 'Tutto il tavolo', isMine: false },
    { label: 'I miei ordini', isMine: true },
  ];
  return (
    <FoldingPanel
      title={
        <>
          Stato delle portate{active > 0 && ` (${active} in corso)`}
          <span className="course__last" style={courseStyle(last.status)}>
            {last.statusLabel}
          </span>
        </>
      }
      signs={['▲', '▼']}
      defaultExpanded={false}
    >
      {deviceToken && courses.length > 1 && (
        <div className="courses__whose" role="group" aria-label="Quali ordini">
          {choices.map(({ label, isMine }) => (
            <button
              key={label}
              type="button"
              className="chip"
              aria-pressed={onlyMine === isMine}
              onClick={() => setOnlyMine(isMine)}
            >
              {label}
            </button>
          ))}
        </div>
      )}
      <ol className="courses">
        {shown.map((course) => (
          <CourseProgressEntry key={course.orderId} course={course} />
        ))}
      </ol>
    </FoldingPanel>
  );
}

const courseStyle = (status: Course['status']) =>
  ({
    '--course-status-color': orderStatusColorVar(status),
    '--course-progress-width': courseProgressWidth(status),
  }) as CSSProperties;

function CourseProgressEntry({ course }: { course: Course }) {
  const { courseNumber, ayceMode, status, statusLabel, items, createdAt } = course;
  return (
    <li className="course" style={courseStyle(status)}>
      <p className="course__head">
        <strong>Portata {courseNumber}</strong>
        {ayceMode && <span className="course__ayce">AYCE</span>}
        <time className="soft small num" dateTime={createdAt}>
          {formatTimeIt(createdAt)}
        </time>
        <span className="course__status">{statusLabel}</span>
      </p>
      <div className="course__bar" />
      <ul className="course__items">
        {asArray<Course['items'][number]>(items).map((item, line) => (
          <li key={line}>{itemProgressText(item)}</li>
        ))}
      </ul>
    </li>
  );
}
