import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { asArray } from '../../core/text/values';
import { useAction } from '../../ui/writing/useAction';
import { senderApi, senderQuery } from './profileApi';
import { senderErrorMessage, type SenderDnsRecord, type SenderState } from './senderModel';

/** Two codes come by mail, one after the other: what was typed for the first is never sent as the second. */
const NO_CODES = { ownership: '', provider: '' };
export type CodeName = keyof typeof NO_CODES;

/** Mirrors the server's state of the sender. One step runs at a time. */
export function useSender() {
  const client = useQueryClient();
  const read = useQuery(senderQuery);
  const [codes, setCodes] = useState(NO_CODES);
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
