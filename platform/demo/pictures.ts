import { readFileSync } from 'node:fs';
import type { Platform } from '../kit/platform';
import type { Venue } from '../kit/store';
import { addPicture } from '../venue/uploads';

/** Adds drawings from the demo to a venue's picture library, and returns their addresses. */
export const hangPictures = (platform: Platform, venue: Venue, ...names: string[]): string[] =>
  names.map((name) => {
    const drawing = readFileSync(new URL(`./pictures/scenes/${name}.svg`, import.meta.url));
    return addPicture(platform, venue, { name, bytes: drawing, contentType: 'image/svg+xml' });
  });
