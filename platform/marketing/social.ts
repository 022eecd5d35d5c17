import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { capitalised } from '../../src/core/text/capitalised';
import type {
  SocialAccount,
  SocialPost,
  SocialPostTarget,
  SocialProvider,
  SocialStatus,
} from '../../src/marketing/social/socialModel';
import { draw, leadTo } from '../cassa/testPayments';
import { DAY, MINUTE } from '../kit/clock';
import { filledText, flag, listOf, oneOf, orNull, read, readAll, textUpTo } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, file, type Request, type Server } from '../kit/server';
import { platformTable, venueRecord, venueTable, type Stored, type Venue } from '../kit/store';
import { coverPicture } from '../media';
import { dishes } from '../menu/catalogue';
import { staff, venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { byStart, events, hasEnded } from './eventRecords';

/** The venue's posts, and two networks that exist only here. */

const SOCIAL = '/api/restaurant/social';
const CONSENT = '/prova/facebook';

interface FacebookPage {
  id: string;
  name: string;
  hasInstagram: boolean;
}

const connection = venueRecord('socialConnection', {
  /** Allowed by the person, of which one is used. */
  pages: [] as FacebookPage[],
  page: null as FacebookPage | null,
  hasInstagram: false,
  connectedAt: null as string | null,
});
const consents = platformTable<{ id: number; key: string; venueId: number }>('socialConsents');
export const posts = venueTable<SocialPost>('socialPosts');
const films = platformTable<{ id: number; filename: string }>('socialFilms');

/** A permission lasts two months, and is renewed by connecting again. */
const PERMISSION_LASTS = 60 * DAY;

function accountsOf(platform: Platform, venue: Venue): SocialAccount[] {
  const { pages, page, hasInstagram, connectedAt } = connection(venue).get();
  if (!page)
    return pages.length > 0 ? [{ provider: 'FACEBOOK', status: 'PENDING_PAGE', displayName: '' }] : [];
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

export const choosePage = (platform: Platform, venue: Venue, page: FacebookPage) =>
  connection(venue).change({
    pages: [],
    page,
    hasInstagram: page.hasInstagram,
    connectedAt: platform.clock.now().toISOString(),
  });

// ── Publishing ──────────────────────────────────────────────────────────────────────────────────────

const MOST_HASHTAGS = 30;
const REEL_TAKES = MINUTE;

/** What a network answers to a post. */
function offer(
  platform: Platform,
  venue: Venue,
  post: Stored<SocialPost>,
  provider: SocialProvider,
): SocialPostTarget {
  const account = accountsOf(platform, venue).find((candidate) => candidate.provider === provider);
  if (account?.status !== 'CONNECTED')
    return { provider, status: 'FAILED', error: 'L’account non è collegato.' };
  if (provider === 'FACEBOOK') return { provider, status: 'PUBLISHED' };
  if ((post.text.match(/#/g) ?? []).length > MOST_HASHTAGS)
    return { provider, status: 'FAILED', error: `Instagram accetta al massimo ${MOST_HASHTAGS} hashtag.` };
  return { provider, status: post.media.some(({ type }) => type === 'VIDEO') ? 'PROCESSING' : 'PUBLISHED' };
}

function statusOf(targets: readonly SocialPostTarget[]): SocialPost['status'] {
  if (targets.some(({ status }) => status === 'PROCESSING')) return 'PUBLISHING';
  if (targets.every(({ status }) => status === 'PUBLISHED')) return 'PUBLISHED';
  return targets.some(({ status }) => status === 'PUBLISHED') ? 'PARTIAL' : 'FAILED';
}

/** Where a post is out already it isn't offered again. */
function publish(platform: Platform, venue: Venue, post: Stored<SocialPost>, at: Date): Stored<SocialPost> {
  const wanted: SocialProvider[] = [
    ...(post.fbEnabled ? (['FACEBOOK'] as const) : []),
    ...(post.igEnabled ? (['INSTAGRAM'] as const) : []),
  ];
  const targets = wanted.map(
    (provider) =>
      post.targets.find((target) => target.provider === provider && target.status === 'PUBLISHED') ??
      offer(platform, venue, post, provider),
  );
  const status = statusOf(targets);
  return posts(venue).change(post.id, {
    targets,
    status,
    scheduledAt: null,
    publishedAt: status === 'FAILED' ? null : (post.publishedAt ?? at.toISOString()),
  });
}

/** Planned posts go out at their minute, and films are ready after a while. */
function currentPosts(platform: Platform, venue: Venue): Stored<SocialPost>[] {
  const now = platform.clock.now().getTime();
  return posts(venue)
    .all()
    .map((post) => {
      const due = Date.parse(post.scheduledAt ?? '');
      if (post.status === 'SCHEDULED' && due <= now) return publish(platform, venue, post, new Date(due));
      if (post.status !== 'PUBLISHING' || Date.parse(post.publishedAt ?? '') + REEL_TAKES > now) return post;
      const targets = post.targets.map((target) =>
        target.status === 'PROCESSING' ? { ...target, status: 'PUBLISHED' } : target,
      );
      return posts(venue).change(post.id, { targets, status: statusOf(targets) });
    });
}

const postById = (platform: Platform, venue: Venue, id: number) =>
  currentPosts(platform, venue).find((post) => post.id === id) ?? refuse(404, 'Questo post non esiste più.');

const EDITABLE = ['DRAFT', 'SCHEDULED'];

function readPost(platform: Platform, body: unknown) {
  const media = listOf((value, name) => ({ value, name }));
  const sent = readAll(body, { text: textUpTo(5000), media, fbEnabled: flag, igEnabled: flag });
  const { scheduledAt = null, aiGenerated = false } = read(body, {
    scheduledAt: orNull(filledText),
    aiGenerated: flag,
  });
  const later = scheduledAt && Date.parse(scheduledAt) > platform.clock.now().getTime();
  if (scheduledAt && !later) refuse(400, 'La data di pubblicazione deve essere nel futuro.');
  return {
    ...sent,
    media: sent.media.map(({ value }, position) => ({
      ...readAll(value, { type: oneOf('IMAGE', 'VIDEO'), url: filledText }),
      position,
    })),
    scheduledAt,
    aiGenerated,
    status: scheduledAt ? ('SCHEDULED' as const) : ('DRAFT' as const),
  };
}

// ── The drafts of the assistant ─────────────────────────────────────────────────────────────────────

const dayOf = new Intl.DateTimeFormat('it-IT', { weekday: 'long', day: 'numeric', month: 'long' });

function writeDraft(
  platform: Platform,
  venue: Venue,
  topic: string,
  hint: string,
): { text: string; about: string } {
  const { name } = restaurants(platform).get(venue.id);
  const menu = dishes(venue).where(({ available }) => available !== false);
  const dish = menu.find((candidate) => hint.toLowerCase().includes(candidate.name.toLowerCase())) ?? menu[0];
  const about = dish?.name ?? name;
  const more = hint && `\n${capitalised(hint)}.`;
  if (topic === 'EVENT') {
    const [event] = events(platform)
      .where((row) => row.organiserId === venue.id && !hasEnded(platform, row))
      .toSorted(byStart);
    const text = event
      ? `${event.title}: ci vediamo ${dayOf.format(new Date(event.startsAt))} da ${name}.${more}\nTi teniamo un posto?`
      : `Qualcosa bolle in pentola da ${name}.${more}\nResta da queste parti: te lo raccontiamo presto.`;
    return { text, about };
  }
  if (topic === 'DISH' && dish)
    return { text: `${dish.name}. Lo facciamo così, da ${name}.${more}\nStasera ti aspetta in sala.`, about };
  if (topic === 'PROMO')
    return {
      text: `Questa settimana da ${name} c’è un motivo in più per venire.${more}\nPassa a trovarci.`,
      about,
    };
  return { text: `Da ${name} si sta bene.${more}\nA presto!`, about };
}

// ── The networks' consent page ──────────────────────────────────────────────────────────────────────

const findConsent = ({ platform, params }: Request) =>
  consents(platform).find(({ key }) => key === params.key);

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
    connection(venue).change({ pages, page: null, hasInstagram: false });
    return back('pending_page');
  }
  const [page] = pages;
  if (page) choosePage(platform, venue, page);
  return back('ok');
}

const LARGEST_FILM = 100 * 1024 * 1024;
const FILM_TYPES = { mp4: 'video/mp4', mov: 'video/quicktime' };

async function keepFilm(platform: Platform, form: FormData): Promise<string> {
  const sent = form.get('file');
  if (!sent || typeof sent === 'string') return refuse(400, 'Manca il video da caricare.');
  if (sent.size > LARGEST_FILM) return refuse(413, 'Il massimo è 100 MB per video.');
  const bytes = new Uint8Array(await sent.arrayBuffer());
  const mark = Buffer.from(bytes.subarray(4, 12)).toString('latin1');
  if (!mark.startsWith('ftyp')) return refuse(415, 'Questo file non è un video: usa MP4 o MOV.');
  const filename = `${randomUUID()}.${mark.endsWith('qt  ') ? 'mov' : 'mp4'}`;
  platform.files.write(filename, bytes);
  films(platform).add({ filename });
  return `/media/films/${filename}`;
}

export function socialRoutes(server: Server): void {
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
    choosePage(platform, venue, page ?? refuse(404, 'Questa pagina non è fra quelle consentite.'));
  });
  server.delete(`${SOCIAL}/accounts/:provider`, member, ({ venue, params }) => {
    connection(venue).change(
      params.provider === 'INSTAGRAM'
        ? { hasInstagram: false }
        : { pages: [], page: null, hasInstagram: false, connectedAt: null },
    );
  });

  server.get(`${SOCIAL}/posts`, member, ({ platform, venue, query }) => {
    const size = Number(query.size) || 20;
    const page = Number(query.page) || 0;
    const all = currentPosts(platform, venue).toReversed();
    return { content: all.slice(page * size, (page + 1) * size), totalPages: Math.ceil(all.length / size) };
  });
  server.post(`${SOCIAL}/posts`, member, ({ platform, venue, body }) =>
    posts(venue).add({
      ...readPost(platform, body),
      publishedAt: null,
      createdAt: platform.clock.now().toISOString(),
      targets: [],
    }),
  );

  const POST = `${SOCIAL}/posts/:id`;
  const TOO_LATE = 'Questo post è già uscito.';
  server.put(POST, member, ({ platform, venue, id, body }) =>
    EDITABLE.includes(postById(platform, venue, id).status)
      ? posts(venue).change(id, readPost(platform, body))
      : refuse(409, TOO_LATE),
  );
  server.delete(POST, member, ({ platform, venue, id }) => {
    if (['PUBLISHING', 'PUBLISHED'].includes(postById(platform, venue, id).status)) refuse(409, TOO_LATE);
    posts(venue).remove(id);
  });
  server.post(`${POST}/publish-now`, member, ({ platform, venue, id }) => {
    const post = postById(platform, venue, id);
    if (['PUBLISHING', 'PUBLISHED', 'SCHEDULED'].includes(post.status)) refuse(409, TOO_LATE);
    return publish(platform, venue, post, platform.clock.now());
  });
  server.post(`${POST}/schedule`, member, ({ platform, venue, id, body }) => {
    const { scheduledAt } = readAll(body, { scheduledAt: filledText });
    if (!EDITABLE.includes(postById(platform, venue, id).status)) refuse(409, TOO_LATE);
    if (!(Date.parse(scheduledAt) > platform.clock.now().getTime()))
      refuse(400, 'La data di pubblicazione deve essere nel futuro.');
    return posts(venue).change(id, { scheduledAt, status: 'SCHEDULED' });
  });
  server.post(`${POST}/unschedule`, member, ({ platform, venue, id }) =>
    postById(platform, venue, id).status === 'SCHEDULED'
      ? posts(venue).change(id, { scheduledAt: null, status: 'DRAFT' })
      : refuse(409, TOO_LATE),
  );

  server.post(`${SOCIAL}/ai-draft`, member, ({ platform, venue, body }) => {
    const { topic, includeImage } = readAll(body, {
      topic: oneOf('EVENT', 'DISH', 'PROMO', 'FREE'),
      includeImage: flag,
    });
    const { hint = '' } = read(body, { hint: filledText });
    const { text, about } = writeDraft(platform, venue, topic, hint);
    return { text, imageUrl: includeImage ? coverPicture(about) : null };
  });

  server.post('/api/upload/video', member, async ({ platform, form }) => ({
    url: await keepFilm(platform, form),
  }));
  server.get('/media/films/:filename', anyone, ({ platform, params }) => {
    const film = films(platform).find(({ filename }) => filename === params.filename);
    const bytes = film && platform.files.read(film.filename);
    if (!bytes) return refuse(404, 'Questo video non esiste più.');
    return file(bytes, FILM_TYPES[film.filename.endsWith('mov') ? 'mov' : 'mp4'], {
      'X-Content-Type-Options': 'nosniff',
    });
  });

  server.page(`${CONSENT}/:key`, drawConsent);
  server.page(`${CONSENT}/:key`, endConsent, 'POST');
}
