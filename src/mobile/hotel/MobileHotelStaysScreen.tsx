/*
 * Joins stays and housekeeping in one screen and shows the boards that the role may see.
 */
import { useState } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { MobileTabs } from '../MobileTabs';
import { MobileHousekeepingBoard } from './MobileHousekeepingScreen';
import { MobileStaysBoard } from './MobileStaysBoard';
import { NoAccess } from './NoAccess';

/**
 * Each id is also the name of the permission that its tab needs.
 */
const TABS = [
  { id: 'HOTEL_STAYS', label: 'Soggiorni' },
  { id: 'HOUSEKEEPING', label: 'Pulizie' },
] as const;

export default function MobileHotelStaysScreen() {
  const { hasPermission } = useAuth();
  const [chosen, setChosen] = useState<string>();
  const tabs = TABS.filter(({ id }) => hasPermission(id));
  // The choice counts only while its tab is allowed, otherwise the first allowed tab is shown.
  // With housekeeping alone, that board opens at once and no tab bar appears.
  const tab = tabs.find(({ id }) => id === chosen) ?? tabs[0];
  if (!tab)
    return (
      <NoAccess title="Camere">
        Il tuo ruolo non ha accesso a soggiorni né a pulizie in «Camere». Chiedi al titolare di aggiungere il
        permesso giusto dal pannello Team.
      </NoAccess>
    );
  return (
    <>
      {tabs.length > 1 && (
        <MobileTabs label="Aree di Camere" options={tabs} value={tab.id} onChange={setChosen} />
      )}
      {tab.id === 'HOTEL_STAYS' ? <MobileStaysBoard /> : <MobileHousekeepingBoard />}
    </>
  );
}
