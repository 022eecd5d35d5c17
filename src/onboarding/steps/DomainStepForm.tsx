/*
 * Renders nothing for the `DOMAIN` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function DomainStepForm(_props: StepProps<'DOMAIN'>) {
  return null;
}
