import { ADVANCE_FAILED, defineStep } from '../steps/wizardStep';

export const paymentsStep = defineStep({
  reads: ['venue'],
  toForm: ({ venue }) => ({
    comingSoon: !(venue.platformPaymentsEnabled === true && venue.platformFiscalEnabled === true),
  }),
  path: 'complete-payments',
  /** If payments aren't available, the steps that need them are skipped. */
  toBody: ({ comingSoon }) => (comingSoon ? { proceed: false } : {}),
  failed: ADVANCE_FAILED,
});
