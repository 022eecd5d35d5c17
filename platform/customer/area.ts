import type { Area } from '../kit/area';
import { customerRoutes, customerAccounts } from './customers';

export const customerArea: Area = {
  routes: [customerRoutes],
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
