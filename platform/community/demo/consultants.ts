import type { Demo } from '../../kit/area';
import { staffAccounts } from '../../venue/staff';
import { restaurants } from '../../venue/venues';
import { commissionEvents } from '../consultants/commissionEvents';
import { COMMISSION_RATE, consultants } from '../consultants/consultants';

/** Adds a consultant who recruited two of the venues, one of them eight months ago. */
export function createConsultant({ platform, osteria, belvedere }: Demo): void {
  const account = staffAccounts(platform).find((row) => row.consultant);
  if (!account) return;
  const { id: consultantId } = consultants(platform).add({
    accountId: account.id,
    code: 'CONS123',
    companyName: 'Marchi Consulenza',
    venueIds: [osteria.id, belvedere.id],
    switchEnabled: true,
  });

  function addHistory(restaurantId: number, paidMonths: number, monthlyFee: number): void {
    const { name: restaurantName } = restaurants(platform).get(restaurantId);
    for (let monthsAgo = paidMonths; monthsAgo >= 0; monthsAgo -= 1) {
      const moment = platform.clock.now();
      // Use the first of the month, so that no month is skipped and none is in the future.
      moment.setUTCDate(1);
      moment.setUTCMonth(moment.getUTCMonth() - monthsAgo);
      const isSignUp = monthsAgo === paidMonths;
      commissionEvents(platform).add({
        consultantId,
        createdAt: moment.toISOString(),
        restaurantId,
        restaurantName,
        eventType: isSignUp ? 'SIGNUP' : monthsAgo === paidMonths - 1 ? 'FIRST_PAYMENT' : 'RENEWAL',
        amount: isSignUp ? 0 : monthlyFee * COMMISSION_RATE,
        notes: isSignUp ? 'Registrato con il codice CONS123' : null,
      });
    }
  }
  addHistory(osteria.id, 8, 49);
  addHistory(belvedere.id, 3, 98);
}
