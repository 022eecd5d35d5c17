import type { StepProps } from '../wizard/stepProps';

export default function BeachPageStepForm(_props: StepProps<'BEACH_PAGE'>) {
  return null;
}
