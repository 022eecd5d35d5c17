import type { StepProps } from '../steps/stepProps';

/** For the parts of the step that only read and change its form. */
export type SettingsStepProps = Pick<StepProps<'SETTINGS_PAGE'>, 'form' | 'change'>;
