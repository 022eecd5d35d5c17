/*
 * Gives the demo something to show in the marketing pages: a campaign already sent by the
 * Belvedere, and social posts of the Osteria in three states. It writes straight to the tables of
 * the CRM and of the posts, so no email goes out. Dates are counted from the platform's clock.
 */
import type { SocialPost } from '../../../src/marketing/social/socialModel';
import type { Demo } from '../../kit/area';
import { DAY } from '../../kit/clock';
import { coverPicture, scenePicture } from '../../media';
import { campaigns, preparePresets, templates } from '../crm';
import { posts } from '../social';
import { choosePage } from '../socialAccounts';

/** Text, picture, status, and days until it is published. Negative numbers are in the past. */
const POSTS: [string, string, SocialPost['status'], number][] = [
  [
    "Il fritto di paranza è quello di stamattina. Finché ce n'è.",
    coverPicture('Fritto di paranza'),
    'PUBLISHED',
    -6,
  ],
  ['Il tiramisù lo facciamo ancora noi, ogni mattina.', coverPicture('Tiramisù'), 'DRAFT', -1],
  [
    'Torna il jazz in sala: il trio comincia alle 21. Ti teniamo un tavolo?',
    scenePicture('sala'),
    'SCHEDULED',
    3,
  ],
];

/** Adds an email campaign to the Belvedere's regulars. The Osteria has no loyalty cards, so it gets posts. */
export function createMessages({ platform, osteria, belvedere }: Demo): void {
  // Keeps only the UTC date and sets a fixed time, so the hour at which the demo is created
  // doesn't show.
  const inDays = (days: number) =>
    `${new Date(platform.clock.now().getTime() + days * DAY).toISOString().slice(0, 10)}T16:30:00.000Z`;

  // Must come before the search, which would otherwise find no template in a new venue and skip
  // the campaign.
  preparePresets(belvedere);
  const weekend = templates(belvedere).find(({ type }) => type === 'WEEKEND_PROMO');
  if (weekend)
    campaigns(belvedere).add({
      name: "Un fine settimana d'autunno",
      templateId: weekend.id,
      templateName: weekend.name,
      subjectB: null,
      status: 'SENT',
      sentAt: inDays(-40),
    });

  // The posts below are enabled for both networks, so the page has Instagram too.
  choosePage(platform, osteria, { id: 'locale', name: 'Osteria del Porto', hasInstagram: true });
  // `Math.min` keeps creation in the past: the post planned for day 3 was created on day -1, and
  // the one published on day -6 on day -7. For the draft, the day affects only this date.
  for (const [text, url, status, day] of POSTS)
    posts(osteria).add({
      text,
      media: [{ type: 'IMAGE', url, position: 0 }],
      fbEnabled: true,
      igEnabled: true,
      status,
      scheduledAt: status === 'SCHEDULED' ? inDays(day) : null,
      publishedAt: status === 'PUBLISHED' ? inDays(day) : null,
      createdAt: inDays(Math.min(day, 0) - 1),
      aiGenerated: false,
      targets:
        status === 'PUBLISHED'
          ? [
              { provider: 'FACEBOOK', status },
              { provider: 'INSTAGRAM', status },
            ]
          : [],
    });
}
