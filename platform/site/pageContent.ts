/*
 * Saves the texts of the website's pages and answers requests for AI drafts. Both draft routes
 * lead to the same function, which reads the request, has the draft written from the venue's
 * record and the current content, and returns it as JSON without storing it. Saving is a separate
 * request. Who may do what depends on the type of page, so the routes for any page admit staff
 * first and check the type afterwards.
 */
import { mergeContentJson, readStoredContent } from '../../src/site/editor/contentModel';
import type { AiScope, SiteContentAiAnswer } from '../../src/site/editor/siteAiModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { filledText, flag, json, listOf, oneOf, read, readAll, text } from '../kit/fields';
import type { Request, Server } from '../kit/server';
import { writable, type VenueFields } from '../kit/venueFields';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { draftContent } from './drafts';
import { sitePages } from './site';

/** The content of the website's pages: saves it, and drafts it from a few words. */

/** Members who manage reservations can edit the reservations page, but no other. */
function checkMayEdit(request: Request, pageType: string | undefined): void {
  // The guard's result is dropped, so it can only stop a request by throwing. Call this before
  // reading or changing anything for the page.
  const guard = pageType === 'reservations' ? staff('SITE_BUILDER', 'RESERVATIONS') : staff('SITE_BUILDER');
  guard(request);
}

export const homeFields: VenueFields = {
  defaults: { homeContent: null },
  writable: writable(['SITE_BUILDER'], { homeContent: text }),
};

/**
 * Starts with a space because it is attached directly to the end of another sentence.
 */
const OTHER_DIRECTIONS = ` Questa è la A; altre direzioni: B, più elegante; C, più informale.`;

/**
 * Turns names into the field list that `readAll` expects. The `keyof AiScope` type makes a
 * misspelt section fail to compile.
 */
const flagsNamed = (...names: (keyof AiScope)[]) => Object.fromEntries(names.map((name) => [name, flag]));
const HOME_FLAGS = flagsNamed(
  'sectionWelcome',
  'sectionIntro',
  'sectionCards',
  'sectionQuality',
  'sectionElegance',
  'sectionClosing',
);
const PAGE_FLAGS = flagsNamed(
  'sectionA',
  'sectionB',
  'sectionC',
  'sectionIntro',
  'sectionClosing',
  'sectionMenuAppearance',
  'sectionSlideshow',
);

function answerWithDraft(
  venue: Restaurant,
  body: unknown,
  pageType: string,
  contentJson: string,
): SiteContentAiAnswer {
  const { instructions, aiMode, conversation } = readAll(body, {
    instructions: filledText,
    aiMode: oneOf('auto', 'guided'),
    conversation: listOf(json),
  });
  // `isFirst` decides how much is written: a first message without a recognised tone gets the
  // plain one, while a later one only adds its topics. `current` lets the draft keep the owner's
  // own sentences. A missing `includeHero` still counts as yes, because only false leaves the hero
  // out.
  const draft = draftContent({
    ...readAll(body, pageType === 'home' ? HOME_FLAGS : PAGE_FLAGS),
    ...read(body, { sectionInfo: flag, includeHero: flag }),
    venue,
    pageType,
    instructions,
    isFirst: conversation.length === 0,
    current: readStoredContent({ pageLabel: pageType, defaults: {}, parse: mergeContentJson }, contentJson),
  });
  // A later message with no tone, topic, colour or quoted title can give an empty draft, and then
  // the answer says what to mention.
  const assistantMessage =
    Object.keys(draft).length > 0
      ? `Ho aggiornato la bozza.${aiMode === 'guided' ? OTHER_DIRECTIONS : ''}`
      : 'Non ho cambiato nulla: indicami un tono, un colore, o un titolo tra virgolette.';
  // Contains only the drafted fields, not the whole content, and uses the same property name for
  // every type of page.
  return { homeContentJson: JSON.stringify(draft), assistantMessage };
}

export function pageContentRoutes(server: Server): void {
  server.put('/api/site/pages/:id', staff(), (request) => {
    const { venue, id, body } = request;
    // The type comes from the stored page and not from the body, so the sender can't choose which
    // permission is checked.
    checkMayEdit(request, sitePages(venue).get(id).pageType);
    return sitePages(venue).change(id, read(body, { title: text, content: text, ogImageUrl: text }));
  });

  server.post('/api/restaurant/me/site-page-content-ai', staff(), (request) => {
    const { platform, venue, body } = request;
    const { pageType, currentContentJson } = readAll(body, { pageType: text, currentContentJson: text });
    checkMayEdit(request, pageType);
    return answerWithDraft(restaurants(platform).get(venue.id), body, pageType, currentContentJson);
  });

  // The page is always the home page here, so the route's own guard is enough and no type has to
  // be checked.
  server.post('/api/restaurant/me/home-content-ai', staff('SITE_BUILDER'), ({ platform, venue, body }) => {
    const { currentHomeContentJson } = readAll(body, { currentHomeContentJson: text });
    return answerWithDraft(restaurants(platform).get(venue.id), body, 'home', currentHomeContentJson);
  });
}
