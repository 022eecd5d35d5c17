import type { StepForms } from './stepTable';
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';
import type { StepId } from '../wizard/wizardSteps';

/** What a step's form is drawn with. While `wizard.isLoading` its fields are disabled. */
export interface StepProps<Step extends StepId> {
  /** The venue's records with what was typed over them. */
  form: StepForms[Step];
  change: (fields: Partial<StepForms[Step]>) => void;
  wizard: OnboardingWizard;
}
