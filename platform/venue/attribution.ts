/*
 * Lets owners set for how many months member actions keep their names, and add their own text to
 * the notice about it. Both settings live in one terms record per venue, together with a version
 * number. Each change goes through changeAttributionTerms, which raises the version when the
 * notice reads differently. Members acknowledge one version, so a raised version makes the notice
 * due again.
 */
import type { AttributionNoticeAddendum, AttributionRetention } from '../../src/venue/team/teamModel';
import { between, filledText, integer, orNull, read, readAll, text, textUpTo } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { platformTable, venueRecord, type Venue } from '../kit/store';
import { owner, staff } from './staff';

/** How long the actions of members are stored with their names, and the notice that tells them so. */

const BASE = '/api/restaurant/rbac';
/**
 * The limits go out with each retention answer, so that the form and the check on PUT use the same
 * numbers.
 */
const MONTHS = { defaultMonths: 6, minMonths: 1, maxMonths: 24 };
const LONGEST_TEXT = 1_000;

/**
 * Null months means the default period, and null testo means no text of the venue's own. The
 * version is a number kept as a string.
 */
interface Terms {
  months: number | null;
  testo: string | null;
  versione: string;
}

const terms = venueRecord<Terms>('attributionTerms', { months: null, testo: null, versione: '1' });

const acknowledgements = platformTable<{ id: number; accountId: number; venueId: number; versione: string }>(
  'attributionAcknowledgements',
);

/**
 * Keeps the owner's choice apart from its effect: null months gives effectiveMonths 6, while a
 * chosen 6 gives 6 in both.
 */
function retentionOf(venue: Venue): AttributionRetention {
  const { months } = terms(venue).get();
  return { ...MONTHS, months, effectiveMonths: months ?? MONTHS.defaultMonths };
}

const addendumOf = (venue: Venue): AttributionNoticeAddendum => ({
  testo: terms(venue).get().testo,
  maxCaratteri: LONGEST_TEXT,
  mesiDiAttribuzione: retentionOf(venue).effectiveMonths,
});

/** Changes the terms. If the notice reads differently now, it gets a new version, so that members see it again. */
function changeAttributionTerms(venue: Venue, change: Partial<Omit<Terms, 'versione'>>): Venue {
  // Compares what members read, not what is stored. Going from null to 6 months leaves the
  // effective 6, so the version stays; going from null to 12 turns version "1" into "2". The
  // snapshot must be taken before the change.
  const before = JSON.stringify(addendumOf(venue));
  const { versione } = terms(venue).change(change);
  if (JSON.stringify(addendumOf(venue)) !== before)
    terms(venue).change({ versione: String(Number(versione) + 1) });
  return venue;
}

export function attributionRoutes(server: Server): void {
  const RETENTION = `${BASE}/attribution-retention`;
  const months = between(MONTHS.minMonths, MONTHS.maxMonths, integer);
  server.get(RETENTION, owner, ({ venue }) => retentionOf(venue));
  server.put(RETENTION, owner, ({ venue, body }) =>
    retentionOf(changeAttributionTerms(venue, readAll(body, { months }))),
  );
  // Null returns the venue to the default period, which raises the version only if another period
  // was in effect.
  server.delete(RETENTION, owner, ({ venue }) =>
    retentionOf(changeAttributionTerms(venue, { months: null })),
  );

  const ADDENDUM = `${BASE}/attribution-notice/addendum`;
  server.get(ADDENDUM, owner, ({ venue }) => addendumOf(venue));
  server.put(ADDENDUM, owner, ({ venue, body }) => {
    // The length is checked first, then that there is a text at all. Removing the text is left to
    // DELETE, which stores null.
    const { testo } = readAll(body, { testo: textUpTo(LONGEST_TEXT) });
    return addendumOf(changeAttributionTerms(venue, { testo: filledText(testo, 'testo') }));
  });
  server.delete(ADDENDUM, owner, ({ venue }) => addendumOf(changeAttributionTerms(venue, { testo: null })));

  const NOTICE = `${BASE}/me/attribution-notice`;
  server.get(NOTICE, staff(), ({ platform, member, venue }) => {
    // An acknowledgement counts for one account, one venue and the current version, so rows for
    // earlier versions no longer match.
    const { testo, versione } = terms(venue).get();
    const known = acknowledgements(platform).find(
      (row) => row.accountId === member.id && row.venueId === venue.id && row.versione === versione,
    );
    return {
      // Consultants in their own area have no venue that could log their actions.
      daMostrare: venue.id > 0 && !member.owner && !known,
      mesiDiAttribuzione: retentionOf(venue).effectiveMonths,
      testoDelLocale: testo,
      versione,
    };
  });
  server.post(`${NOTICE}/ack`, staff(), ({ platform, member, venue, body }) => {
    const { versione } = terms(venue).get();
    // The client sends back the version it displayed. If the owner changed the terms meanwhile, or
    // the version is missing, the answer is 409, and no acknowledgement is stored for a text the
    // member hasn't read.
    if (read(body, { versione: orNull(text) }).versione !== versione)
      refuse(409, 'Il testo è cambiato: rileggilo prima di confermare.');
    acknowledgements(platform).add({ accountId: member.id, venueId: venue.id, versione });
  });
}
