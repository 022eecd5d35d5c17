/** The analytics for all-you-can-eat and for orders by WhatsApp. */

export const ANALYTICS_PERIODS = [7, 30, 90] as const;

export interface AyceAnalytics {
  /** Tables that chose all you can eat. */
  totalSessions: number;
  totalGuests: number;
  totalDishes: number;
  avgDishesPerGuest: number;
  pctGuestsOverThreshold: number;
  topDishes?: { dishName: string; totalOrdered: number }[] | null;
}

export interface WhatsAppAnalytics {
  /** The number of conversations. */
  totalSessions: number;
  completedOrders: number;
  completionPct: number;
  abandonmentPct: number;
  dropOff?: { state: string; abandoned: number }[] | null;
}

export const WHATSAPP_FLOW_STATE_LABELS: Record<string, string> = {
  INIT: 'Avvio (menu non ancora visto)',
  BROWSING_MENU: 'Esplorazione menu',
  CART_REVIEW: 'Riepilogo carrello',
  AWAITING_PAYMENT: 'In attesa di pagamento',
  ABANDONED: 'Annullato',
  DONE: 'Completato',
};
