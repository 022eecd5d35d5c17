/*
 * Draws the full table of a consultant's venues, sortable by estimated commission, with a button
 * into each venue's panel where this is enabled. The page reads account and venues together and
 * holds the panel hook, whose error it shows above the table. Whether panels can be entered
 * travels down as the presence of the hook's object: undefined removes the actions heading and the
 * button cells. The sort direction is the table's own state, so changing it starts no new read
 * here.
 */
import { useState } from 'react';
import { usePageTitle } from '../../core/page/pageTitle';
import { formatDateIt, formatShortDateIt } from '../../core/text/dates';
import { Link } from '../../ui/Link';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import {
  byEstimate,
  isRestaurantSwitchEnabled,
  wholeEuros,
  type ConsultantRestaurant,
} from './consultantModel';
import { EnterPanelButton, SwitchSuspendedNotice } from './PanelAccess';
import { useConsultantVenues } from './useConsultantVenues';
import { useEnterPanel, type EnterPanel } from './useEnterPanel';

/** Lists all venues that the consultant has brought to the platform. */
export default function ConsultantRestaurantsPage() {
  usePageTitle('I miei locali');
  const read = useConsultantVenues();
  // Hooks can't be called under a condition, so this runs even if entering turns out to be
  // suspended. That is known only inside AsyncView, once the account is there.
  const panel = useEnterPanel();
  return (
    <div className="consultant-page fills-in-order">
      <AdminPageHeader
        title="I miei locali"
        marginBottom={20}
        actions={
          <Link className="button button--main" to="/consulente/onboard">
            ➕ Registra nuovo locale
          </Link>
        }
      />
      <p className="help">
        La colonna <strong>Stima max/mese</strong> è un massimo: maturi una quota di quello che il locale paga
        davvero, che può essere meno. L'importo maturato è nella pagina <strong>Commissioni</strong>.
      </p>
      <FailureLine>{panel.error}</FailureLine>
      <AsyncView query={read} loading="Caricamento..." failed="Errore nel caricamento.">
        {({ account, venues }) => {
          // The answer holds for the whole account and not for single venues. The notice therefore
          // also appears above an empty list.
          const canEnter = isRestaurantSwitchEnabled(account);
          return (
            <>
              {!canEnter && <SwitchSuspendedNotice />}
              {venues.length > 0 ? (
                <VenuesTable venues={venues} panel={canEnter ? panel : undefined} />
              ) : (
                <EmptyNote>
                  <p>Nessun locale trovato.</p>
                  <Link className="button button--line" to="/consulente/onboard">
                    Registra il primo →
                  </Link>
                </EmptyNote>
              )}
            </>
          );
        }}
      </AsyncView>
    </div>
  );
}

interface VenuesTableProps {
  venues: ConsultantRestaurant[];
  /** Undefined if consultants can't open the venues' panels at the moment. */
  panel: EnterPanel | undefined;
}

/**
 * Both the heading row and each VenueRow test panel for themselves. They get the same value, which
 * keeps the number of columns equal.
 */
function VenuesTable({ venues, panel }: VenuesTableProps) {
  // Starts with the highest estimate. One value drives the order, the arrow, the aria-sort
  // attribute and the next click: 'desc' gives a downward arrow and 'descending', and a click then
  // sets 'asc'. The rows are sorted on each render, so venues from a newer read fall into place
  // without a change of direction.
  const [direction, setDirection] = useState<'asc' | 'desc'>('desc');
  return (
    // The table scrolls sideways, so it must be reachable by keyboard.
    // oxlint-disable-next-line jsx-a11y/no-noninteractive-tabindex
    <div className="data-table consultant-table" role="region" aria-label="I miei locali" tabIndex={0}>
      <table>
        <thead>
          <tr>
            <th scope="col">Nome</th>
            <th scope="col">Ultimo pagamento</th>
            <th scope="col" className="amount">
              Ordini/mese
            </th>
            <th scope="col" className="amount">
              Piatti
            </th>
            <th scope="col" className="amount">
              Tavoli
            </th>
            <th scope="col" className="amount" aria-sort={direction === 'desc' ? 'descending' : 'ascending'}>
              <button
                type="button"
                className="button button--plain button--small"
                onClick={() => setDirection(direction === 'desc' ? 'asc' : 'desc')}
              >
                Stima max/mese {direction === 'desc' ? '▼' : '▲'}
              </button>
            </th>
            <th scope="col">Ultimo rinnovo</th>
            {panel && <th scope="col">Azioni</th>}
          </tr>
        </thead>
        <tbody>
          {byEstimate(venues, direction).map((venue) => (
            <VenueRow key={venue.id} venue={venue} panel={panel} />
          ))}
        </tbody>
      </table>
    </div>
  );
}

/**
 * The cells must keep the order of the headings in VenuesTable, and their data-label texts repeat
 * those headings by hand. Both dates can be absent, so the formatters are called only if there is
 * a value and a dash stands in otherwise. Counts are printed directly, which shows a 0 as 0. The
 * risk badge depends on a plain && and so needs a boolean: a number 0 would be printed beside the
 * name.
 */
const VenueRow = ({ venue, panel }: { venue: ConsultantRestaurant; panel: EnterPanel | undefined }) => (
  <tr>
    <th scope="row">
      {venue.name} {venue.churnRisk && <span className="state state--danger">A rischio</span>}
      <small>
        <code>{venue.slug}</code>
      </small>
      <small>{venue.ownerEmail}</small>
    </th>
    <td data-label="Ultimo pagamento">{venue.lastPaymentAt ? formatDateIt(venue.lastPaymentAt) : '-'}</td>
    <td className="amount" data-label="Ordini/mese">
      {venue.ordersThisMonth}
    </td>
    <td className="amount" data-label="Piatti">
      {venue.dishCount}
    </td>
    <td className="amount" data-label="Tavoli">
      {venue.tableCount}
    </td>
    <td className="amount" data-label="Stima max/mese">
      {wholeEuros(venue.estimatedCommission)}
    </td>
    <td data-label="Ultimo rinnovo">{venue.lastRenewalAt ? formatShortDateIt(venue.lastRenewalAt) : '—'}</td>
    {panel && (
      <td>
        <EnterPanelButton id={venue.id} name={venue.name} panel={panel} />
      </td>
    )}
  </tr>
);
