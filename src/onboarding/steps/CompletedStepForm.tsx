/*
 * Renders nothing for the `COMPLETED` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function CompletedStepForm(_props: StepProps<'COMPLETED'>) {
  return null;
}
