/*
 * Connects the wizard's beach form to the page step it shares with the rooms, passing edits back
 * as `content`.
 */
import { VerticalPageStep } from './VerticalPageStep';
import type { StepProps } from '../steps/stepProps';

export default function BeachPageStepForm({ form, change, wizard }: StepProps<'BEACH_PAGE'>) {
  return (
    <VerticalPageStep
      variant="beach"
      content={form.content}
      onChange={(content) => change({ content })}
      wizard={wizard}
    />
  );
}
