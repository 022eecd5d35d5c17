/*
 * Renders nothing for the `WELCOME` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function WelcomeStepForm(_props: StepProps<'WELCOME'>) {
  return null;
}
