/*
 * Assembles the hotel's settings from independent panels. The page itself reads just the room
 * types, which it passes to their panels and uses to decide when to replace the skeleton. The
 * amenities and landmarks panels are mounted only with the settings permission; the others have no
 * permission check at this level.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { roomTypesQuery } from '../hotelApi';
import { PageBanner } from '../PageBanner';
import { BookingEnginePanel } from './BookingEnginePanel';
import { HotelPaymentsSection } from './HotelPaymentsSection';
import { HotelAmenitiesPanel, LandmarksPanel } from './PropertyPanels';
import { RoomTypePanels } from './RoomTypePanels';
import { Skeleton } from '../../ui/reading/AsyncView';

export default function HotelSettingsPage() {
  const { hasPermission } = useAuth();
  const types = useQuery(roomTypesQuery);
  // Filled by `RoomTypePanels` and shown in the banner above, so the message stands outside the
  // panel that caused it.
  const [error, setError] = useState('');
  // A retry after a failed first load makes the query pending again, but `isFetched` stays true.
  // Without the second test, the panels would disappear during each such retry.
  const isLoading = types.isPending && !types.isFetched;

  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Impostazioni hotel"
        subtitle="Gestisci le tipologie di camere con tariffe e amenità, e controlla lo stato del booking engine pubblico."
      />
      <PageBanner error={error} />
      {isLoading && <Skeleton />}
      {/* Hidden instead of not rendered, so that the panels start loading immediately. */}
      <div className="stack" hidden={isLoading}>
        {hasPermission('RESTAURANT_SETTINGS') && (
          <>
            <HotelAmenitiesPanel />
            <LandmarksPanel />
          </>
        )}
        <BookingEnginePanel />
        <RoomTypePanels read={types} onError={setError} />
        <HotelPaymentsSection />
      </div>
    </AdminPageShell>
  );
}
