/*
 * Plays the part of Facebook in a trial connection, so that a venue can link accounts without any
 * real network. The connect-url route stores a consent under a random key and returns the link to
 * a page, where the user decides how the connection ends. That answer uses up the consent and
 * writes the venue's connection record, which the status route turns into a list of accounts. If
 * two pages were shared, the record waits without a chosen page until select-page names one of
 * them.
 */
import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import type { SocialAccount, SocialStatus } from '../../src/marketing/social/socialModel';
import { draw, leadTo } from '../kit/testPage';
import { DAY } from '../kit/clock';
import { filledText, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import { platformTable, venueRecord, type Venue } from '../kit/store';
import { staff, venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** The venue's accounts on social networks, and a test page on which the user lets the platform use them. */

const SOCIAL = '/api/restaurant/social';
/**
 * The page under this path is found by its key alone and is registered without the staff check
 * that the API routes have.
 */
const CONSENT = '/prova/facebook';

interface FacebookPage {
  id: string;
  name: string;
  hasInstagram: boolean;
}

/**
 * The record has three states. No page and no pages means not connected, pages without a page
 * means that a choice is pending, and a page means connected.
 */
const connection = venueRecord('socialConnection', {
  /** All pages that the user has shared. One of them is used. */
  pages: [] as FacebookPage[],
  page: null as FacebookPage | null,
  hasInstagram: false,
  connectedAt: null as string | null,
});
/**
 * The table belongs to the platform and not to a venue, because the consent page knows only the
 * key. The row's venueId leads back to the venue.
 */
const consents = platformTable<{ id: number; key: string; venueId: number }>('socialConsents');

/** A permission lasts two months. It is renewed by connecting again. */
const PERMISSION_LASTS = 60 * DAY;

/**
 * The Instagram account has no state of its own: it shares the status of the Facebook page and
 * shows the venue's slug as its name.
 */
export function accountsOf(platform: Platform, venue: Venue): SocialAccount[] {
  const { pages, page, hasInstagram, connectedAt } = connection(venue).get();
  if (!page)
    return pages.length > 0 ? [{ provider: 'FACEBOOK', status: 'PENDING_PAGE', displayName: '' }] : [];
  // A page connected on 1 March at noon counts as expired after noon on 30 April. Without a
  // connection date the sum is NaN, the comparison is false and the page counts as connected.
  const hasExpired = Date.parse(connectedAt ?? '') + PERMISSION_LASTS < platform.clock.now().getTime();
  const status = hasExpired ? 'EXPIRED' : 'CONNECTED';
  return [
    { provider: 'FACEBOOK', status, displayName: page.name },
    ...(hasInstagram
      ? [
          {
            provider: 'INSTAGRAM' as const,
            status: status as SocialAccount['status'],
            displayName: `@${restaurants(platform).get(venue.id).slug}`,
          },
        ]
      : []),
  ];
}

/**
 * Emptying the list ends the pending state, and the new date starts the permission's term again.
 * The Instagram flag is copied out of the page so that it can later be switched off alone.
 */
export const choosePage = (platform: Platform, venue: Venue, page: FacebookPage) =>
  connection(venue).change({
    pages: [],
    page,
    hasInstagram: page.hasInstagram,
    connectedAt: platform.clock.now().toISOString(),
  });

const findConsent = ({ platform, params }: Request) =>
  consents(platform).find(({ key }) => key === params.key);

/**
 * The form has no action, so the browser posts it to the same address, where endConsent handles
 * it.
 */
const drawConsent = (request: Request) =>
  draw(
    findConsent(request)
      ? html`<h1>Collega Facebook e Instagram</h1>
          <p>È un collegamento di prova: niente esce da qui. Scegli tu come va a finire.</p>
          <form method="post" enctype="multipart/form-data">
            <button name="end" value="one">Consenti una pagina</button>
            <button name="end" value="many">Consenti due pagine</button>
            <button name="end" value="refuse">Rifiuta</button>
          </form>`
      : html`<h1>Questo link è già stato usato</h1>`,
    'Facebook (prova)',
  );

function endConsent(request: Request) {
  const { platform, form } = request;
  const consent = findConsent(request);
  if (!consent) return drawConsent(request);
  // The consent goes before the answer is looked at, so a refusal uses up the link too. Opening or
  // posting it again shows the page for used links.
  consents(platform).remove(consent.id);
  const venue = venueOf(platform, consent.venueId);
  const { name } = restaurants(platform).get(venue.id);
  const pages = [
    { id: 'locale', name, hasInstagram: true },
    { id: 'catering', name: `${name} Catering`, hasInstagram: false },
  ];
  const back = (outcome: string) => leadTo(platform.link(`/admin/social?social_connect=${outcome}`));
  if (form.get('end') === 'refuse') return back('denied');
  if (form.get('end') === 'many') {
    // With page set to null, accountsOf reports PENDING_PAGE, even if another page was connected
    // before.
    connection(venue).change({ pages, page: null, hasInstagram: false });
    return back('pending_page');
  }
  const [page] = pages;
  if (page) choosePage(platform, venue, page);
  return back('ok');
}

export function socialAccountRoutes(server: Server): void {
  const member = staff('DASHBOARD');

  server.get(`${SOCIAL}/status`, member, ({ platform, venue }): SocialStatus => ({
    accounts: accountsOf(platform, venue),
    metaConfigured: true,
    mock: true,
  }));
  server.post(`${SOCIAL}/meta/connect-url`, member, ({ platform, venue }) => {
    const { key } = consents(platform).add({ key: randomUUID(), venueId: venue.id });
    return { url: platform.link(`${CONSENT}/${key}`) };
  });
  server.get(`${SOCIAL}/meta/pending-pages`, member, ({ venue }) => ({
    pages: connection(venue).get().pages,
  }));
  server.post(`${SOCIAL}/meta/select-page`, member, ({ platform, venue, body }) => {
    const { pageId } = readAll(body, { pageId: filledText });
    const page = connection(venue)
      .get()
      .pages.find(({ id }) => id === pageId);
    // The refusal is evaluated before choosePage is called, so an unknown id changes nothing.
    // After a choice the list is empty, and choosing again needs a new consent.
    choosePage(platform, venue, page ?? refuse(404, 'Questa pagina non è fra quelle consentite.'));
  });
  // Removing Instagram leaves the Facebook page connected. Removing Facebook clears everything,
  // because the Instagram account depends on the page.
  server.delete(`${SOCIAL}/accounts/:provider`, member, ({ venue, params }) => {
    connection(venue).change(
      params.provider === 'INSTAGRAM'
        ? { hasInstagram: false }
        : { pages: [], page: null, hasInstagram: false, connectedAt: null },
    );
  });

  server.page(`${CONSENT}/:key`, drawConsent);
  server.page(`${CONSENT}/:key`, endConsent, 'POST');
}
