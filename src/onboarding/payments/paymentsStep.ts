import { ADVANCE_FAILED, defineStep } from '../steps/wizardStep';

export const paymentsStep = defineStep({
  reads: ['venue'],
  toForm: ({ venue }) => ({
    comingSoon: !(venue.platformPaymentsEnabled === true && venue.platformFiscalEnabled === true),
  }),
  path: 'complete-payments',
  /** Without payments the steps that need them are left out. */
  toBody: ({ comingSoon }) => (comingSoon ? { proceed: false } : {}),
  failed: ADVANCE_FAILED,
});
