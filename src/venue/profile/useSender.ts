import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { asArray } from '../../core/text/values';
import { useAction } from '../../ui/writing/useAction';
import { senderApi, senderQuery } from './profileApi';
import { senderErrorMessage, type SenderDnsRecord, type SenderState } from './senderModel';

/** Mirrors the server's state of the sender. One step runs at a time. */
export function useSender() {
  const client = useQueryClient();
  const read = useQuery(senderQuery);
  const [code, setCode] = useState('');
  // The DNS records are shown when a step answers them, not when the page is opened.
  const [dnsRecords, setDnsRecords] = useState<SenderDnsRecord[]>([]);

  const { run, busy, error } = useAction((step: () => Promise<SenderState>) => step(), {
    failed: 'Operazione non riuscita. Riprova fra poco.',
    describe: senderErrorMessage,
    inPlace: true,
    onDone(state) {
      client.setQueryData(senderQuery.queryKey, state);
      const answered = asArray<SenderDnsRecord>(state.recordDns);
      if (answered.length > 0) setDnsRecords(answered);
      setCode('');
    },
  });

  function disable(): void {
    setDnsRecords([]);
    void run(senderApi.disable);
  }

  return { read, code, setCode, dnsRecords, run, disable, busy, error };
}

export type Sender = ReturnType<typeof useSender>;
