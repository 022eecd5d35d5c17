/*
 * Renders nothing for the `RESERVATIONS_PAGE` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function ReservationsPageStepForm(_props: StepProps<'RESERVATIONS_PAGE'>) {
  return null;
}
