import { useState } from 'react';
import type { PaymentRequest } from '../cassaModel';

/**
 * The request that somebody is busy with, as it stands now: guests may order more meanwhile. When a colleague
 * was quicker it stays in sight, so that nothing typed vanishes without a word, but it `isGone`.
 */
export function useOpenRequest(requests: readonly PaymentRequest[] | undefined, id: number | undefined) {
  const listed = requests?.find((request) => request.id === id);
  const [last, setLast] = useState(listed);
  if (listed && listed !== last) setLast(listed);
  const request = listed ?? (last?.id === id ? last : undefined);
  return { request, isGone: requests !== undefined && request !== listed };
}

export const REQUEST_GONE =
  "Nel frattempo questa richiesta è cambiata: non c'è più niente da incassare. Chiudi per vedere a che punto è.";
