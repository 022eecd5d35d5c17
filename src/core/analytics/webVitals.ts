import { onCLS, onFCP, onINP, onLCP, type Metric } from 'web-vitals';

/** Reports the page's web vitals to `sink` as analytics events. */
export function startWebVitalsReporting(sink: (name: string, parameters: object) => void): void {
  const report = ({ name, id, value, delta }: Metric) =>
    sink(name, {
      // An event's value must be a whole number, but a layout shift is a small fraction.
      value: Math.round(name === 'CLS' ? delta * 1000 : delta),
      metric_id: id,
      metric_value: value,
      metric_delta: delta,
      event_category: 'Web Vitals',
      non_interaction: true,
    });
  for (const watch of [onCLS, onFCP, onINP, onLCP]) watch(report);
}
