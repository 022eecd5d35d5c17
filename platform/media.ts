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

/** A drawing of a dining room, a bedroom or a beach, by its file's name. */
export const scenePicture = (name: string) => `/media/scenes/${name}.svg`;

export function mediaRoutes(server: Server): void {
  const serve = (path: string, type: string) =>
    server.app.get(path, async (context) => {
      const file = join(PICTURES_FOLDER, context.req.param('file') ?? '');
      const bytes = await readFile(file).catch(() => undefined);
      if (!bytes) return context.text('Questa immagine non esiste.', 404);
      const headers = { 'Content-Type': type, 'Cache-Control': 'public, max-age=86400' };
      return context.body(new Uint8Array(bytes), 200, headers);
    });
  serve('/media/dishes/:file{[a-z0-9-]+\\.webp}', 'image/webp');
  serve('/media/scenes/:file{[a-z0-9-]+\\.svg}', 'image/svg+xml');
}
