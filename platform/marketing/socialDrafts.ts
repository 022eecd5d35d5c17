/*
 * Writes short Italian posts from fixed sentences, filled with the venue's name, a dish or an
 * event, and the user's hint. The route checks the request and hands it to writeDraft, which
 * returns the text together with a picture. The picture is sent only if the user asked for one.
 */
import { capitalised } from '../../src/core/text/capitalised';
import { stemsOf } from '../ai/italian';
import { filledText, flag, oneOf, read, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { scenePicture } from '../media';
import { availableDishes } from '../menu/dishes';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { byStart, events, hasEnded } from './eventRecords';

/** Drafts of posts, written by the assistant. */

const dayOf = new Intl.DateTimeFormat('it-IT', { weekday: 'long', day: 'numeric', month: 'long' });

function writeDraft(
  platform: Platform,
  venue: Venue,
  topic: string,
  hint: string,
): { text: string; picture: string } {
  const { name } = restaurants(platform).get(venue.id);
  const menu = availableDishes(venue);
  // The first word of a dish is enough: "Il frico" means "Frico con patate".
  const hinted = stemsOf(hint);
  // A full dish name in the hint wins over a shared first word, and without either the first dish
  // on the menu is used. An empty menu leaves the dish undefined, and the picture is then the
  // drawing of the dining room.
  const dish =
    menu.find((candidate) => hint.toLowerCase().includes(candidate.name.toLowerCase())) ??
    menu.find((candidate) => hinted.includes(stemsOf(candidate.name)[0] ?? '')) ??
    menu[0];
  // Use the dish's own picture, in the large version if it came with the platform. New dishes don't have one yet.
  const picture = dish?.imageUrl?.replace('/media/dishes/', '/media/covers/') || scenePicture('sala');
  // An empty hint stays an empty string, so the templates get no extra line.
  const more = hint && `\n${capitalised(hint)}.`;
  if (topic === 'EVENT') {
    // Sorting is stable, so events that share equally many stems with the hint stay in order of
    // start. A later event with one shared stem moves ahead of an earlier one with none.
    const hintedWords = ({ title }: { title: string }) =>
      stemsOf(title).filter((stem) => hinted.includes(stem)).length;
    // The next event, unless the hint names a later one.
    const [event] = events(platform)
      .where((row) => row.organiserId === venue.id && !hasEnded(platform, row))
      .toSorted(byStart)
      .toSorted((one, other) => hintedWords(other) - hintedWords(one));
    // A place with another name follows a comma, as in ", Piazzale del Porto". If the event has no
    // place or takes place at the venue itself, the text says "da" and the venue's name.
    const place = event?.venueName && event.venueName !== name ? `, ${event.venueName}` : ` da ${name}`;
    const text = event
      ? `${event.title}: ci vediamo ${dayOf.format(new Date(event.startsAt))}${place}.${more}\nTi teniamo un posto?`
      : `Qualcosa bolle in pentola da ${name}.${more}\nResta da queste parti: te lo raccontiamo presto.`;
    return { text, picture };
  }
  // Without any dish on the menu, this topic falls through to the general text at the end, which
  // also serves FREE.
  if (topic === 'DISH' && dish)
    return {
      text: `${dish.name}. Lo facciamo così, da ${name}.${more}\nStasera ti aspetta in sala.`,
      picture,
    };
  if (topic === 'PROMO')
    return {
      text: `Questa settimana da ${name} c'è un motivo in più per venire.${more}\nPassa a trovarci.`,
      picture,
    };
  return { text: `Da ${name} si sta bene.${more}\nA presto!`, picture };
}

export function socialDraftRoutes(server: Server): void {
  server.post('/api/restaurant/social/ai-draft', staff('DASHBOARD'), ({ platform, venue, body }) => {
    const { topic, includeImage } = readAll(body, {
      topic: oneOf('EVENT', 'DISH', 'PROMO', 'FREE'),
      includeImage: flag,
    });
    // The hint is optional and is therefore read apart from the required fields.
    const { hint = '' } = read(body, { hint: filledText });
    const { text, picture } = writeDraft(platform, venue, topic, hint);
    return { text, imageUrl: includeImage ? picture : null };
  });
}
