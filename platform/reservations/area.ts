import type { Area } from '../kit/area';

export const reservationsArea: Area = {
  routes: [],
};
