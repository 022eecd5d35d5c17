/*
 * Prepares the payment method and VAT figures as text and shows them in one common layout. Each
 * table first turns its data into rows of a name and figures by column title, and the shared
 * section then draws those rows twice, as a table and as cards. The column titles come from the
 * first row, so the rows of a table must have the same figures in the same order.
 */
import { displayEuroCents } from '../../core/text/money';
import { DataTable } from '../../ui/DataTable';
import { hasFees, methodTitle, type MethodTakings, type VatTakings } from './reportModel';

export function MethodsTable({ methods }: { methods: MethodTakings[] }) {
  // Decided once for all the methods, so that the rows keep the same columns. If only the STRIPE
  // row has a fee, the TABLE row gets both fee columns too, with a dash.
  const showsFees = methods.some(hasFees);
  const rows = methods.map((row) => {
    // A dash means that fees don't apply to this method, unlike a STRIPE fee of zero, which is
    // shown as an amount.
    const fee = (cents: number) => (row.method === 'STRIPE' ? displayEuroCents(cents) : '—');
    const figures = {
      'N°': String(row.count),
      Lordo: displayEuroCents(row.grossCents),
      Mancia: displayEuroCents(row.tipCents),
      ...(showsFees && {
        'Fee piattaforma': fee(row.platformFeeCents),
        'Fee Stripe stim.': fee(row.estimatedStripeFeeCents),
      }),
      Netto: displayEuroCents(row.netCents),
    };
    return { name: methodTitle(row.method), figures };
  });
  return <FiguresSection title="Per metodo di pagamento" nameColumn="Metodo" rows={rows} />;
}

/**
 * A rate of 22 reads '22%' under the table's 'Aliquota' column, but 'Aliquota 22%' on a card,
 * where no column title explains it.
 */
export function VatTable({ rates }: { rates: VatTakings[] }) {
  const rows = rates.map(({ rate, grossCents, baseCents, vatCents }) => ({
    name: `${rate}%`,
    cardTitle: `Aliquota ${rate}%`,
    figures: {
      Lordo: displayEuroCents(grossCents),
      Imponibile: displayEuroCents(baseCents),
      Imposta: displayEuroCents(vatCents),
    },
  }));
  return <FiguresSection title="Riepilogo IVA" nameColumn="Aliquota" rows={rows} />;
}

interface FiguresRow {
  /**
   * Also the React key of the table row and of the card, so it has to be unique within a section.
   */
  name: string;
  cardTitle?: string;
  /** By column title. */
  figures: Record<string, string>;
}

/** Shows a table on wide screens, and a card for each row on phones. The style sheet hides one of the two. */
function FiguresSection({
  title,
  nameColumn,
  rows,
}: {
  title: string;
  nameColumn: string;
  rows: FiguresRow[];
}) {
  // Undefined for an empty list. The section then shows the empty text, and the list of cards
  // draws nothing.
  const [first] = rows;
  return (
    <section className="stack">
      <h2>{title}</h2>
      {first ? (
        <DataTable
          label={title}
          columns={[nameColumn, ...Object.keys(first.figures).map((amount) => ({ amount }))]}
          className="cassa-report__table"
        >
          {rows.map(({ name, figures }) => (
            <tr key={name}>
              <th scope="row">{name}</th>
              {Object.entries(figures).map(([column, figure]) => (
                <td key={column} className="amount">
                  {figure}
                </td>
              ))}
            </tr>
          ))}
        </DataTable>
      ) : (
        <p className="blank">Nessun pagamento nel periodo.</p>
      )}
      {rows.map((row) => (
        <ReportCard key={row.name} {...row} />
      ))}
    </section>
  );
}

/**
 * Without a cardTitle the row's name is the heading, as for the payment methods.
 */
const ReportCard = ({ name, cardTitle = name, figures }: FiguresRow) => (
  <div className="card cassa-report__card">
    <h3>{cardTitle}</h3>
    <dl>
      {Object.entries(figures).map(([label, figure]) => (
        <div key={label}>
          <dt className="soft">{label}</dt>
          <dd className="amount">{figure}</dd>
        </div>
      ))}
    </dl>
  </div>
);
