/*
 * Renders nothing for the `ABOUT_PAGE` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function AboutPageStepForm(_props: StepProps<'ABOUT_PAGE'>) {
  return null;
}
