/*
 * Lets staff edit email templates, switch sequences on or off and send campaigns to holders of
 * loyalty cards. Each venue has its own tables of templates, sequences and campaigns, while the
 * recipients come from its loyalty cards. A campaign takes one template, narrows the holders to
 * those who want offers, and hands each card to `mail`, which fills in the placeholders and adds
 * an unsubscribe link. The page behind that link needs no staff account and marks the card as
 * unsubscribed.
 */
import type { CrmCampaign, CrmContact, CrmSequence, CrmTemplate } from '../../src/marketing/crm/crmModel';
import { html } from 'hono/html';
import { draw } from '../kit/testPage';
import { DAY } from '../kit/clock';
import { filledText, integer, listOf, oneOf, orNull, read, readAll, text, textUpTo } from '../kit/fields';
import { mailedLinks } from '../kit/mailedLinks';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { staff, venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { currentCards, loyaltyCards, wantsOffers, type Card } from './loyalty';

/** Emails to holders of loyalty cards who have agreed to receive them. */

const CRM = '/api/crm';
/**
 * `preparePresets` and the setup of sequences find these by `type`, so each type may appear only
 * once here.
 */
const PRESETS: Omit<CrmTemplate, 'id'>[] = [
  {
    name: 'Chiedi una recensione',
    type: 'REVIEW_REQUEST',
    subject: "{{nomeCliente}}, com'è andata?",
    bodyHtml:
      '<p>Ciao {{nomeCliente}},</p><p>grazie della tua visita da {{nomeRistorante}}. Se ti va, raccontala su Google.</p>',
    isPreset: true,
    giftText: null,
    giftTerms: null,
  },
  {
    name: 'Buon compleanno',
    type: 'BIRTHDAY',
    subject: 'Buon compleanno, {{nomeCliente}}!',
    bodyHtml: '<p>Buon compleanno, {{nomeCliente}}!</p><p>Ti aspettiamo da {{nomeRistorante}}.</p>',
    isPreset: true,
    giftText: null,
    giftTerms: null,
  },
  {
    name: 'Un fine settimana da noi',
    type: 'WEEKEND_PROMO',
    subject: 'Sabato ti teniamo un tavolo',
    bodyHtml: '<p>Ciao {{nomeCliente}},</p><p>questo fine settimana {{nomeRistorante}} ti aspetta.</p>',
    isPreset: true,
    giftText: null,
    giftTerms: null,
  },
];

/**
 * A sequence stores only the template's ID, and `describeSequence` looks the name up on each read,
 * so renaming the template shows at once.
 */
type StoredSequence = Omit<CrmSequence, 'templateName'> & { templateId: number };
/**
 * A campaign keeps the name its template had when it was sent, so later renaming or deletion
 * leaves the history as it was.
 */
type StoredCampaign = Omit<CrmCampaign, 'templateName'> & { templateName: string };

export const templates = venueTable<CrmTemplate>('crmTemplates');
const sequences = venueTable<StoredSequence>('crmSequences');
export const campaigns = venueTable<StoredCampaign>('crmCampaigns');

/**
 * Can be called repeatedly: it adds only the presets whose type is missing and leaves existing
 * ones with their edited subject and gift. A template that staff wrote with the same type doesn't
 * count as the preset.
 */
export function preparePresets(venue: Venue): void {
  for (const preset of PRESETS)
    if (!templates(venue).find(({ isPreset, type }) => isPreset && type === preset.type))
      templates(venue).add(preset);
}

/**
 * Cards without an email address, or with an empty one, are left out of both the contact list and
 * the campaigns.
 */
const holders = (platform: Platform, venue: Venue) =>
  currentCards(platform, venue).filter(({ customerEmail }) => customerEmail);

/**
 * Comparing with `true` makes a missing consent count as no consent.
 */
const describeContact = (card: Card): CrmContact => ({
  id: card.id,
  name: card.customerName ?? null,
  email: card.customerEmail ?? '',
  points: card.currentPoints,
  lastActivityAt: card.lastVisitAt ?? null,
  hasConsent: card.marketingConsent === true,
  unsubscribed: card.unsubscribed === true,
});

/**
 * Takes `templateId` out of the answer and puts the current name in its place. If the template has
 * been deleted, the name is empty and the sequence is still listed.
 */
const describeSequence = (
  venue: Venue,
  { templateId, ...sequence }: Stored<StoredSequence>,
): CrmSequence => ({
  ...sequence,
  templateName: templates(venue).find(({ id }) => id === templateId)?.name ?? '',
});

/** Refuses unknown placeholders, because guests would see them in the email. */
function withKnownWords(written: string): string {
  // Finds whatever stands between double braces and compares it whole, because `mail` replaces the
  // exact strings only. `{{ nomeCliente }}` with spaces is therefore refused, while a lone `{{`
  // that is never closed passes as ordinary text.
  const unknown = written
    .match(/\{\{[^}]*\}\}/g)
    ?.find((word) => !['{{nomeCliente}}', '{{nomeRistorante}}'].includes(word));
  return unknown
    ? refuse(400, `«${unknown}» non è un segnaposto: usa {{nomeCliente}} o {{nomeRistorante}}.`)
    : written;
}

