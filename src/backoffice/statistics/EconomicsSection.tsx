/*
 * Reads the economic estimate of a period and lays it out as two lists of amounts: from revenue
 * down to the operating margin, then the VAT balance. The outer component runs the query and
 * leaves waiting and failure to SectionRead, which calls the inner one with the loaded estimate.
 * Margins and balances are taken from the estimate as they are; here the costs only get their
 * minus sign.
 */
import { useQuery } from '@tanstack/react-query';
import { formatDayMonthIt } from '../../core/text/dates';
import { formatEuro } from '../../core/text/money';
import type { Period } from '../../core/text/period';
import { asArray } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { businessVerticalFlags, joinItalianList } from '../../venue/businessVerticals';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { economicsQuery } from './statisticsApi';
import type { EconomicsEstimate, VatRateSales } from './statisticsModel';
import { SectionRead, StatisticsSection } from './StatisticsSection';

/** Shows an estimate of the period's profit and VAT. The server calculates it. Costs are negative. */
export function EconomicsSection({ period }: { period: Period }) {
  // The introduction under the title depends on the same data as the body, so it is absent until
  // the estimate has loaded.
  const read = useQuery(economicsQuery(period));
  return (
    <StatisticsSection
      title="Economia e IVA (stima)"
      about={
        read.data && (
          <>
            Conto economico indicativo costruito da vendite, magazzino e{' '}
            <Link to="/admin/expenses">registro spese</Link>, dal {formatDayMonthIt(period.from)} al{' '}
            {formatDayMonthIt(period.to)}.
          </>
        )
      }
    >
      <SectionRead query={read} what="il conto economico stimato">
        {(estimate) => <Economics estimate={estimate} />}
      </SectionRead>
    </StatisticsSection>
  );
}

/**
 * Has its own component because it calls a hook, which may not be done inside the render function
 * passed to SectionRead.
 */
function Economics({ estimate }: { estimate: EconomicsEstimate }) {
  // The list goes through asArray before its length is read. If it is empty, the line with the
  // sales per rate is left out. Each rate serves as a React key, so it should occur once.
  const rates = asArray<VatRateSales>(estimate.salesByRate);
  // The venue is a separate read and may arrive after the estimate, so the categories can be
  // undefined at first. The note about excluded sales then follows on a later render.
  const { hotel, balneazione } = businessVerticalFlags(useRestaurantMe().data?.businessCategories);
  // Say which sales aren't included, otherwise a hotel's expenses look like a loss.
  const notSold = joinItalianList([hotel ? 'le camere' : '', balneazione ? 'gli ombrelloni' : '']);
  // Stock use, waste and expenses arrive as positive amounts and are negated for display: waste of
  // 12 is shown as -12. The VAT amounts keep the sign they arrive with. Changing a sign here
  // wouldn't change the margins, which aren't summed from these rows.
  return (
    <>
      <dl className="key-figures">
        <Amount label="Ricavi lordi" euros={estimate.revenueGross} />
        <Amount label="Costo del venduto (magazzino)" euros={-estimate.consumptionValue} />
        <Amount label="Sprechi" euros={-estimate.wasteValue} />
        <Amount label="Margine lordo stimato" euros={estimate.grossMarginEstimate} isResult />
        <Amount label="Spese generali" euros={-estimate.expensesGross} />
        <Amount label="Margine operativo stimato" euros={estimate.operatingMarginEstimate} isResult />
      </dl>
      {notSold && <p className="help">Ricavi e IVA a debito contano solo gli ordini, senza {notSold}.</p>}
      <p className="help">
        Il costo del venduto conta solo ciò che gli ordini hanno scalato dal magazzino: senza lo scarico
        automatico, o per i piatti senza <Link to="/admin/inventory?tab=bom">distinta base</Link>, il margine
        reale è più basso.
      </p>
      <h3>IVA stimata (scorporo dalle aliquote configurate)</h3>
      <dl className="key-figures">
        <Amount label="IVA a debito (vendite)" euros={estimate.salesVat} />
        <Amount label="IVA a credito (acquisti magazzino)" euros={estimate.purchasesVat} />
        <Amount label="IVA a credito (spese)" euros={estimate.expensesVat} />
        <Amount label="Saldo IVA stimato" euros={estimate.vatBalance} isResult />
      </dl>
      {rates.length > 0 && (
        <p className="small">
          Vendite per aliquota:{' '}
          {rates.map(({ vatRate, gross, vat }, index) => (
            <span key={vatRate}>
              {index > 0 && ' · '}
              <b>{vatRate}%</b>: {formatEuro(gross)} (IVA {formatEuro(vat)})
            </span>
          ))}
        </p>
      )}
      <p className="help">
        <em>
          ⚠️ <b>Stime indicative, NON un calcolo fiscale.</b> Lo scorporo usa le aliquote configurate su
          piatti, articoli e spese; i costi di magazzino sono valorizzati al costo attuale; coperto e incassi
          fuori piattaforma sono esclusi dallo scorporo vendite. Le imposte sul reddito (IRPEF/IRES/IRAP)
          dipendono dal regime fiscale e non compaiono qui: per dichiarazioni e liquidazioni IVA fa fede solo
          il commercialista.
        </em>
      </p>
    </>
  );
}

/**
 * One row of either list.
 */
interface AmountProps {
  label: string;
  /**
   * Already has the sign it is shown with.
   */
  euros: number;
  /**
   * Marks a subtotal or balance, as opposed to a step that leads to it.
   */
  isResult?: boolean;
}

/**
 * Only a negative result is styled as a loss. An expense of -300 is an ordinary step and stays
 * neutral, while an operating margin of -40 gets the loss class.
 */
const Amount = ({ label, euros, isResult = false }: AmountProps) => (
  <div className={isResult ? 'statistics__result' : 'statistics__step'}>
    <dt>{label}</dt>
    <dd className={isResult && euros < 0 ? 'statistics__loss' : undefined}>{formatEuro(euros)}</dd>
  </div>
);
