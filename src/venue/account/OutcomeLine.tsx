/*
 * Shows an outcome's text as a failure or a success; without an outcome, the success line gets no
 * text.
 */
import { FailureLine } from '../../ui/FailureLine';
import { SuccessLine } from '../VenueForm';
import type { Outcome } from './useAccountDeletion';

export function OutcomeLine({ outcome }: { outcome: Outcome | undefined }) {
  return outcome?.failed ? (
    <FailureLine>{outcome.text}</FailureLine>
  ) : (
    <SuccessLine>{outcome?.text}</SuccessLine>
  );
}
