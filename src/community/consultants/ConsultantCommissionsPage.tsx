/*
 * Shows a consultant's earnings: an export, a summary and the history of single commissions. The
 * page reads the events once and hands them to both the summary and the history, so the total and
 * the rows come from the same data. The summary adds a monthly estimate from a second query, and
 * either query can fail without hiding what the other one brought. The export is independent of
 * both and asks the server for a file for the chosen year and month.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { usePageTitle } from '../../core/page/pageTitle';
import { formatDateIt } from '../../core/text/dates';
import { AsyncView, Skeleton } from '../../ui/reading/AsyncView';
import { PagedList } from '../../ui/reading/PagedList';
import { DataTable } from '../../ui/DataTable';
import { DropdownField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { useAction } from '../../ui/writing/useAction';
import { useToday } from '../../ui/reading/useToday';
import {
  commissionEventsQuery,
  consultantCommissionsQuery,
  exportConsultantCommissions,
} from './consultantApi';
import {
  accruedTotal,
  COMMISSION_TYPES,
  eurosWithCents,
  exportYears,
  type CommissionEvent,
} from './consultantModel';
import { ConsultantStatCard } from './ConsultantStatCard';
import '../../styles/ui/notices.css';

/**
 * The position gives the month number that the export sends: Gennaio has index 0 and is sent as 1.
 * The order must therefore stay that of the calendar.
 */
const MONTHS = [
  'Gennaio',
  'Febbraio',
  'Marzo',
  'Aprile',
  'Maggio',
  'Giugno',
  'Luglio',
  'Agosto',
  'Settembre',
  'Ottobre',
  'Novembre',
  'Dicembre',
];

/**
 * Explanatory text only, in the order in which the numbered list shows it. The titles serve as
 * React keys and have to differ from each other.
 */
const STEPS = [
  { title: 'Onboarding', text: 'Registri un nuovo ristorante tramite il tuo link referral' },
  { title: 'Primo pagamento', text: 'Il ristorante comincia a pagare la piattaforma' },
  { title: 'Commissione', text: 'Il team OVT ti accredita la commissione entro 30 giorni' },
];

/** Lists what the consultant has earned with each payment. */
export default function ConsultantCommissionsPage() {
  usePageTitle('Le tue commissioni');
  // Summary gets the data and the pending flag, and AsyncView gets the whole query. A failed read
  // is therefore reported once, in the history, while the summary merely lacks its total.
  const events = useQuery(commissionEventsQuery);
  return (
    <div className="consultant-page fills-in-order">
      <AdminPageHeader
        title="Le tue commissioni"
        subtitle="Storico delle commissioni maturate tramite il tuo link referral."
        marginBottom={20}
      />
      <Export />
      <Summary events={events.data} isReading={events.isPending} />
      <section className="stack">
        <h2>Storico transazioni</h2>
        <AsyncView
          query={events}
          loading="Caricamento transazioni..."
          failed="Errore nel caricamento delle transazioni."
          empty="Nessuna commissione registrata ancora"
        >
          {(rows) => <PagedList items={rows}>{(shown) => <History events={shown} />}</PagedList>}
        </AsyncView>
      </section>
      <aside className="notice">
        <p>
          <span aria-hidden="true">ℹ️</span> <strong>Nota importante</strong>
          <br />
          Il pagamento delle commissioni avviene manualmente — contatta il team Orvetta per ricevere il tuo
          compenso.
        </p>
      </aside>
      <section className="stack">
        <h2>Come funziona</h2>
        <ol className="consultant-steps">
          {STEPS.map(({ title, text }) => (
            <li key={title}>
              <strong>{title}</strong>
              <span>{text}</span>
            </li>
          ))}
        </ol>
      </section>
    </div>
  );
}

interface SummaryProps {
  /** Undefined if the events couldn't be read. The total is then unknown. */
  events: CommissionEvent[] | undefined;
  /**
   * Tells a first read that is still running from one that failed. Both leave the events
   * undefined, but only the first is worth waiting for.
   */
  isReading: boolean;
}

/**
 * Draws up to three figures. The total is always there, even if unknown; the estimate needs the
 * second query's data; the count is left out if there are no events.
 */
