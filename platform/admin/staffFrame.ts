import {
  DEFAULT_ADMIN_CUSTOMIZATION,
  type AdminCustomization,
} from '../../src/admin/navigation/adminCustomizationModel';
import { listOf, oneOf, orNull, read, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { platformTable, venueRecord } from '../kit/store';
import { owner, staff } from '../venue/staff';

/** What the staff's frame asks for: the venue's brand and menu, and what a member must have read. */

export const customization = venueRecord<AdminCustomization>('customization', DEFAULT_ADMIN_CUSTOMIZATION);

interface AttributionTerms {
  mesiDiAttribuzione: number;
  testoDelLocale: string | null;
  versione: string;
}

/** A new version is read again by everybody. */
export const attributionTerms = venueRecord<AttributionTerms>('attributionTerms', {
  mesiDiAttribuzione: 6,
  testoDelLocale: null,
  versione: '1',
});

const acknowledgements = platformTable<{ id: number; accountId: number; venueId: number; versione: string }>(
  'attributionAcknowledgements',
);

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
  server.delete(PATH, owner, ({ venue }) => customization(venue).change(DEFAULT_ADMIN_CUSTOMIZATION));

  const NOTICE = '/api/restaurant/rbac/me/attribution-notice';
  server.get(NOTICE, staff(), ({ platform, member, venue }) => {
    const terms = attributionTerms(venue).get();
    const known = acknowledgements(platform).find(
      (row) => row.accountId === member.id && row.venueId === venue.id && row.versione === terms.versione,
    );
    return { ...terms, daMostrare: !member.owner && !known };
  });
  server.post(`${NOTICE}/ack`, staff(), ({ platform, member, venue, body }) => {
    const { versione } = attributionTerms(venue).get();
    if (read(body, { versione: orNull(text) }).versione !== versione)
      refuse(409, 'Il testo è cambiato: rileggilo prima di confermare.');
    acknowledgements(platform).add({ accountId: member.id, venueId: venue.id, versione });
  });

  server.get('/api/consultant/switch/status', staff(), ({ member, venue }) => ({
    switchedByConsultantId: member.consultant && member.venueId !== venue.id ? member.id : null,
  }));
}
