/*
 * Renders nothing for the `SETTINGS_PAGE` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function SettingsStep(_props: StepProps<'SETTINGS_PAGE'>) {
  return null;
}
