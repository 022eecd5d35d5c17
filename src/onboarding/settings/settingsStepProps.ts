import type { StepProps } from '../steps/stepProps';

/** For components that only read and change the step's form. */
export type SettingsStepProps = Pick<StepProps<'SETTINGS_PAGE'>, 'form' | 'change'>;
