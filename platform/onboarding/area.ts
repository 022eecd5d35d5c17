import type { Area } from '../kit/area';
import { completionRoutes } from './completions';
import { progressRoutes } from './progress';

export const onboardingArea: Area = { routes: [progressRoutes, completionRoutes] };
