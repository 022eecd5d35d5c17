/*
 * Draws the kitchen screen, with one tab for the orders being cooked and another for takeaway
 * pickup. The tickets, the chosen station and the orders heard since opening all come from
 * useKitchen, which is called here and not inside a tab, so it keeps running while the pickup
 * queue is shown. Choosing a station goes back to that hook, which supplies the tickets for the
 * list. A failed step in a ticket reports its message up to this screen.
 */
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { KDS_STATIONS } from '../../menu/categories/kitchenStations';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useMobileHeader } from '../mobileHeader';
import { MobileTabs } from '../MobileTabs';
import { KitchenTicketList } from './KitchenTicketList';
import { MobileTakeawayQueue } from './MobileTakeawayQueue';
import { useDarkKitchen } from './useDarkKitchen';
import { useKitchen } from './useKitchen';
import '../../styles/mobile/mobile-service.css';

/**
 * The constant assertion keeps the ids as literal types, from which the state below takes its
 * allowed values.
 */
const QUEUES = [
  { id: 'kitchen', label: 'In cucina' },
  { id: 'pickup', label: 'Ritiro asporto' },
] as const;

/**
 * Exists only for the tabs, which need an id for each choice. The hook knows no such station: an
 * undefined station becomes this id on the way in, and this id becomes undefined again on the way
 * out.
 */
const ALL = { id: 'all', label: 'Tutte' } as const;
const STATIONS = [ALL, ...KDS_STATIONS.map((station) => ({ id: station, label: station }))];

/** The tickets in the kitchen, made to be read from two metres away, and pressed with wet hands. */
export default function MobileKitchenScreen() {
  const [queue, setQueue] = useState<(typeof QUEUES)[number]['id']>('kitchen');
  const { read, tickets, folded, heard, station, ofNoStation, chooseStation } = useKitchen();
  // One message is shared by all tickets. A ticket clears it with an empty text when a step is
  // tried again.
  const [problem, setProblem] = useState('');
  useDarkKitchen();
  useMobileHeader({
    title: 'Cucina',
    subtitle: read.data && pluralize(tickets.length - folded.length, 'biglietto aperto', 'biglietti aperti'),
  });

  return (
    <div className="kitchen">
      <MobileTabs label="Code della cucina" options={QUEUES} value={queue} onChange={setQueue} />
      {queue === 'pickup' ? (
        <MobileTakeawayQueue />
      ) : (
        <>
          <MobileTabs
            look="strip"
            label="Stazione di lavoro"
            options={STATIONS}
            value={station ?? ALL.id}
            onChange={(chosen) => chooseStation(chosen === ALL.id ? undefined : chosen)}
          />
          <FailureLine>{problem}</FailureLine>
          {ofNoStation > 0 && (
            <p className="notice notice--warning" role="status">
              {pluralize(ofNoStation, 'comanda non è', 'comande non sono')} di nessuna stazione: guarda in
              «Tutte».
            </p>
          )}
          <AsyncView query={read} what="le comande">
            {() =>
              tickets.length > 0 ? (
                <KitchenTicketList
                  tickets={tickets}
                  folded={folded}
                  heard={heard}
                  atStation={station !== undefined}
                  onProblem={setProblem}
                />
              ) : (
                <EmptyNote>
                  {station
                    ? `Nessuna comanda per «${station}». Le altre stazioni potrebbero averne.`
                    : 'Nessuna comanda in corso.'}
                </EmptyNote>
              )
            }
          </AsyncView>
        </>
      )}
    </div>
  );
}
