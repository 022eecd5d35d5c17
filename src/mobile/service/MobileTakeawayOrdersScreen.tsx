/*
 * Puts today's order count in the header above the takeaway queue, which reads its orders itself.
 */
import { takeawayOrdersQuery } from '../../service/takeaway/takeawayApi';
import { countToAccept, type TakeawayOrderRow } from '../../service/takeaway/takeawayModel';
import { useTodayQuery } from '../../ui/reading/useTodayQuery';
import { useMobileHeader } from '../mobileHeader';
import { MobileTakeawayQueue } from './MobileTakeawayQueue';

function summary(rows: TakeawayOrderRow[]): string {
  if (rows.length === 0) return 'Nessun ordine da ritirare oggi';
  const toAccept = countToAccept(rows);
  // With 8 rows and 3 to accept, this gives "8 oggi · 3 da accettare"; with none to accept, just
  // "8 oggi".
  return toAccept > 0 ? `${rows.length} oggi · ${toAccept} da accettare` : `${rows.length} oggi`;
}

export default function MobileTakeawayOrdersScreen() {
  // Undefined until loaded, which leaves the subtitle out.
  const rows = useTodayQuery(takeawayOrdersQuery).data;
  useMobileHeader({ title: 'Asporto — Ritiro', subtitle: rows && summary(rows) });
  return <MobileTakeawayQueue />;
}
