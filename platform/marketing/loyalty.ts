import type { LoyaltyProgram } from '../../src/marketing/loyaltyApi';
import type { Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { staff } from '../venue/staff';

export const loyaltyProgram = venueRecord<LoyaltyProgram>('loyaltyProgram', { enabled: false });

export function loyaltyRoutes(server: Server): void {
  server.get('/api/loyalty/program', staff(), ({ venue }) => loyaltyProgram(venue).get());
}
