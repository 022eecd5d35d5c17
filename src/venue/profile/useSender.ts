import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { asArray } from '../../core/text/values';
import { useAction } from '../../ui/writing/useAction';
import { senderApi, senderQuery } from './profileApi';
import { senderErrorMessage, type SenderDnsRecord, type SenderState } from './senderModel';

/** Two codes arrive by email, one after the other. With separate fields, the first is never sent as the second. */
const NO_CODES = { ownership: '', provider: '' };
export type CodeName = keyof typeof NO_CODES;

/** Manages the sender as the server knows it. Only one step runs at a time. */
export function useSender() {
  const client = useQueryClient();
  const read = useQuery(senderQuery);
  const [codes, setCodes] = useState(NO_CODES);
  // The DNS records are only shown once a step returns them, not when the page opens.
  const [dnsRecords, setDnsRecords] = useState<SenderDnsRecord[]>([]);

  const { run, busy, error } = useAction((step: () => Promise<SenderState>) => step(), {
    failed: 'Operazione non riuscita. Riprova fra poco.',
    describe: senderErrorMessage,
    inPlace: true,
    onDone(state) {
      client.setQueryData(senderQuery.queryKey, state);
      const answered = asArray<SenderDnsRecord>(state.recordDns);
      if (answered.length > 0) setDnsRecords(answered);
      setCodes(NO_CODES);
    },
  });

  function disable(): void {
    setDnsRecords([]);
    void run(senderApi.disable);
  }

  return {
    read,
    codes,
    typeCode: (name: CodeName, code: string) => setCodes({ ...codes, [name]: code }),
    dnsRecords,
    run,
    disable,
    busy,
    error,
  };
}

export type Sender = ReturnType<typeof useSender>;
