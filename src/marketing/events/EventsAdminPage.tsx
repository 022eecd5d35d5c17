/*
 * Lays out the admin page for events, with one tab for finding and joining them and one for
 * creating them. The dashboard is queried here and feeds both the panels and the join form. The
 * setter of `notice` goes down through EventsNoticeContext, so that actions deeper in the tree can
 * report their result in the one banner above the tab contents.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { EventCreateForm } from './EventCreateForm';
import { EventJoinForm } from './EventJoinForm';
import { EventsDashboardPanels } from './EventsDashboardPanels';
import { EventsNoticeContext, type EventsNotice } from './useEventsNotice';
import { eventsDashboardQuery } from './venueEventsApi';
import '../../styles/marketing/events-admin.css';

/**
 * `as const` keeps the ids as literal types, from which the type of `tab` is derived. A misspelled
 * id in one of the comparisons below therefore fails to compile.
 */
const TABS = [
  { id: 'join', label: 'Trova e iscriviti' },
  { id: 'create', label: 'Crea evento' },
] as const;

export default function EventsAdminPage() {
  const [tab, setTab] = useState<(typeof TABS)[number]['id']>('join');
  // Undefined means no banner. useEventsChange sets that when a change starts, so an old success
  // message doesn't stand beside an action that is still running.
  const [notice, setNotice] = useState<EventsNotice>();
  // The join form doesn't wait for this query: until there is data, it gets an empty list of
  // joined events.
  const dashboard = useQuery(eventsDashboardQuery);

  return (
    <EventsNoticeContext value={setNotice}>
      <AdminPageShell eventsAdmin>
        <AdminPageHeader
          eyebrow="Promozione locale"
          title="Eventi"
          subtitle="Iscrivi il tuo locale a fiere e sagre, oppure crea e promuovi un evento dedicato."
          marginBottom={20}
        />
        <div className="stack">
          <div className="tools">
            <Tabs label="Sezione eventi" options={TABS} value={tab} onChange={setTab} />
            <Link className="button button--quiet button--small tools__end" to="/eventi" target="_blank">
              Apri /eventi (pubblico) <span aria-hidden="true">↗</span>
            </Link>
          </div>
          {notice && <Banner notice={notice} />}
          {/* Keep both mounted, so that a half-written event isn't lost while the user looks for a duplicate. */}
          <div className="stack venue-events__tab" hidden={tab !== 'join'}>
            <AsyncView query={dashboard} what="le iscrizioni" loading="Caricamento stato…">
              {(events) => <EventsDashboardPanels {...events} />}
            </AsyncView>
            <EventJoinForm joined={dashboard.data?.joinedEvents ?? []} />
          </div>
          <div hidden={tab !== 'create'}>
            <EventCreateForm />
          </div>
        </div>
      </AdminPageShell>
    </EventsNoticeContext>
  );
}

function Banner({ notice }: { notice: EventsNotice }) {
  // The effect compares notices by identity, so a second failure with the same text is still a new
  // object and scrolls again.
  const banner = useRef<HTMLDivElement>(null);
  // Scroll to the notice, because the pressed button may be a screen further down.
  useEffect(() => void banner.current?.scrollIntoView({ block: 'nearest' }), [notice]);
  // Screen readers announce an `alert` at once, but wait for a pause with a `status`, so only
  // failures interrupt.
  const ok = notice.kind === 'ok';
  return (
    <div
      ref={banner}
      className={`notice notice--${ok ? 'success' : 'danger'}`}
      role={ok ? 'status' : 'alert'}
    >
      <p>
        <strong>{ok ? 'Operazione riuscita' : 'Attenzione'}</strong>
        <br />
        {notice.text}
      </p>
    </div>
  );
}
