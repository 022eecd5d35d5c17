/*
 * Renders nothing for the `PAYMENTS` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function PaymentsStepForm(_props: StepProps<'PAYMENTS'>) {
  return null;
}
