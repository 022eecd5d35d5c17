import type { CommissionEvent } from '../../../src/community/consultants/consultantModel';
import { platformTable } from '../../kit/store';

/** The commissions that consultants have earned from the sign-ups and payments of their venues. */
export const commissionEvents = platformTable<CommissionEvent & { consultantId: number }>('commissionEvents');
