/*
 * Serves the staff frame's customization under a single path. Members of staff may read it, while
 * saving, resetting and uploading a logo go through the owner check. The upload handler answers
 * with a URL and leaves the customization alone, so a PUT has to carry that URL as logoUrl.
 */
import {
  DEFAULT_ADMIN_CUSTOMIZATION,
  type AdminCustomization,
} from '../../src/admin/navigation/adminCustomizationModel';
import { listOf, oneOf, orNull, read, text } from '../kit/fields';
import type { Server } from '../kit/server';
import { venueRecord } from '../kit/store';
import { owner, staff } from '../venue/staff';
import { addPicture, readPicture } from '../venue/uploads';

/** The venue's branding and menu in the staff's frame. */

export const customization = venueRecord<AdminCustomization>('customization', DEFAULT_ADMIN_CUSTOMIZATION);

export function staffFrameRoutes(server: Server): void {
  const PATH = '/api/restaurant/customization';
  server.get(PATH, staff(), ({ venue }) => customization(venue).get());
  server.put(PATH, owner, ({ venue, body }) =>
    customization(venue).change(
      read(body, {
        logoUrl: orNull(text),
        brandTitle: orNull(text),
        theme: oneOf('LIGHT', 'DARK', 'OVT'),
        hiddenKeys: listOf(text),
      }),
    ),
  );
  // A reset goes through the same change call as a save, with the default values as its input.
  server.delete(PATH, owner, ({ venue }) => customization(venue).change(DEFAULT_ADMIN_CUSTOMIZATION));
  server.post(`${PATH}/logo`, owner, async ({ platform, venue, form }) => ({
    url: addPicture(platform, venue, { ...(await readPicture(form)), logo: true }),
  }));
}
