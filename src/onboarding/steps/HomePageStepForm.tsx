/*
 * Renders nothing for the `HOME_PAGE` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function HomePageStepForm(_props: StepProps<'HOME_PAGE'>) {
  return null;
}
