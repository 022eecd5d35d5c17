/*
 * Reads which external services the venue has consented to, and records a new consent. Accepting
 * posts the provider and adds the returned record to the cached list, from which `hasAccepted`
 * then answers, so no second read is needed.
 */
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { postRecord, readList } from '../../core/http/apiClient';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';

type Provider = 'STRIPE' | 'ACUBE';

/** The venue's consent to the terms of an external service. It can't be withdrawn here. */
interface ProviderConsent {
  provider: string;
  /**
   * A record without a date doesn't count as consent.
   */
  acceptedAt?: string | null;
}

const PATH = '/api/restaurant/consents';

const consentsQuery = queryOptions({
  queryKey: ['provider-consents'],
  queryFn: () => readList<ProviderConsent>(PATH),
  staleTime: 0,
});

const isAcceptedIn = (consents: readonly ProviderConsent[], provider: Provider) =>
  consents.some((consent) => consent.provider === provider && Boolean(consent.acceptedAt));

export type ProviderConsents = ReturnType<typeof useProviderConsents>;

export function useProviderConsents() {
  const client = useQueryClient();
  const read = useQuery(consentsQuery);
  // One action serves both providers, so `busy` alone doesn't tell whose box to tick.
  const [asked, setAsked] = useState<Provider>();
  const { run, busy } = useAction(
    async (provider: Provider): Promise<void> => {
      setAsked(provider);
      const consent = await postRecord<ProviderConsent>(PATH, { provider });
      // Starts from an empty list if nothing is cached. A second record for the same provider does
      // no harm, because one match is enough.
      client.setQueryData(consentsQuery.queryKey, (known = []) => [...known, consent]);
    },
    {
      failed: 'Registrazione del consenso non riuscita. Riprova.',
      // Judges by the consent list whether the write has taken effect.
      isDone: (_client, provider) =>
        confirmedBy(consentsQuery, (consents) => isAcceptedIn(consents, provider))(client),
    },
  );
  return {
    read,
    hasAccepted: (provider: Provider) => isAcceptedIn(read.data ?? [], provider),
    /** Keeps the box ticked while the consent is being saved. If that fails, it is cleared again. */
    isBeingAccepted: (provider: Provider) => busy && asked === provider,
    accept: (provider: Provider) => void run(provider),
    busy,
  };
}
