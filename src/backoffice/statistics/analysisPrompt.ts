/*
 * Turns figures that are already loaded into one Italian text, without making requests.
 * `analysisPrompt` writes the totals, the comparison and the top dishes, and asks two helpers for
 * the heatmap and menu blocks. A helper returns an empty string when it has nothing to say, and
 * its block is then dropped.
 */
import { formatPaddedLongDateIt } from '../../core/text/dates';
import type { Period } from '../../core/text/period';
import { peakCells, slotName, weekdayTotals, type HeatmapCell } from './heatmap';
import { isDog, isStar, menuMatrix, type MatrixPoint, type MenuMatrixRow } from './menuMatrix';
import { plainEuros, type AnalyticsSummary, type DashboardAnalytics } from './statisticsModel';

/** Builds the question to the AI about a period, with its figures as text. */

interface PeriodFigures {
  period: Period;
  data: DashboardAnalytics;
  /**
   * Null leaves out the whole comparison.
   */
  prevSummary: AnalyticsSummary | null;
  heatmap: HeatmapCell[];
  matrix: MenuMatrixRow[];
}

export function analysisPrompt({ period, data, prevSummary, heatmap, matrix }: PeriodFigures): string {
  const { summary, topDishes } = data;
  // Takes the first five as they come, so the dishes must already be sorted by quantity.
  const topLines = topDishes
    .slice(0, 5)
    .map(
      ({ dishName, quantitySold, revenue }, index) =>
        `${index + 1}. ${dishName} — ${quantitySold} pz, ${plainEuros(revenue)}`,
    );
  // Without the filter, an empty description would still add blank lines to the text.
  const blocks = [describeHeatmapForAi(heatmap), describeMenuMatrixForAi(matrix)].filter(Boolean);
  return [
    `Analizza le statistiche del mio ristorante per il periodo dal ${formatPaddedLongDateIt(period.from)} al ${formatPaddedLongDateIt(period.to)}:`,
    '',
    `- Ordini totali: ${summary.orderCount}`,
    `- Fatturato: ${plainEuros(summary.revenue)}`,
    `- Scontrino medio: ${plainEuros(summary.avgOrderValue)}`,
    `- Ordini in attesa: ${summary.pendingOrderCount}`,
    '',
    ...(prevSummary
      ? [
          'Confronto con il periodo precedente di pari durata:',
          `- Ordini precedenti: ${prevSummary.orderCount}`,
          `- Fatturato precedente: ${plainEuros(prevSummary.revenue)}`,
          `- Scontrino medio precedente: ${plainEuros(prevSummary.avgOrderValue)}`,
        ]
      : []),
    '',
    'Top 5 piatti per quantità venduta:',
    ...(topLines.length > 0 ? topLines : ['(nessun dato)']),
    '',
    ...(blocks.length > 0 ? blocks.flatMap((block) => [block, '']) : ['']),
    'Dammi 3-4 insight pratici e concreti: cosa funziona, cosa migliorare, cosa promuovere (usa anche fasce orarie e quadranti del menù se presenti).',
  ].join('\n');
}

export function describeHeatmapForAi(cells: readonly HeatmapCell[]): string {
  if (cells.length === 0) return '';
  const peaks = peakCells(cells).map(
    (cell) => `${slotName(cell)} (${cell.orderCount} ordini, ${plainEuros(cell.revenue)})`,
  );
  const days = weekdayTotals(cells);
  // The totals cover all seven weekdays, including those without orders, so the weakest day can
  // have 0. With one order each on Friday and Saturday, the strongest is Friday and the weakest
  // Thursday, the last of the days tied at zero.
  const [strongest, weakest] = [days.at(0), days.at(-1)].map((day) => `${day?.name} (${day?.total} ordini)`);
  return [
    'Heatmap oraria degli ordini (giorno × ora):',
    `- Fasce di punta: ${peaks.join(', ')}`,
    `- Giorno più forte: ${strongest}; più fiacco: ${weakest}`,
  ].join('\n');
}

/**
 * Names at most five dishes, those with the most portions first. The sort works on a copy, so the
 * matrix keeps its order.
 */
const namesOf = (points: readonly MatrixPoint[]) =>
  points
    .toSorted((left, right) => right.x - left.x)
    .slice(0, 5)
    .map(({ name }) => name)
    .join(', ');

export function describeMenuMatrixForAi(rows: readonly MenuMatrixRow[]): string {
  const matrix = menuMatrix(rows);
  const { points, neverSold } = matrix;
  const value = matrix.byMargin ? 'margine' : 'prezzo';
  // A single dish equals both medians and would count as a star by comparison with itself, so at
  // least two are needed. Dishes never sold are still reported.
  const compared = points.length >= 2 ? points : [];
  const stars = compared.filter((point) => isStar(point, matrix));
  const dogs = compared.filter((point) => isDog(point, matrix));
  // A condition that doesn't hold leaves `false` in the list, which the filter removes. The count
  // of unsold dishes is complete, while only five are named.
  const lines = [
    stars.length > 0 && `- Piatti "star" (popolarità e ${value} sopra mediana): ${namesOf(stars)}`,
    dogs.length > 0 && `- Piatti "dog" (popolarità e ${value} sotto mediana, da rivedere): ${namesOf(dogs)}`,
    neverSold.length > 0 &&
      `- Piatti attivi MAI venduti nel periodo: ${neverSold.length} (es. ${neverSold.slice(0, 5).join(', ')})`,
  ].filter(Boolean);
  // Avoids sending a heading with nothing under it.
  if (lines.length === 0) return '';
  return ['Matrice del menù (menu engineering, quadranti sulle mediane del periodo):', ...lines].join('\n');
}
