/*
 * Renders nothing for the `MENU_PAGE` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function MenuPageStepForm(_props: StepProps<'MENU_PAGE'>) {
  return null;
}