const subjectField = (value: unknown, name: string) => withKnownWords(filledText(value, name));
const bodyField = (value: unknown, name: string) => withKnownWords(text(value, name));

/**
 * Sends one email to one card. The subject is a parameter of its own because a campaign can use a
 * second subject with the same template.
 */
function mail(
  platform: Platform,
  venue: Venue,
  template: Stored<CrmTemplate>,
  card: Card,
  subject: string,
): void {
  // `||` also covers an empty name, so "Ciao {{nomeCliente}}" becomes "Ciao caro ospite" for a
  // card without one.
  const fill = (written: string) =>
    written
      .replaceAll('{{nomeCliente}}', card.customerName || 'caro ospite')
      .replaceAll('{{nomeRistorante}}', restaurants(platform).get(venue.id).name || 'il locale');
  // The gift is added as it was written, after the body and without going through `fill`.
  const gift = template.giftText ? `\n${template.giftText}. ${template.giftTerms ?? ''}` : '';
  // The email is plain text. Tags become spaces before the names go in, so characters such as `<`
  // in a guest's name are not taken for markup. The venue and card IDs travel with the link,
  // because the unsubscribe page has no session to tell it whose card to change.
  unsubscriptions.send(
    platform,
    { venueId: venue.id, cardId: card.id },
    {
      to: card.customerEmail ?? '',
      subject: fill(subject),
      path: UNSUBSCRIBE_PATH,
      text: `${fill(template.bodyHtml.replace(/<[^>]+>/g, ' '))}${gift}\nNon voglio più ricevere queste email:`,
    },
  );
}

/** The links at the bottom of the emails. */
const unsubscriptions = mailedLinks<{ venueId: number; cardId: number }>('crmUnsubscriptions', 400 * DAY);
const UNSUBSCRIBE_PATH = '/disiscriviti';

/**
 * Guards all the routes under `/api/crm`.
 */
const member = staff('DASHBOARD');

export function crmRoutes(server: Server): void {
  server.get(`${CRM}/contacts`, member, ({ platform, venue }) =>
    holders(platform, venue).map(describeContact),
  );
  templateRoutes(server);
  sequenceRoutes(server);
  campaignRoutes(server);
}

function templateRoutes(server: Server): void {
  server.get(`${CRM}/templates`, member, ({ venue }) => templates(venue).all());
  server.post(`${CRM}/templates/init-presets`, member, ({ venue }) => {
    preparePresets(venue);
    return templates(venue).all();
  });
  // Templates made here are never presets, which is what later allows staff to rewrite or delete
  // them.
  server.post(`${CRM}/templates`, member, ({ venue, body }) =>
    templates(venue).add({
      ...readAll(body, {
        name: filledText,
        type: oneOf('REVIEW_REQUEST', 'BIRTHDAY', 'WEEKEND_PROMO', 'CUSTOM'),
        subject: subjectField,
        bodyHtml: bodyField,
      }),
      isPreset: false,
      giftText: null,
      giftTerms: null,
    }),
  );
  // The wording of a preset is fixed here. Its subject and gift change through the `/preset` route
  // below, which takes neither a name nor a body.
  server.put(`${CRM}/templates/:id`, member, ({ venue, id, body }) =>
    templates(venue).get(id).isPreset
      ? refuse(409, 'Il testo di questo template lo curiamo noi.')
      : templates(venue).change(
          id,
          readAll(body, { name: filledText, subject: subjectField, bodyHtml: bodyField }),
        ),
  );
  server.put(`${CRM}/templates/:id/preset`, member, ({ venue, id, body }) =>
    templates(venue).change(
      id,
      readAll(body, {
        subject: subjectField,
        giftText: orNull(textUpTo(200)),
        giftTerms: orNull(textUpTo(300)),
      }),
    ),
  );
  server.delete(`${CRM}/templates/:id`, member, ({ venue, id }) => {
    // `refuse` ends the request, so the removal below is reached only for the venue's own
    // templates.
    if (templates(venue).get(id).isPreset) refuse(409, 'I template pre-built restano.');
    templates(venue).remove(id);
  });
}

