/*
 * Renders a waiting time as a badge, with an extra class for its urgency if there is one.
 */
import { formatWaitTime, type waitUrgency } from '../orders/waitingTimes';
import '../../styles/service/service.css';

interface WaitBadgeProps {
  minutes: number;
  urgency: ReturnType<typeof waitUrgency>;
}

export const WaitBadge = ({ minutes, urgency }: WaitBadgeProps) => (
  <b className={`wait-badge num${urgency ? ` wait-badge--${urgency}` : ''}`}>{formatWaitTime(minutes)}</b>
);
