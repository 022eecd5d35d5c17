/*
 * Renders nothing for the `ROLES` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function RolesStepForm(_props: StepProps<'ROLES'>) {
  return null;
}