function sequenceRoutes(server: Server): void {
  server.get(`${CRM}/sequences`, member, ({ venue }) =>
    sequences(venue)
      .all()
      .map((sequence) => describeSequence(venue, sequence)),
  );
  // Creates the two starting sequences, once per venue.
  server.post(`${CRM}/sequences/init`, member, ({ venue }) => {
    // Takes the first template of the type, whoever wrote it, and adds the preset only if there is
    // none. This way the sequences don't depend on `init-presets` having been called.
    const templateOf = (type: string) =>
      (
        templates(venue).find((template) => template.type === type) ??
        templates(venue).add(
          PRESETS.find((preset) => preset.type === type) ?? refuse(404, 'Manca il template.'),
        )
      ).id;
    // One existing sequence is enough to stop, so calling this again doesn't create duplicates.
    if (sequences(venue).all().length > 0) return;
    // Both sequences start switched off, so staff have to enable them. The delays are in hours: 24
    // is one day, and 60 * 24 in the next one is 1440 hours, or 60 days.
    sequences(venue).add({
      name: 'Grazie della visita',
      triggerType: 'POST_ACTIVITY',
      delayHours: 24,
      templateId: templateOf('REVIEW_REQUEST'),
      enabled: false,
    });
    sequences(venue).add({
      name: 'Ci manchi',
      triggerType: 'INACTIVITY',
      delayHours: 60 * 24,
      templateId: templateOf('WEEKEND_PROMO'),
      enabled: false,
    });
  });
  // Flips the stored value instead of taking one from the request, so sending it twice restores
  // the first state.
  server.put(`${CRM}/sequences/:id/toggle`, member, ({ venue, id }) =>
    describeSequence(venue, sequences(venue).change(id, { enabled: !sequences(venue).get(id).enabled })),
  );
}

function campaignRoutes(server: Server): void {
  server.get(`${CRM}/campaigns`, member, ({ venue }) => campaigns(venue).all().toReversed());
  server.post(`${CRM}/campaigns`, member, ({ platform, venue, body }) => {
    const { templateId, name } = readAll(body, { templateId: integer, name: filledText });
    // These two are optional, which is why they use `read` and not `readAll`. Without
    // `recipientCardIds` the campaign goes to everyone who qualifies.
    const { recipientCardIds, subjectB } = read(body, {
      recipientCardIds: listOf(integer),
      subjectB: subjectField,
    });
    const template = templates(venue).get(templateId);
    // The list of cards can only narrow the choice: a listed card that doesn't want offers still
    // gets nothing. An empty list selects nobody and ends in the 409 below.
    const readers = holders(platform, venue).filter(
      (card) => wantsOffers(card) && (recipientCardIds === undefined || recipientCardIds.includes(card.id)),
    );
    if (readers.length === 0) refuse(409, 'Nessun destinatario ha dato il consenso alle promozioni.');
    // With a second subject, recipients alternate: of three, those at index 0 and 2 get the
    // template's subject and the one at index 1 gets `subjectB`.
    for (const [index, card] of readers.entries())
      mail(platform, venue, template, card, subjectB && index % 2 ? subjectB : template.subject);
    // Stored after the emails have gone out, so the campaign is `SENT` from the start, and a
    // refused one leaves no row.
    campaigns(venue).add({
      name,
      templateId,
      templateName: template.name,
      subjectB: subjectB ?? null,
      status: 'SENT',
      sentAt: platform.clock.now().toISOString(),
    });
  });

  // Opening the link is enough to unsubscribe. Opening it again sets the same flag, so a repeated
  // visit does no harm.
  server.page(UNSUBSCRIBE_PATH, ({ platform, query }) => {
    const card = unsubscriptions.peek(platform, query.token ?? '');
    if (card) loyaltyCards(venueOf(platform, card.venueId)).change(card.cardId, { unsubscribed: true });
    return draw(
      card ? html`<h1>Non ti scriveremo più.</h1>` : html`<h1>Il link è scaduto.</h1>`,
      'Disiscrizione',
    );
  });
}
