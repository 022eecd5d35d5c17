import type { Area } from '../kit/area';
import { geographyRoutes } from '../venue/geography';
import { customerRoutes, customerAccounts } from './customers';

export const customerArea: Area = {
  routes: [customerRoutes, geographyRoutes],
  seed({ platform, passwordHash }) {
    customerAccounts(platform).add({
      passwordHash,
      failedAttempts: 0,
      lockedUntil: 0,
      email: 'cliente@orvetta.example',
      name: 'Giulia Ferri',
      emailVerified: true,
      adultDeclared: true,
    });
  },
};
