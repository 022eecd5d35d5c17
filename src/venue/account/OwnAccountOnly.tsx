import { useQuery } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { consultantSwitchQuery } from '../../core/session/consultantVisit';

/**
 * In a venue's panel a consultant stands in the place of its owner, whose account takes the venue along. He deletes
 * his own from outside.
 */
export function OwnAccountOnly({ children }: PropsWithChildren) {
  const { data: visit } = useQuery(consultantSwitchQuery);
  if (visit?.switchedByConsultantId == null) return children;
  return (
    <p>
      Stai gestendo questo locale come consulente: per cancellare il tuo account torna prima alla tua area.
    </p>
  );
}
