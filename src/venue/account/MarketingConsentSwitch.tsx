/*
 * Shows the marketing consent as a switch that saves as soon as it is flipped, is disabled
 * meanwhile and reports the outcome below; `useMarketingConsent` holds the state.
 */
import { SwitchField } from '../../ui/fields/Field';
import { OutcomeLine } from '../VenueForm';
import { useMarketingConsent } from './useMarketingConsent';

export function MarketingConsentSwitch({ hint }: { hint: string }) {
  const { given, busy, done, error, change } = useMarketingConsent();
  return (
    <div>
      <SwitchField
        label="Consenso comunicazioni marketing"
        hint={hint}
        checked={given}
        disabled={busy}
        onChange={change}
      />
      <OutcomeLine done={done} error={error} />
    </div>
  );
}
