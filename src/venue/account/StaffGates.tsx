import type { ReactNode } from 'react';
import { Dac7Gate } from './Dac7Gate';
import { LegalConsentGate } from './LegalConsentGate';

/** The gates that members must pass to use the panel, in this order. */
export default function StaffGates(): ReactNode {
  return (
    <LegalConsentGate>
      <Dac7Gate />
    </LegalConsentGate>
  );
}
