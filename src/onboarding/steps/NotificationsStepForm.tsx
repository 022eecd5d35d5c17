/*
 * Renders nothing for the `NOTIFICATIONS` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function NotificationsStepForm(_props: StepProps<'NOTIFICATIONS'>) {
  return null;
}
