import type { CommissionEvent } from '../../../src/community/consultants/consultantModel';
import { platformTable } from '../../kit/store';

/** What the venues' sign-ups and payments have earned their consultants. */
export const commissionEvents = platformTable<CommissionEvent & { consultantId: number }>('commissionEvents');
