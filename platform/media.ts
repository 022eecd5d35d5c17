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

/** Small, as a menu shows it. */
export const dishPicture = (dishName: string) => `/media/dishes/${pictureFile(dishName)}`;

/** The same dish, large enough to head the page of a place or an event. */
export const coverPicture = (dishName: string) => `/media/covers/${pictureFile(dishName)}`;

/** A drawing of a dining room, a bedroom or a beach, by its file's name. */
export const scenePicture = (name: string) => `/media/scenes/${name}.svg`;

export function mediaRoutes(server: Server): void {
  const serve = (folder: string, extension: string, type: string) =>
    server.app.get(`/media/${folder}/:file{[a-z0-9-]+\\.${extension}}`, async (context) => {
      const file = join(PICTURES_FOLDER, folder, context.req.param('file') ?? '');
      const bytes = await readFile(file).catch(() => undefined);
      if (!bytes) return context.text('Questa immagine non esiste.', 404);
      const headers = { 'Content-Type': type, 'Cache-Control': 'public, max-age=86400' };
      return context.body(new Uint8Array(bytes), 200, headers);
    });
  serve('dishes', 'webp', 'image/webp');
  serve('covers', 'webp', 'image/webp');
  serve('scenes', 'svg', 'image/svg+xml');
}
