import type { GuideArticle } from '../../src/guide/guideModel';
import type { Server } from '../kit/server';
import { platformRecord } from '../kit/store';
import { staff } from '../venue/staff';

/** Articles that the platform adds between two versions of the app. There are none yet. */
const addedArticles = platformRecord<{ list: GuideArticle[] }>('guideArticles', { list: [] });

export function guideRoutes(server: Server): void {
  server.get('/api/guide', staff(), ({ platform }) => addedArticles(platform).get().list);
}
