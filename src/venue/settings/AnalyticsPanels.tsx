/*
 * Shows two panels of figures for a period, one for all-you-can-eat sessions and one for WhatsApp
 * order conversations. Each panel hands `PeriodFigures` its query, its texts for a failure and for
 * no data, and a function that turns the loaded figures into cards and a ranking. The panels keep
 * no state of their own, so what they show follows from the figures passed to that function.
 */
import { asArray, pluralize } from '../../core/text/values';
import { WHATSAPP_FLOW_STATE_LABELS, type WhatsAppAnalytics } from './analyticsModel';
import { FigureCards, PeriodFigures, Ranking } from './PeriodFigures';
import { ayceAnalyticsQuery, whatsAppAnalyticsQuery } from './settingsApi';
import { SettingsPanel } from './SettingsPanel';

/**
 * Expects a value on a scale of 0 to 100, not a fraction: 41.6 becomes "42%".
 */
const percent = (value: number) => `${Math.round(value)}%`;

/**
 * A missing average shows as "0.0" and a missing list of dishes as a ranking without rows. The
 * threshold notice needs a share above 0, so it also stays hidden if the share is missing. The
 * ranking takes the first five dishes in the order they arrive and doesn't sort them, so it relies
 * on the order of `topDishes`.
 */
export function AyceAnalyticsPanel() {
  return (
    <SettingsPanel title="Analytics AYCE" about="Sessioni, ospiti e piatti piu ordinati">
      <p className="help">Riepilogo delle sessioni All You Can Eat nel periodo selezionato.</p>
      <PeriodFigures
        queryFor={ayceAnalyticsQuery}
        failed="Impossibile caricare le analytics AYCE. Riprova tra poco."
        none="Nessuna sessione AYCE registrata"
      >
        {(figures) => (
          <>
            <FigureCards
              cards={[
                ['Sessioni AYCE', figures.totalSessions, 'tavoli che hanno scelto AYCE'],
                ['Ospiti totali', figures.totalGuests, 'ospiti in modalita AYCE'],
                ['Portate totali', figures.totalDishes, 'piatti ordinati in AYCE'],
                [
                  'Media portate/ospite',
                  (figures.avgDishesPerGuest ?? 0).toFixed(1),
                  'portate medie per ospite',
                ],
              ]}
            />
            {figures.pctGuestsOverThreshold > 0 && (
              <div className="notice notice--warning">
                <p>
                  <strong>{percent(figures.pctGuestsOverThreshold)}</strong> degli ospiti ha superato la
                  soglia portate impostata.
                </p>
              </div>
            )}
            <Ranking
              title="Top 5 piatti piu ordinati in AYCE"
              rows={(figures.topDishes ?? [])
                .slice(0, 5)
                .map(({ dishName, totalOrdered }) => [
                  dishName,
                  pluralize(totalOrdered, 'ordinazione', 'ordinazioni'),
                ])}
            />
          </>
        )}
      </PeriodFigures>
    </SettingsPanel>
  );
}

/** The percentages are relative to the state in which most conversations end. */
function dropOffRows({ dropOff }: WhatsAppAnalytics): [string, string][] {
  const states = asArray<{ state: string; abandoned: number }>(dropOff);
  // The leading 0 matters for an empty list: without it, `Math.max` would return -Infinity.
  const most = Math.max(0, ...states.map(({ abandoned }) => abandoned));
  // With 8, 4 and 2 abandoned conversations, `most` is 8 and the rows read 100%, 50% and 25%, so
  // the percentages need not add up to 100. If all counts are 0, the percentage is left out, which
  // avoids dividing 0 by 0. A state without a label appears under its code.
  return states.map(({ state, abandoned }) => [
    WHATSAPP_FLOW_STATE_LABELS[state] ?? state,
    `${pluralize(abandoned, 'abbandono', 'abbandoni')}${most > 0 ? ` (${percent((100 * abandoned) / most)})` : ''}`,
  ]);
}

/**
 * The two rates go to `percent` as they arrive, so they must already be on its scale of 0 to 100.
 * The percentages in the ranking are different: `dropOffRows` works them out from counts.
 */
export function WhatsAppAnalyticsPanel() {
  return (
    <SettingsPanel
      title="Analytics ordini WhatsApp"
      about="Tasso di completamento e abbandono del flusso · in sviluppo"
    >
      <p className="help">
        Conversioni e abbandoni delle conversazioni di ordine via WhatsApp nel periodo selezionato.
      </p>
      <PeriodFigures
        queryFor={whatsAppAnalyticsQuery}
        failed="Impossibile caricare le metriche WhatsApp. Riprova tra poco."
        none="Nessuna conversazione WhatsApp registrata"
      >
        {(figures) => (
          <>
            <FigureCards
              cards={[
                ['Conversazioni', figures.totalSessions, 'totali nel periodo'],
                ['Ordini completati', figures.completedOrders, 'arrivati al pagamento'],
                ['Tasso completamento', percent(figures.completionPct), 'conversazioni → ordine'],
                ['Tasso abbandono', percent(figures.abandonmentPct), 'senza ordine'],
              ]}
            />
            <Ranking title="Dove si interrompono le conversazioni" rows={dropOffRows(figures)} />
          </>
        )}
      </PeriodFigures>
    </SettingsPanel>
  );
}
