/*
 * Renders nothing for the `STRUCTURES` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function StructuresStepForm(_props: StepProps<'STRUCTURES'>) {
  return null;
}
