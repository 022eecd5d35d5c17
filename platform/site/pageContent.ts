import type { ReservationsHero } from '../../src/reservations/settings/reservationSections';
import type { SiteContentAiAnswer } from '../../src/site/editor/siteAiModel';
import { filledText, json, listOf, oneOf, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { sitePages } from './site';

/** What the site's pages say: saving it, and drafting it from a few words. */

/** Who takes the bookings may edit their page, and no other. */
function checkMayEdit(request: Request, pageType: string | undefined): void {
  const guard = pageType === 'reservations' ? staff('SITE_BUILDER', 'RESERVATIONS') : staff('SITE_BUILDER');
  guard(request);
}

const TONES = [
  {
    words: /elegan|raffinat|romantic/i,
    title: 'Un tavolo riservato a te',
    mood: 'Una serata da ricordare',
    color: '#231a2e',
  },
  {
    words: /famigli|informal|amici|allegr/i,
    title: 'Ti teniamo un posto',
    mood: 'Si sta bene come a casa',
    color: '#6b3418',
  },
  {
    words: /mare|pesce|estat|spiaggia/i,
    title: 'Il tuo tavolo sul mare',
    mood: 'Il mare nel piatto',
    color: '#123a55',
  },
];
const PLAIN_TONE = { title: 'Prenota il tuo tavolo', mood: 'Ti aspettiamo', color: '#1a1a1a' };
const COLORS = { blu: '#123a55', verde: '#1e5035', rosso: '#6e1b1b', nero: '#1a1a1a', marrone: '#4a2c17' };

/** A first message is answered with a whole hero. A later one changes what it names, or the tone. */
function draftHero(venueName: string, instructions: string, isFirst: boolean): Partial<ReservationsHero> {
  const tone = TONES.find(({ words }) => words.test(instructions)) ?? (isFirst ? PLAIN_TONE : undefined);
  const color = Object.entries(COLORS).find(([name]) => instructions.toLowerCase().includes(name))?.[1];
  const quoted = /[«"“]([^»"”]+)/.exec(instructions)?.[1];
  return {
    ...(tone && {
      heroTitle: tone.title,
      heroSubtitle: `${tone.mood}: prenota online da ${venueName}`,
      heroBgColor: tone.color,
    }),
    ...(color && { heroBgColor: color }),
    ...(quoted && { [/sottotitolo/i.test(instructions) ? 'heroSubtitle' : 'heroTitle']: quoted }),
  };
}

const OTHER_DIRECTIONS = ` Questa è la A; altre direzioni: B, più elegante; C, più informale.`;

export function pageContentRoutes(server: Server): void {
  server.put('/api/site/pages/:id', staff(), (request) => {
    const { venue, id, body } = request;
    checkMayEdit(request, sitePages(venue).get(id).pageType);
    return sitePages(venue).change(id, read(body, { title: text, content: text, ogImageUrl: text }));
  });

  server.post('/api/restaurant/me/site-page-content-ai', staff(), (request): SiteContentAiAnswer => {
    const { platform, venue, body } = request;
    const { pageType, instructions, aiMode, conversation } = readAll(body, {
      pageType: text,
      instructions: filledText,
      aiMode: oneOf('auto', 'guided'),
      conversation: listOf(json),
      currentContentJson: text,
    });
    checkMayEdit(request, pageType);
    if (pageType !== 'reservations') refuse(400, 'Per questa pagina non so preparare una bozza.');
    const hero = draftHero(restaurants(platform).get(venue.id).name, instructions, conversation.length === 0);
    const assistantMessage =
      Object.keys(hero).length > 0
        ? `Ho aggiornato la bozza.${aiMode === 'guided' ? OTHER_DIRECTIONS : ''}`
        : 'Non ho cambiato nulla: indicami un tono, un colore, o un titolo tra virgolette.';
    return { homeContentJson: JSON.stringify(hero), assistantMessage };
  });
}
