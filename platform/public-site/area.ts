/*
 * Registers the public site's routes: the blog's, the towns' and an FAQ endpoint that renames q
 * and a to question and answer.
 */
import { PLATFORM_FAQS } from '../../src/public-site/platformFaqs';
import type { Area } from '../kit/area';
import { anyone } from '../kit/server';
import { blogRoutes } from './blog';
import { townRoutes } from './towns';

export const publicSiteArea: Area = {
  routes: [
    blogRoutes,
    townRoutes,
    (server) => {
      server.get('/api/public/faqs', anyone, () =>
        PLATFORM_FAQS.map(({ q, a }) => ({ question: q, answer: a })),
      );
    },
  ],
};
