import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Server } from './kit/server';

export const PICTURES_FOLDER = join(import.meta.dirname, 'demo/pictures');

/** "Caffè shakerato" becomes "caffe-shakerato.webp". */
export const pictureFile = (dishName: string) =>
  `${dishName
    .normalize('NFD')
    .toLowerCase()
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^a-z0-9]+/g, '-')}.webp`;

/** Returns the address of a dish's small picture, for menus. */
export const dishPicture = (dishName: string) => `/media/dishes/${pictureFile(dishName)}`;

/** Returns the address of a dish's large picture, for the top of a venue's or an event's page. */
export const coverPicture = (dishName: string) => `/media/covers/${pictureFile(dishName)}`;

/** Returns the address of a drawing, such as a dining room, a bedroom or a beach. */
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
