/*
 * Puts rooms, room types and guest age bands behind three tabs under one page header. The tab id
 * in state decides which panel is mounted; the other two are not rendered, so state a panel keeps
 * in itself is lost when the user switches tabs.
 */
import { useState } from 'react';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { GuestAgeBandsTab } from '../age-bands/GuestAgeBandsTab';
import { RoomTypesTab } from '../room-types/RoomTypesTab';
import { HotelRoomsTab } from './HotelRoomsTab';
import '../../styles/hotel/rooms.css';

/**
 * `as const` keeps the ids as literals, and the state's type is derived from them. A new tab also
 * needs its own branch in the JSX, otherwise choosing it shows nothing.
 */
const TABS = [
  { id: 'rooms', label: 'Camere' },
  { id: 'types', label: 'Tipologie' },
  { id: 'bands', label: 'Fasce d’età' },
] as const;

export default function HotelRoomsPage() {
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('rooms');
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Camere"
        subtitle="Gestione camere, stato housekeeping, tipologie e fasce d'età degli ospiti"
        marginBottom={20}
      />
      <Tabs label="Configurazione camere" options={TABS} value={tab} onChange={setTab} />
      {tab === 'rooms' && <HotelRoomsTab />}
      {tab === 'types' && <RoomTypesTab />}
      {tab === 'bands' && <GuestAgeBandsTab />}
    </AdminPageShell>
  );
}
