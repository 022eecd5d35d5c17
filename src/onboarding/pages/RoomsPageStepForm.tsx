/*
 * Connects the wizard's rooms form to the page step it shares with the beach, passing edits back
 * as `content`.
 */
import { VerticalPageStep } from './VerticalPageStep';
import type { StepProps } from '../steps/stepProps';

export default function RoomsPageStepForm({ form, change, wizard }: StepProps<'ROOMS_PAGE'>) {
  return (
    <VerticalPageStep
      variant="rooms"
      content={form.content}
      onChange={(content) => change({ content })}
      wizard={wizard}
    />
  );
}
