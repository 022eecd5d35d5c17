/*
 * Connects `VerticalPageStep` in its beach variant to the form, storing each new content in the
 * `onboardingBeachContent` field alone.
 */
import { VerticalPageStep } from '../pages/VerticalPageStep';
import type { StepProps } from '../wizard/stepProps';

export default function BeachPageStepForm({ form, change, wizard }: StepProps<'BEACH_PAGE'>) {
  return (
    <VerticalPageStep
      variant="beach"
      content={form.onboardingBeachContent}
      onChange={(onboardingBeachContent) => change({ onboardingBeachContent })}
      wizard={wizard}
    />
  );
}
