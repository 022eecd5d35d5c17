/*
 * Checks the calculations behind the statistics with small inputs and exact results, without a
 * server or rendering. Dates, trends, heatmap and menu matrix are tested apart, and the last test
 * runs the heatmap and matrix through the complete AI question.
 */
import { expect, test } from 'vitest';
import { analysisPrompt } from './analysisPrompt';
import { heatmapRows } from './heatmap';
import { menuMatrix, type MenuMatrixRow } from './menuMatrix';
import { changePercent, mergeTrends, previousPeriod, type AnalyticsSummary } from './statisticsModel';

// Each row holds a period and the one expected before it, with both ends included. March has 31
// days, so its comparison takes 28 days of February and the last 3 of January. The final row
// crosses a year.
test.each([
  ['2026-03-01', '2026-03-31', '2026-01-29', '2026-02-28'],
  ['2026-03-01', '2026-03-15', '2026-02-14', '2026-02-28'],
  // The clocks go forward on 29 March, and back on 25 October.
  ['2026-03-25', '2026-03-31', '2026-03-18', '2026-03-24'],
  ['2026-10-20', '2026-10-26', '2026-10-13', '2026-10-19'],
  ['2026-01-01', '2026-01-01', '2025-12-31', '2025-12-31'],
])('the period from %s to %s is compared with %s to %s', (from, to, previousFrom, previousTo) => {
  expect(previousPeriod({ from, to })).toEqual({ from: previousFrom, to: previousTo });
});

test('the change is unknown without previous sales, and -100 percent without current ones', () => {
  // A change from 0 has no percentage, as it would divide by zero. From 5 to 0 it is (0 − 5) / 5 =
  // −100%.
  expect(changePercent(5, 0)).toBeUndefined();
  expect(changePercent(0, 5)).toBe(-100);
});

test('the trend includes days that only have orders, or only bookings', () => {
  const orders = [{ date: '2026-03-02', count: 4 }];
  // The booking is a day earlier than the order, so this also checks that the merged days are
  // sorted by date.
  expect(mergeTrends({ orders, reservations: [{ date: '2026-03-01', count: 2 }] })).toEqual([
    { date: '2026-03-01', orderCount: 0, bookingCount: 2 },
    { date: '2026-03-02', orderCount: 4, bookingCount: 0 },
  ]);
  // An answer without `reservations` counts as having no bookings.
  expect(mergeTrends({ orders })).toEqual([{ date: '2026-03-02', orderCount: 4, bookingCount: 0 }]);
});

test('the heatmap begins on Monday, and an hour with few orders is still visible', () => {
  const cells = [
    { dow: 0, hour: 20, orderCount: 10, revenue: 0 },
    { dow: 1, hour: 9, orderCount: 1, revenue: 8 },
  ];
  const strengths = heatmapRows(cells, 'orderCount')?.map(({ squares }) =>
    Math.max(...squares.map(({ strength }) => strength)),
  );
  // Monday's 1 of 10 orders would be 0.1 and is raised to the minimum of 0.12. Sunday holds the
  // maximum and comes last. Empty days stay at 0, so the minimum doesn't apply to them.
  expect(strengths).toEqual([0.12, 0, 0, 0, 0, 0, 1]);
  expect(heatmapRows([], 'revenue')).toBeUndefined();
});

/**
 * The shared id does no harm, because `menuMatrix` doesn't read it. The fixed price of 10 shows up
 * as the median when prices are compared.
 */
const row = (dishName: string, quantitySold: number, margin: number | null): MenuMatrixRow => ({
  dishId: 1,
  dishName,
  quantitySold,
  price: 10,
  margin,
  foodCost: null,
  revenue: 0,
});

test('if one dish has a margin, dishes without one are neither drawn nor counted', () => {
  const rows = [row('Caffè', 10, 1), row('Polpo', 3, 9), row('Pane', 50, null), row('Ribollita', 0, null)];
  // Only Caffè and Polpo are compared: (3 + 10) / 2 = 6.5 portions and (1 + 9) / 2 = 5 margin.
  // Pane's 50 portions would shift the first median if it were included.
  expect(menuMatrix(rows)).toMatchObject({
    byMargin: true,
    medianX: 6.5,
    medianY: 5,
    neverSold: ['Ribollita'],
  });
  // The remaining two rows have no margin, so the price is used. Pane is the only one sold, and
  // its own values are the medians.
  expect(menuMatrix(rows.slice(2))).toMatchObject({ byMargin: false, medianX: 50, medianY: 10 });
});

test('the question to the AI contains the figures of the period', () => {
  // Holds just the fields that the prompt reads, hence the cast below.
  const summary = { orderCount: 2, revenue: 1234.5, avgOrderValue: 617.25, pendingOrderCount: 0 };
  const prompt = analysisPrompt({
    period: { from: '2026-03-05', to: '2026-03-06' },
    data: { summary: summary as AnalyticsSummary, dailySeries: [], topDishes: [] },
    prevSummary: null,
    heatmap: [
      { dow: 6, hour: 9, orderCount: 1, revenue: 5 },
      { dow: 5, hour: 20, orderCount: 1, revenue: 7.5 },
    ],
    matrix: [row('Star', 9, 9), row('Dog', 1, 1), row('Mai', 0, null)],
  });
  // The whole text is compared, including blank lines: the two after the pending orders show where
  // the comparison was left out. Both medians are (9 + 1) / 2 = 5, which makes one dish a star and
  // the other a dog. The tied peak hours keep their input order, Saturday before Friday.
  expect(prompt)
    .toBe(`Analizza le statistiche del mio ristorante per il periodo dal 05 marzo 2026 al 06 marzo 2026:

- Ordini totali: 2
- Fatturato: 1234,50 €
- Scontrino medio: 617,25 €
- Ordini in attesa: 0


Top 5 piatti per quantità venduta:
(nessun dato)

Heatmap oraria degli ordini (giorno × ora):
- Fasce di punta: sabato h09 (1 ordini, 5,00 €), venerdì h20 (1 ordini, 7,50 €)
- Giorno più forte: venerdì (1 ordini); più fiacco: giovedì (0 ordini)

Matrice del menù (menu engineering, quadranti sulle mediane del periodo):
- Piatti "star" (popolarità e margine sopra mediana): Star
- Piatti "dog" (popolarità e margine sotto mediana, da rivedere): Dog
- Piatti attivi MAI venduti nel periodo: 1 (es. Mai)

Dammi 3-4 insight pratici e concreti: cosa funziona, cosa migliorare, cosa promuovere (usa anche fasce orarie e quadranti del menù se presenti).`);
});
