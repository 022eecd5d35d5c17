/*
 * Connects `VerticalPageStep` in its rooms variant to the form, storing each new content in the
 * `onboardingRoomsContent` field alone.
 */
import { VerticalPageStep } from '../pages/VerticalPageStep';
import type { StepProps } from '../wizard/stepProps';

export default function RoomsPageStepForm({ form, change, wizard }: StepProps<'ROOMS_PAGE'>) {
  return (
    <VerticalPageStep
      variant="rooms"
      content={form.onboardingRoomsContent}
      onChange={(onboardingRoomsContent) => change({ onboardingRoomsContent })}
      wizard={wizard}
    />
  );
}
