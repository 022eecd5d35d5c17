import type { Area } from '../kit/area';
import { createForum } from './demo/forum';
import { forumRoutes } from './forum';
import { reportRoutes } from './reports';

export const communityArea: Area = { routes: [reportRoutes, forumRoutes], seed: createForum };
