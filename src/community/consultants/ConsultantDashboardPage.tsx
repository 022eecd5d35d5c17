/*
 * Renders a consultant's landing page: five key figures above a short table of the venues with the
 * highest estimated commission. One read supplies both halves. AsyncView hands its data to
 * Figures, which needs just the account, and to BestVenues, which gets account and venues spread
 * from the same object. The header is drawn outside AsyncView, so it has to cope with data that
 * hasn't arrived. BestVenues derives from the account whether a venue's panel can be entered, and
 * its notice, heading and cells all follow that one answer.
 */
import { readQueryKey } from '../../core/page/address';
import { usePageTitle } from '../../core/page/pageTitle';
import { Link } from '../../ui/Link';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { FailureLine } from '../../ui/reading/FailureLine';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import {
  byEstimate,
  isRestaurantSwitchEnabled,
  payingShare,
  ratePercent,
  wholeEuros,
  type ConsultantAccount,
  type ConsultantRestaurant,
} from './consultantModel';
import { ConsultantStatCard } from './ConsultantStatCard';
import { EnterPanelButton, SwitchSuspendedNotice } from './PanelAccess';
import { useConsultantVenues } from './useConsultantVenues';
import { useEnterPanel } from './useEnterPanel';
import '../../styles/ui/notices.css';

/**
 * The link to the full list appears only above this number, since up to it the table already shows
 * each venue. With 5 venues there is no link; with 6 it appears and the last one in the sorted
 * order is left out.
 */
const SHOWN_VENUES = 5;

/** Shows the consultant's key figures and best venues. */
export default function ConsultantDashboardPage() {
  usePageTitle('Area Consulente');
  const read = useConsultantVenues();
  // Undefined until the first answer, hence the optional chaining in the subtitle. Without a
  // company name the subtitle stays blank as well, so the email is never shown behind a bare dash.
  const account = read.data?.account;
  return (
    <div className="consultant-page fills-in-order">
      <AdminPageHeader
        title="Dashboard"
        subtitle={account?.companyName && `${account.companyName} — ${account.email}`}
        marginBottom={20}
      />
      {readQueryKey('uscito') && (
        <p className="notice notice--warning" role="status">
          La sessione nel locale è finita: lo riapri da qui. Ciò che non avevi salvato è andato perso.
        </p>
      )}
      <AsyncView query={read} loading="Caricamento..." failed="Errore nel caricamento.">
        {(data) => (
          <>
            <Figures account={data.account} />
            <BestVenues {...data} />
          </>
        )}
      </AsyncView>
    </div>
  );
}

/**
 * The title of the commission card is a fragment because its line break opportunity is an element,
 * and ConsultantStatCard accepts any node there. The help text belongs to the figures: the amount
 * is an estimated maximum and not what has been earned, so label and text have to stay in
 * agreement.
 */
const Figures = ({ account }: { account: ConsultantAccount }) => (
  <>
    <dl className="key-figures">
      <ConsultantStatCard title="Locali totali" value={account.totalRestaurants} tone="violet" />
      <ConsultantStatCard title="Locali paganti" value={account.activePayingRestaurants} tone="success" />
      <ConsultantStatCard
        // Allow a line break here: a narrow card would otherwise break the word in the middle of a syllable.
        title={
          <>
            Stima max commissione/
            <wbr />
            mese
          </>
        }
        value={wholeEuros(account.estimatedMonthlyCommission)}
      />
      <ConsultantStatCard title="Tasso commissione" value={ratePercent(account.commissionRate)} tone="info" />
      <ConsultantStatCard title="% locali payment-active" value={payingShare(account)} tone="success" />
    </dl>
    <p className="help">
      Le commissioni in questa pagina sono stime massime: maturi una quota di quello che ogni locale paga
      davvero, che può essere meno. L'importo maturato è quello della pagina <strong>Commissioni</strong>.
    </p>
  </>
);

/**
 * The venues are sorted before they are cut. The other way round, the table would rank just the
 * first five that the server happened to send.
 */
function BestVenues({ account, venues }: { account: ConsultantAccount; venues: ConsultantRestaurant[] }) {
  // One hook call serves the whole table. Each row's button gets the same object, and a failure to
  // enter is shown once above the table.
  const panel = useEnterPanel();
  // The extra column heading and the extra cell in each row both depend on this. They have to
  // switch together, or head and body would differ in their number of columns.
  const canEnter = isRestaurantSwitchEnabled(account);
  // The order must match the cells in the rows below, whose data-label texts repeat the two amount
  // headings by hand. The actions column is added to a copy, so this list keeps its three entries.
  const columns = ['Nome', { amount: 'Ordini/mese' }, { amount: 'Stima max/mese' }];
  return (
    <section className="stack">
      <div className="consultant-heading">
        <h2>I miei locali</h2>
        {venues.length > SHOWN_VENUES && (
          <Link className="button button--quiet button--small" to="/consulente/ristoranti">
            Vedi tutti →
          </Link>
        )}
      </div>
      {!canEnter && <SwitchSuspendedNotice />}
      <FailureLine>{panel.error}</FailureLine>
      {venues.length === 0 ? (
        <EmptyNote>
          <p>Nessun locale registrato.</p>
          <Link className="button button--line" to="/consulente/onboard">
            Registra il primo →
          </Link>
        </EmptyNote>
      ) : (
        <DataTable
          label="I miei locali"
          className="consultant-table"
          columns={canEnter ? [...columns, { amount: 'Azioni' }] : columns}
        >
          {byEstimate(venues, 'desc')
            .slice(0, SHOWN_VENUES)
            .map(({ id, name, ordersThisMonth, estimatedCommission }) => (
              <tr key={id}>
                <th scope="row">{name}</th>
                <td className="amount" data-label="Ordini/mese">
                  {ordersThisMonth}
                </td>
                <td className="amount" data-label="Stima max/mese">
                  {wholeEuros(estimatedCommission)}
                </td>
                {canEnter && (
                  <td>
                    <EnterPanelButton id={id} name={name} panel={panel} />
                  </td>
                )}
              </tr>
            ))}
        </DataTable>
      )}
    </section>
  );
}
