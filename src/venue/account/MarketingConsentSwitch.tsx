import { SwitchField } from '../../ui/fields/Field';
import { OutcomeLine } from './OutcomeLine';
import { useMarketingConsent } from './useMarketingConsent';

export function MarketingConsentSwitch({ hint }: { hint: string }) {
  const { given, busy, outcome, change } = useMarketingConsent();
  return (
    <div>
      <SwitchField
        label="Consenso comunicazioni marketing"
        hint={hint}
        checked={given}
        disabled={busy}
        onChange={change}
      />
      <OutcomeLine outcome={outcome} />
    </div>
  );
}
