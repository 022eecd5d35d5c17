/*
 * Bundles the print studio's routes and its seed function.
 */
import type { Area } from '../kit/area';
import { createPrints, printStudioRoutes } from './studio';

export const printArea: Area = { routes: [printStudioRoutes], seed: createPrints };
