/*
 * Renders nothing and ignores the wizard that it is given.
 */
import type { OnboardingWizard } from '../wizard/useOnboardingWizard';

export default function SitePagesHub(_props: { wizard: OnboardingWizard }) {
  return null;
}
