/*
 * Builds a venue description from fixed rules, without calling any outside service. The draft is
 * split into sentences that get a capital letter and a full stop, and profile facts that it
 * doesn't mention are put around them. For example, "siamo sul mare .  pesce fresco" becomes
 * "Siamo sul mare. Pesce fresco." The result is only returned, not saved.
 */
import { parseBusinessTypeList } from '../../src/venue/businessTypes';
import { hasRestaurantVertical, joinItalianList } from '../../src/venue/businessVerticals';
import type { Restaurant } from '../../src/venue/restaurant';
import { read, text } from '../kit/fields';
import type { Server } from '../kit/server';
import type { Stored } from '../kit/store';
import { CUISINE_TYPES } from './cuisineTypes';
import { staff } from './staff';
import { restaurants } from './venues';

/** The AI that writes a venue's description. It tidies up the owner's draft, and adds facts from the profile. */

const sentencesOf = (draft: string) =>
  draft
    .replace(/[ \t]+/g, ' ')
    .replace(/ ([,.;:!?])/g, '$1')
    .split(/(?<=[.!?]) |\n+/)
    .map((sentence) => sentence.trim())
    .filter(Boolean)
    .map((sentence) => sentence.charAt(0).toUpperCase() + sentence.slice(1).replace(/(?<![.!?…])$/, '.'));

function wordDescription(restaurant: Stored<Restaurant>, draft: string): string {
  const { name, address, businessType, businessCategories, cuisineTypes } = restaurant;
  // Ignores case, so a draft with "pesce" keeps the label "Pesce" out of the cuisine sentence. An
  // empty profile field is never new.
  const isNew = (words: string) => words !== '' && !draft.toLowerCase().includes(words.toLowerCase());
  const kinds = joinItalianList(parseBusinessTypeList(businessType)).toLowerCase();
  const cuisines = CUISINE_TYPES.filter(({ code, label }) => cuisineTypes.includes(code) && isNew(label));
  const cooks = joinItalianList(cuisines.map(({ label }) => label.toLowerCase()));

  // Parts that don't apply are false or empty, and the filter drops them before joining. The
  // business types appear only along with the name, so a draft that already names the venue leaves
  // them out.
  return [
    isNew(name) && (kinds ? `${name}: ${kinds}.` : `Benvenuti da ${name}.`),
    ...sentencesOf(draft),
    cooks && hasRestaurantVertical(businessCategories) && `La nostra cucina: ${cooks}.`,
    isNew(address) && `Ti aspettiamo in ${address}.`,
  ]
    .filter(Boolean)
    .join(' ');
}

export function descriptionRoutes(server: Server): void {
  const mayEdit = staff('RESTAURANT_SETTINGS');
  server.post('/api/restaurant/me/description-ai', mayEdit, ({ platform, venue, body }) => {
    // Without a draft, the description consists of profile facts alone.
    const { draftDescription = '' } = read(body, { draftDescription: text });
    return { description: wordDescription(restaurants(platform).get(venue.id), draftDescription) };
  });
}
