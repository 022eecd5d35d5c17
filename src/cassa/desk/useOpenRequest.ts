import { useState } from 'react';
import type { PaymentRequest } from '../cassaModel';

/**
 * Returns the current version of the request that staff have open, because guests may order more in the meantime. If a
 * colleague settles it first, `isGone` is true, and the last version stays, so that typed text doesn't just vanish.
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
