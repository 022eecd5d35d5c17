import type { Area } from '../kit/area';
import { createForum } from './demo/forum';
import { forumRoutes } from './forum';
import { rankRoutes } from './rank';
import { reportRoutes } from './reports';

export const communityArea: Area = { routes: [reportRoutes, forumRoutes, rankRoutes], seed: createForum };
