import { useEffect, useRef, type CSSProperties, type ReactNode } from 'react';
import { formatTimeIt } from '../../core/text/dates';
import { asArray } from '../../core/text/values';
import { isActiveOrder, orderStatusColorVar } from '../../service/orders/orderStatus';
import { announce } from '../../ui/announce';
import { courseProgressWidth, itemProgressText, latestCourse, type Course } from './courseProgressModel';
import { FoldingPanel } from '../FoldingPanel';

interface CoursesProps {
  /** All courses that the table has ordered. */
  courses: readonly Course[];
  /** The courses that the guest wants to see. */
  shown: readonly Course[];
  /** Shown above the courses. */
  children?: ReactNode;
}

/**
 * Shows the table's courses, if there are any. Collapsed at first, so that the menu starts on the first screen, but the
 * title shows the latest status.
 */
export function Courses({ courses, shown, children }: CoursesProps) {
  const last = latestCourse(courses);
  useSpokenProgress(last);
  if (!last) return null;
  const active = courses.filter(({ status }) => isActiveOrder(status)).length;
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
      defaultExpanded={false}
    >
      {children}
      <ol className="courses">
        {shown.map((course) => (
          <CourseProgressEntry key={course.orderId} course={course} />
        ))}
      </ol>
    </FoldingPanel>
  );
}

/** Tells screen reader users when the status changes, for example when their dishes are ready. */
function useSpokenProgress(course: Course | undefined): void {
  const told = useRef(course);
  useEffect(() => {
    const before = told.current;
    told.current = course;
    if (course && course.orderId === before?.orderId && course.statusLabel !== before.statusLabel)
      announce(`Portata ${course.courseNumber}: ${course.statusLabel}`);
  }, [course]);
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
