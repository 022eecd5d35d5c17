/*
 * Turns labelled lines of a fixed text format into at most four numbered tips in Italian. Two
 * helpers find values by their label, so the labels must match the sender's wording. A missing
 * value only drops its tip, but without a total of orders the reply is that there is nothing to
 * analyse.
 */
import { pluralize } from '../../src/core/text/values';

/** Reads a period's statistics, which the client sends as text, and points out what is remarkable. */

const numberIn = (text: string, label: string) => {
  const found = new RegExp(`^- ${label}: ([\\d.,]+)`, 'm').exec(text)?.[1];
  // Expects a plain figure with an optional decimal comma: "1234,5" becomes 1234.5.
  return found === undefined ? undefined : Number(found.replace(',', '.'));
};

/**
 * From 100 to 80 gives -20. `before` must not be zero.
 */
const change = (now: number, before: number) => Math.round(((now - before) / before) * 100);

const textAfter = (text: string, start: RegExp) => new RegExp(`${start.source}(.+)$`, 'm').exec(text)?.[1];

/** Returns undefined if the message isn't such a question. */
export function analysePeriod(question: string): string | undefined {
  if (!question.startsWith('Analizza le statistiche del mio ristorante')) return undefined;
  const [orders = 0, revenue = 0] = [numberIn(question, 'Ordini totali'), numberIn(question, 'Fatturato')];
  if (orders === 0) return "Nel periodo non ci sono ordini: non c'è ancora niente da analizzare.";

  const before = numberIn(question, 'Fatturato precedente');
  // A previous revenue of zero counts as missing, which avoids a division by zero.
  const trend = before ? change(revenue, before) : undefined;
  const best = /^1\. (.+) — (\d+) pz/m.exec(question);
  const peaks = textAfter(question, /^- Fasce di punta: /);
  const days = textAfter(question, /^- Giorno più forte: /);
  const dogs = textAfter(question, /^- Piatti "dog" [^:]+: /);
  const unsold = textAfter(question, /^- Piatti attivi MAI venduti nel periodo: /);
  const insights = [
    trend !== undefined &&
      (trend >= 0
        ? `Il fatturato cresce del ${trend}% sul periodo precedente: continua così.`
        : `Il fatturato cala del ${-trend}% sul periodo precedente: guarda se sono meno gli ordini o più bassi gli scontrini.`),
    best &&
      `Il piatto più richiesto è ${best[1]} (${pluralize(Number(best[2]), 'porzione', 'porzioni')}): mettilo in evidenza nel menu.`,
    peaks && `Le ore più piene sono ${peaks}: prepara turni e scorte per quelle.`,
    // If the weakest day has no orders, the venue was closed, or the period doesn't include that day.
    days &&
      !days.endsWith('(0 ordini)') &&
      `Il giorno più forte è ${days}: una promozione aiuta il più fiacco.`,
    dogs && `Da rivedere: ${dogs}.`,
    unsold && `Mai venduti: ${unsold}. Rilanciali o toglili dal menu.`,
  ].filter(Boolean);
  // The order of the list is its priority: unsold dishes only show up if fewer than four tips
  // precede them.
  return insights
    .slice(0, 4)
    .map((insight, index) => `${index + 1}. ${insight}`)
    .join('\n');
}
