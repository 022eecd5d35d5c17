import type { ReactNode } from 'react';
import { Dac7Gate } from './Dac7Gate';
import { LegalConsentGate } from './LegalConsentGate';

/** What a member must pass before the panel, in order: the terms, then the tax data. */
export default function StaffGates(): ReactNode {
  return (
    <LegalConsentGate>
      <Dac7Gate />
    </LegalConsentGate>
  );
}
