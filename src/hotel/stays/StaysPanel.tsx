import { useQuery } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import { isRefused } from '../../core/http/errors';
import { matchesSearch } from '../../core/text/searchText';
import { SearchInput } from '../../ui/fields/SearchInput';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import type { reservedStaysQuery } from './staysApi';
import type { HotelStay } from './staysModel';

interface StaysPanelProps {
  title: string;
  subtitle: string;
  query: typeof reservedStaysQuery;
  empty: string;
  children: (stays: readonly HotelStay[]) => ReactNode;
}

/**
 * Lists stays beyond today's, with a search by guest or room. They are loaded once the panel is opened, because there
 * may be thousands. Some servers refuse to list them: the panel is then hidden.
 */
export function StaysPanel({ title, subtitle, query, empty, children }: StaysPanelProps) {
  const [isOpen, setOpen] = useState(false);
  const [search, setSearch] = useState('');
  const stays = useQuery({ ...query, enabled: isOpen });
  if (!stays.data && isRefused(stays.error)) {
    // Close the panel, otherwise it would keep asking, and flash up with each retry.
    if (isOpen) setOpen(false);
    return null;
  }
  return (
    <AdminCollapsiblePanel title={title} subtitle={subtitle} onOpenChange={setOpen}>
      {isOpen && (
        <AsyncView query={stays} what="i soggiorni" empty={empty}>
          {(all) => {
            const found = all.filter(({ guestName, roomNumber }) =>
              matchesSearch(`${roomNumber} ${guestName}`, search),
            );
            return (
              <div className="stack">
                <SearchInput
                  aria-label={`${title}: cerca un nome o una camera`}
                  placeholder="Nome o camera"
                  onSearch={setSearch}
                />
                <PagedList
                  key={search}
                  items={found}
                  size={10}
                  empty="Nessun soggiorno con questo nome o camera."
                >
                  {children}
                </PagedList>
              </div>
            );
          }}
        </AsyncView>
      )}
    </AdminCollapsiblePanel>
  );
}
