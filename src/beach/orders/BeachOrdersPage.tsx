import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AsyncView } from '../../ui/reading/AsyncView';
import { InPages } from '../../ui/reading/InPages';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { BeachHeader, NothingHere } from '../pageParts';
import { BeachOrderCard } from './BeachOrderCard';
import { beachOrdersQuery } from './beachOrdersApi';

const TABS = [
  ['ALL', 'Tutti'],
  ['RICEVUTO', 'Ricevuti'],
  ['IN_PREPARAZIONE', 'In preparazione'],
  ['CONSEGNATO', 'Consegnati'],
  ['ANNULLATO', 'Annullati'],
] as const;

export default function BeachOrdersPage() {
  const orders = useQuery(beachOrdersQuery);
  const [tab, setTab] = useState<string>('RICEVUTO');
  const under = (id: string) => orders.data?.filter(({ status }) => id === 'ALL' || status === id) ?? [];
  const total = under('ALL').length;

  return (
    <AdminPageShell>
      <BeachHeader
        title="📦 Ordini balneazione"
        badge={total > 0 && `${under('RICEVUTO').length} da gestire · ${total} totali`}
        subtitle="Ordini effettuati dagli ombrelloni, da consegnare alla postazione (numero ombrellone + fila)."
      />
      <Tabs
        label="Ordini da mostrare"
        options={TABS.map(([id, label]) => ({
          id,
          label: orders.data ? `${label} (${under(id).length})` : label,
        }))}
        value={tab}
        onChange={setTab}
      />
      <AsyncView
        query={orders}
        what="gli ordini"
        loading="Caricamento…"
        failed="Impossibile caricare gli ordini."
      >
        {() =>
          under(tab).length === 0 ? (
            <NothingHere title="📦 Nessun ordine in questo stato">
              Gli ordini fatti dagli ombrelloni compaiono qui.
            </NothingHere>
          ) : (
            <InPages key={tab} items={under(tab)}>
              {(shown) => (
                <div className="beach-cards">
                  {shown.map((order) => (
                    <BeachOrderCard key={order.id} order={order} />
                  ))}
                </div>
              )}
            </InPages>
          )
        }
      </AsyncView>
    </AdminPageShell>
  );
}
