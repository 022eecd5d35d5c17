import type { StepProps } from '../steps/stepProps';

/** For the parts of the step that only read and change its form. */
export type MenuStepProps = Pick<StepProps<'MENU'>, 'form' | 'change'>;
