/*
 * Shows the bills of the guests in the hotel, and below them those of the guests who have left.
 * Both lists use `RoomBill`, and `isClosed` makes the second kind read-only. The page loads only
 * the stays: a card fetches its own charges when it is opened.
 */
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { DepartedStays } from './DepartedStays';
import { RoomBill } from './RoomBill';
import { useBilledStays } from './useRoomBills';

export default function HotelChargesPage() {
  // This hook also marks the new charges as seen, so calling it elsewhere would clear them without
  // anybody opening this page.
  const stays = useBilledStays();
  return (
    <AdminPageShell>
      <AdminPageHeader eyebrow="Hotel" title="Conto camera" subtitle="Addebiti soggiorni attivi" />
      <AsyncView
        query={stays}
        what="i soggiorni"
        loading="Caricamento soggiorni…"
        failed="Errore nel caricamento dei soggiorni"
        empty="Nessun soggiorno attivo al momento."
      >
        {(all) => (
          <div className="stack">
            {all.map((stay) => (
              <RoomBill key={stay.id} stay={stay} />
            ))}
          </div>
        )}
      </AsyncView>
      <DepartedStays>
        {(some) => some.map((stay) => <RoomBill key={stay.id} stay={stay} isClosed />)}
      </DepartedStays>
    </AdminPageShell>
  );
}
