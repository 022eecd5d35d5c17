import type { Area } from '../kit/area';
import { reportRoutes } from './reports';

export const communityArea: Area = { routes: [reportRoutes] };
