/*
 * Shows the invitations not yet accepted in a collapsible panel, and decides whether it is open by
 * comparing the loaded list with the one on screen at the last toggle.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { PendingInvites } from './PendingInvites';
import { invitesQuery } from './teamApi';
import type { StaffInvite } from './teamModel';

/** Opens by itself when there is a new invitation. Otherwise, it stays as the owner left it. */
export function PendingInvitesPanel() {
  const { data: invites, isError } = useQuery(invitesQuery);
  // Undefined until the first toggle. The list is kept with the choice so that later invitations
  // can be told from those already seen.
  const [choice, setChoice] = useState<{ open: boolean; over: StaffInvite[] }>();
  if (!invites || isError) return null;
  // Before the first toggle, any invitation counts as new. If the panel is closed over ids 1 and
  // 2, a later list with 2 and 3 opens it again because of 3.
  const hasNew = invites.some(({ id }) => !choice?.over.some((known) => known.id === id));

  return (
    <AdminCollapsiblePanel
      title="Inviti in attesa"
      subtitle="Inviti mandati e non ancora accettati: puoi rimandarli o revocarli."
      count={invites.length}
      countAriaLabel={`${invites.length} inviti in attesa`}
      open={hasNew || choice?.open === true}
      onOpenChange={(open) => setChoice({ open, over: invites })}
    >
      <PendingInvites invites={invites} />
    </AdminCollapsiblePanel>
  );
}
