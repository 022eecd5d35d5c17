/*
 * Renders nothing for the `MENU` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function MenuStep(_props: StepProps<'MENU'>) {
  return null;
}
