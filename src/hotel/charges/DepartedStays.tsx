import { useQuery } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { SearchInput } from '../../ui/fields/SearchInput';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { InPages } from '../../ui/reading/InPages';
import { departedStaysQuery } from '../stays/staysApi';
import type { HotelStay } from '../stays/staysModel';

/** The guests whose bill is closed. The list holds every stay of the house, so it is read when it is opened. */
export function DepartedStays({ children }: { children: (stays: readonly HotelStay[]) => ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const departed = useQuery({ ...departedStaysQuery, enabled: isOpen });
  const wanted = search.trim().toLocaleLowerCase('it');
  return (
    <AdminCollapsiblePanel
      title="Ospiti partiti"
      subtitle="Il conto e la ricevuta di chi ha fatto il check-out"
      onOpenChange={setOpen}
    >
      {isOpen && (
        <AsyncView query={departed} what="gli ospiti partiti" empty="Nessun ospite è ancora partito.">
          {(all) => {
            const found = all.filter(({ guestName, roomNumber }) =>
              `${roomNumber} ${guestName}`.toLocaleLowerCase('it').includes(wanted),
            );
            return (
              <div className="stack">
                <SearchInput
                  aria-label="Cerca tra gli ospiti partiti"
                  placeholder="Nome o camera"
                  onSearch={setSearch}
                />
                {found.length === 0 && <EmptyNote>Nessun ospite partito con questo nome o camera.</EmptyNote>}
                <InPages key={wanted} items={found} size={10}>
                  {children}
                </InPages>
              </div>
            );
          }}
        </AsyncView>
      )}
    </AdminCollapsiblePanel>
  );
}
