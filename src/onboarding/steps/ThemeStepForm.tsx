/*
 * Renders nothing for the `THEME` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function ThemeStepForm(_props: StepProps<'THEME'>) {
  return null;
}
