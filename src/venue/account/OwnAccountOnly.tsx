import { useQuery } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { consultantSwitchQuery } from '../../core/session/consultantVisit';

/** Blocks consultants who manage a venue: here, they would delete the owner's account, and the venue with it. */
export function OwnAccountOnly({ children }: PropsWithChildren) {
  const { data: visit } = useQuery(consultantSwitchQuery);
  if (visit?.switchedByConsultantId == null) return children;
  return (
    <p>
      Stai gestendo questo locale come consulente: per cancellare il tuo account torna prima alla tua area.
    </p>
  );
}
