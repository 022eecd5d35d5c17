/** The statuses of an order, in sequence. Only freeing the table leads to the last one. */
export const ORDER_STATUS_STEPS = ['PENDING', 'CONFIRMED', 'READY', 'DELIVERED', 'TABLE_CLEARED'] as const;
export type OrderStatus = (typeof ORDER_STATUS_STEPS)[number];

/** Adds a status that is shown instead of `DELIVERED` once the guests have finished. It is never stored. */
export type ShownOrderStatus = OrderStatus | 'GUEST_FINISHED';

export const ORDER_STATUS_FILTERS = ['ALL', ...ORDER_STATUS_STEPS] as const;
export type OrderStatusFilter = (typeof ORDER_STATUS_FILTERS)[number];

export const ORDER_STATUS_LABELS: Record<ShownOrderStatus, string> = {
  PENDING: 'In attesa di accettazione',
  CONFIRMED: 'Ordine in preparazione',
  READY: 'Pronto da servire',
  DELIVERED: 'In corso di servizio',
  TABLE_CLEARED: 'Tavolo libero',
  GUEST_FINISHED: 'Ha finito di mangiare',
};

/** The table backgrounds in `styles/service/tables.css` (`.live-table--…`) repeat these colours, so change both. */
export const ORDER_STATUS_COLOR_VARS: Record<ShownOrderStatus, string> = {
  PENDING: 'var(--warning)',
  CONFIRMED: 'var(--info)',
  READY: 'var(--success)',
  DELIVERED: 'var(--violet)',
  TABLE_CLEARED: 'var(--ink-soft)',
  GUEST_FINISHED: 'var(--success)',
};
export const ORDER_STATUS_FALLBACK_COLOR_VAR = 'var(--ink-soft)';

/** A newer server may send statuses that this version doesn't know. They are shown as they are. */
type Code = string | null | undefined;

const entry = (table: Partial<Record<string, string>>, status: Code) =>
  status && Object.hasOwn(table, status) ? table[status] : undefined;

export const orderStatusLabel = (status: Code): string =>
  entry(ORDER_STATUS_LABELS, status) ?? (status || '—');

export const tableStatusLabel = (status: Code): string => (status ? orderStatusLabel(status) : 'Disponibile');

export const orderStatusColorVar = (status: Code): string =>
  entry(ORDER_STATUS_COLOR_VARS, status) ?? ORDER_STATUS_FALLBACK_COLOR_VAR;

export const displayOrderStatus = (status: OrderStatus, guestFinished: boolean): ShownOrderStatus =>
  guestFinished && status === 'DELIVERED' ? 'GUEST_FINISHED' : status;

const stepOf = (status: Code) => ORDER_STATUS_STEPS.findIndex((step) => step === status);

export const previousOrderStatus = (status: Code): OrderStatus | null =>
  ORDER_STATUS_STEPS[stepOf(status) - 1] ?? null;

/** Never returns the last status, because only freeing the table leads there. */
export function nextOrderStatus(status: Code): OrderStatus | null {
  const step = stepOf(status);
  const next = step < 0 ? undefined : ORDER_STATUS_STEPS[step + 1];
  return next && next !== 'TABLE_CLEARED' ? next : null;
}

export const endOfFlowHint = (status: Code): string =>
  status === 'DELIVERED'
    ? 'Servizio in corso: il tavolo NON si libera da qui. Usa «Libera tavolo» oppure attendi il «Ho finito» del cliente.'
    : 'Ultimo passo del flusso';

export const isActiveOrder = (status: Code): boolean => status !== 'TABLE_CLEARED';
