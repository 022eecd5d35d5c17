import { useQuery } from '@tanstack/react-query';
import type { CSSProperties } from 'react';
import { formatTimeIt } from '../../core/text/dates';
import { asArray } from '../../core/text/values';
import { itemProgressText } from '../../service/orders/ordersModel';
import { isActiveOrder, orderStatusColorVar } from '../../service/orders/orderStatus';
import { courseProgressWidth, type CourseProgress } from './courseProgressModel';
import { FoldingPanel } from '../FoldingPanel';
import { courseProgressQuery } from './tableOrderApi';
import type { TableLink } from '../tableLink';

const READ_EVERY_MS = 12_000;

interface CourseProgressPanelProps {
  link: TableLink;
  /** Only the orders of this phone. */
  deviceToken?: string;
  title?: string;
  defaultExpanded?: boolean;
}

/** How the kitchen gets on with what was ordered. Without orders there is nothing to see. */
export function CourseProgressPanel(props: CourseProgressPanelProps) {
  const { link, deviceToken, title = 'Stato delle portate', defaultExpanded } = props;
  const { data } = useQuery({
    ...courseProgressQuery(link, deviceToken),
    refetchInterval: READ_EVERY_MS,
    refetchOnWindowFocus: 'always',
  });

  // A reading that fails leaves what was read before.
  const courses = asArray<Course>(data?.courses);
  if (courses.length === 0) return null;
  const active = courses.filter(({ status }) => isActiveOrder(status)).length;
  return (
    <FoldingPanel
      title={active > 0 ? `${title} (${active} in corso)` : title}
      signs={['▼', '▶']}
      defaultExpanded={defaultExpanded}
    >
      <ol className="courses">
        {courses.map((course) => (
          <CourseProgressEntry key={course.orderId} course={course} />
        ))}
      </ol>
    </FoldingPanel>
  );
}

type Course = CourseProgress['courses'][number];

function CourseProgressEntry({ course }: { course: Course }) {
  const { courseNumber, ayceMode, status, statusLabel, items, createdAt } = course;
  const style = {
    '--course-status-color': orderStatusColorVar(status),
    '--course-progress-width': courseProgressWidth(status),
  } as CSSProperties;
  return (
    <li className="course" style={style}>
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
