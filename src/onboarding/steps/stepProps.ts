import type { StepForms } from './stepTable';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';
import type { StepId } from '../wizard/wizardSteps';

/** The props of a step's form. Its fields are disabled while `wizard.isLoading`. */
export interface StepProps<Step extends StepId> {
  /** The venue's stored records, with unsaved changes applied. */
  form: StepForms[Step];
  change: (fields: Partial<StepForms[Step]>) => void;
  wizard: OnboardingWizard;
}
