/*
 * Defines how the domain choice is checked, put into words for the conversation and sent, with the
 * subdomain as the starting choice.
 */
import { readDomain } from '../../core/text/webAddress';
import { domainRequest } from '../../venue/settings/setupConversation';
import { ADVANCE_FAILED, defineStep } from '../steps/wizardStep';

export const domainStep = defineStep({
  reads: [],
  toForm: () => ({ domainChoice: 'SUBDOMAIN' as 'SUBDOMAIN' | 'EXISTING' | 'NEW', domainValue: '' }),
  path: 'complete-domain',
  // A domain typed before going back to SUBDOMAIN stays in the form, so it is replaced by null
  // here.
  toBody: ({ domainChoice, domainValue }) => ({
    choice: domainChoice,
    domain: domainChoice === 'SUBDOMAIN' ? null : (readDomain(domainValue) ?? null),
  }),
  says: ({ domainChoice, domainValue }) =>
    domainChoice === 'SUBDOMAIN' ? undefined : domainRequest(domainValue.trim()),
  problem: ({ domainChoice, domainValue }) =>
    domainChoice === 'SUBDOMAIN' || readDomain(domainValue)
      ? undefined
      : 'Scrivi il dominio per intero, per esempio tuolocale.example.',
  failed: ADVANCE_FAILED,
});
