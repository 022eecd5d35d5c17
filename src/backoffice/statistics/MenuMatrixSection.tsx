/*
 * Places each dish by how often it sold and what it yields, and lists the active dishes that never
 * sold. The query's answer is turned into a matrix once, and the title, hints, chart and lists all
 * read from that. The chart is hidden from screen readers, so a visually hidden list repeats its
 * points in words.
 */
import { useQuery } from '@tanstack/react-query';
import { formatEuro } from '../../core/text/money';
import type { Period } from '../../core/text/period';
import { keysOf, pluralize } from '../../core/text/values';
import { CodeBoundary } from '../../ui/CodeBoundary';
import { lazyScreen } from '../../ui/lazyScreen';
import { Link } from '../../ui/Link';
import { menuMatrix, type MenuMatrix } from './menuMatrix';
import { menuMatrixQuery } from './statisticsApi';
import { SectionRead, StatisticsSection } from './StatisticsSection';

/**
 * Loading the chart on demand keeps Recharts out of this section's own code. The import relies on
 * the default export of MatrixChart.
 */
const MatrixChart = lazyScreen(() => import('./MatrixChart'));

export function MenuMatrixSection({ period }: { period: Period }) {
  const read = useQuery(menuMatrixQuery(period));
  // Stays undefined until the data is there. SectionRead gets this matrix in place of the raw
  // answer, together with the query's error flag, so its children receive a finished matrix.
  const matrix = read.data && menuMatrix(read.data);
  const title = 'Matrice del menù';
  // The title names the vertical axis only once it is known whether margins or prices are drawn.
  // The never-sold list is independent of the points: if nothing was sold, it can still appear
  // below the empty message. The list in words stands outside the chart's CodeBoundary, so it
  // remains if the chart's code can't be loaded.
  return (
    <StatisticsSection
      title={matrix ? `${title} — popolarità × ${matrix.byMargin ? 'margine' : 'prezzo'}` : title}
      about={
        matrix &&
        'In alto a destra le "star" (vendono tanto e rendono bene), in basso a sinistra i piatti da rivedere. Le linee tratteggiate sono le mediane del periodo.'
      }
    >
      <SectionRead query={{ data: matrix, isError: read.isError }} what="la matrice del menù">
        {(drawn) => (
          <>
            {!drawn.byMargin && (
              <p className="help">
                💡 Compila la <b>distinta base</b> dei piatti in Magazzino (con i costi degli articoli) per
                vedere qui il<b> margine reale</b> invece del prezzo di listino.
              </p>
            )}
            {drawn.withoutCosts > 0 && (
              <p className="help">
                {pluralize(drawn.withoutCosts, 'piatto venduto non compare', 'piatti venduti non compaiono')}:
                mancano i costi. <Link to="/admin/inventory?tab=bom">Compila la distinta base →</Link>
              </p>
            )}
            {drawn.points.length === 0 ? (
              <p className="soft">Nessun piatto venduto nel periodo.</p>
            ) : (
              <>
                <div className="statistics__chart statistics__chart--matrix" aria-hidden="true">
                  <CodeBoundary fallback={null}>
                    <MatrixChart matrix={drawn} />
                  </CodeBoundary>
                </div>
                <MatrixInWords matrix={drawn} />
              </>
            )}
            {drawn.neverSold.length > 0 && <NeverSold names={drawn.neverSold} />}
          </>
        )}
      </SectionRead>
    </StatisticsSection>
  );
}

function MatrixInWords({ matrix: { points, byMargin } }: { matrix: MenuMatrix }) {
  // Names may repeat, so the React keys are made from the whole list and matched by position.
  const keys = keysOf(points.map(({ name }) => name));
  return (
    <ul className="visually-hidden" aria-label="Piatti venduti">
      {points.map(({ name, x, y }, index) => (
        <li key={keys[index]}>
          {name}: {x} porzioni, {byMargin ? 'margine' : 'prezzo'} {formatEuro(y)}
        </li>
      ))}
    </ul>
  );
}

/**
 * The most names that are written out. With 27 names, 25 are listed and the last item says "…e
 * altri 2"; with exactly 25 there is no such item.
 */
const NAMED = 25;

function NeverSold({ names }: { names: string[] }) {
  // Built from the full list. The cut starts at the first name, so the positions still match.
  const keys = keysOf(names);
  return (
    <div className="stack">
      <p>
        <b>Peso morto</b> — {names.length} piatti attivi MAI venduti nel periodo (valuta se rimuoverli o
        rilanciarli):
      </p>
      <ul className="statistics__names">
        {names.slice(0, NAMED).map((name, index) => (
          <li key={keys[index]} className="as-typed">
            {name}
          </li>
        ))}
        {names.length > NAMED && <li>…e altri {names.length - NAMED}</li>}
      </ul>
    </div>
  );
}