function Summary({ events, isReading }: SummaryProps) {
  const summary = useQuery(consultantCommissionsQuery);
  // Waits for both queries, so that the figures appear together and don't shift. A failed query is
  // no longer pending, so an error can't leave the placeholder standing.
  if (isReading || summary.isPending) return <Skeleton>Caricamento riepilogo...</Skeleton>;
  // The total is computed only if the events exist. An empty list is a known result and goes
  // through accruedTotal, while undefined is passed on as unknown. The explanation of the estimate
  // appears once the second query has data or an error, and in the latter case AsyncView can show
  // the failure in its place.
  return (
    <section className="stack" aria-label="Riepilogo">
      <dl className="key-figures">
        <ConsultantStatCard
          title="Totale commissioni maturate"
          value={eurosWithCents(events && accruedTotal(events))}
          tone="success"
        />
        {summary.data && (
          <ConsultantStatCard
            title="Stima massima mese corrente"
            value={eurosWithCents(summary.data.totalEstimatedMonthly)}
          />
        )}
        {events && events.length > 0 && (
          <ConsultantStatCard title="Numero eventi" value={events.length} tone="violet" />
        )}
      </dl>
      {(summary.data || summary.error) && (
        <AsyncView query={summary} failed="Errore nel caricamento del riepilogo.">
          {() => (
            <p className="help">
              <span aria-hidden="true">ℹ️</span> La stima è un massimo, calcolato sui canoni già al netto
              dell'IVA. Quello che maturi è una quota di quanto il locale paga davvero,{' '}
              <strong>al netto dell'IVA</strong>, e può essere meno: conta il totale maturato, che viene dallo
              storico delle transazioni.
            </p>
          )}
        </AsyncView>
      )}
    </section>
  );
}

/**
 * Gets only the rows that PagedList shows at the moment, so nothing should be totalled here. The
 * summary works on the full list for that reason.
 */
const History = ({ events }: { events: readonly CommissionEvent[] }) => (
  <DataTable
    label="Storico transazioni"
    className="consultant-table"
    columns={['Data', 'Ristorante', 'Tipo evento', { amount: 'Importo' }, 'Note']}
  >
    {events.map((event) => {
      // An event type without an entry gives undefined. Its cell then stays empty, and the row
      // keeps its date, venue and amount.
      const type = COMMISSION_TYPES[event.eventType];
      return (
        <tr key={event.id}>
          <td data-label="Data">{formatDateIt(event.createdAt)}</td>
          <th scope="row">
            {event.restaurantName}
            <small>ID {event.restaurantId}</small>
          </th>
          <td data-label="Tipo evento">
            {type && <span className={`state state--${type.tone}`}>{type.label}</span>}
          </td>
          <td className="amount" data-label="Importo">
            <strong>{eurosWithCents(event.amount)}</strong>
          </td>
          <td data-label="Note">{event.notes || '—'}</td>
        </tr>
      );
    })}
  </DataTable>
);

/**
 * Downloads the commissions of one year, or of one month in it. The choice is local to this
 * section and doesn't filter the figures or the history on the page.
 */
function Export() {
  // Takes the year from the first four characters of the date: '2031-03-14' gives 2031. It is a
  // number because the list of years is worked out from it.
  const thisYear = Number(useToday().slice(0, 4));
  // The current year is only the starting choice. If the date changes while the page is open, the
  // chosen year stays as it is.
  const [year, setYear] = useState(thisYear);
  // Undefined stands for the whole year. The empty option gives Number(''), which is 0 and becomes
  // undefined, while '3' becomes 3. No month has the number 0, so none is lost that way.
  const [month, setMonth] = useState<number>();
  // Reads the year and month of the latest render, so the file matches what the two fields show
  // when the form is submitted.
  const exporting = useAction(() => exportConsultantCommissions(year, month), {
    failed: 'Il file delle commissioni non è stato scaricato. Riprova.',
    ifUnconfirmed: false,
  });
  // The year options have no value attribute, so the browser reports their text, and Number turns
  // it back into a year. The month options need an explicit value, since their text is a name.
  return (
    <section className="stack">
      <h2>Esporta</h2>
      <Form className="consultant-export" onSubmit={exporting.run}>
        <DropdownField label="Anno" value={year} onChange={(chosen) => setYear(Number(chosen))}>
          {exportYears(thisYear).map((option) => (
            <option key={option}>{option}</option>
          ))}
        </DropdownField>
        <DropdownField
          label="Mese"
          value={month ?? ''}
          onChange={(chosen) => setMonth(Number(chosen) || undefined)}
        >
          <option value="">Tutti i mesi</option>
          {MONTHS.map((name, index) => (
            <option key={name} value={index + 1}>
              {name}
            </option>
          ))}
        </DropdownField>
        <button type="submit" className="button button--line" disabled={exporting.busy}>
          Esporta CSV
        </button>
      </Form>
    </section>
  );
}
