import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Server } from './kit/server';

/** The pictures that come with the platform. */

export const PICTURES_FOLDER = join(import.meta.dirname, 'demo/pictures');

/** "Caffè shakerato" is in "caffe-shakerato.webp". */
export const pictureFile = (dishName: string) =>
  `${dishName
    .normalize('NFD')
    .toLowerCase()
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^a-z0-9]+/g, '-')}.webp`;

export const dishPicture = (dishName: string) => `/media/dishes/${pictureFile(dishName)}`;

export function mediaRoutes(server: Server): void {
  server.app.get('/media/dishes/:file{[a-z0-9-]+\\.webp}', async (context) => {
    const bytes = await readFile(join(PICTURES_FOLDER, context.req.param('file'))).catch(() => undefined);
    if (!bytes) return context.text('Questa immagine non esiste.', 404);
    const headers = { 'Content-Type': 'image/webp', 'Cache-Control': 'public, max-age=86400' };
    return context.body(new Uint8Array(bytes), 200, headers);
  });
}
