import type { StepProps } from '../wizard/stepProps';

export default function RoomsPageStepForm(_props: StepProps<'ROOMS_PAGE'>) {
  return null;
}
