/*
 * Saves the venue's texts for search engines and shared links, and drafts new ones on request.
 * Drafts follow fixed rules: they combine the venue's profile, the topics found in the owner's
 * messages and whether guests can book. Drafting stores nothing; the texts go back to the editor
 * and are kept only when they are sent to the saving route.
 */
import { filledText, flag, json, listOf, read, readAll, text, textUpTo } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored } from '../kit/store';
import type { VenueFields } from '../kit/venueFields';
import type { Restaurant } from '../../src/venue/restaurant';
import type { SiteContentAiAnswer } from '../../src/site/editor/siteAiModel';
import {
  OG_DESCRIPTION_MAX,
  OG_TITLE_MAX,
  SEO_DESCRIPTION_MAX,
  SEO_TITLE_MAX,
  type SearchTexts,
} from '../../src/site/seo/searchTexts';
import { capitalised } from '../../src/core/text/capitalised';
import { parseBusinessTypeList } from '../../src/venue/businessTypes';
import { businessVerticalFlags } from '../../src/venue/businessVerticals';
import { findTown } from '../venue/italy';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { siteAddresses } from './siteAddresses';
import { sentenceOf, topicsIn } from './topics';

/** The website's texts for search engines and shared links: saves them, and drafts them. */

export const searchFields: VenueFields = {
  defaults: {
    seoTitle: '',
    seoDescription: '',
    seoKeywords: '',
    searchEngineNoindex: false,
    ogImageUrl: '',
    ogTitle: '',
    ogDescription: '',
  },
};

/** Shortens a text to the maximum length, without cutting a word. */
function fitting(words: string, longest: number): string {
  if (words.length <= longest) return words;
  // One extra character shows whether a word ends exactly at the limit. With a limit of 8, "Bar
  // Sole Lecce" is cut to "Bar Sole " and only the space goes. With 10, the piece "Bar Sole Le"
  // loses its broken word and also becomes "Bar Sole".
  return words.slice(0, longest + 1).replace(/[\s,;:—-]+\S*$/, '');
}

/**
 * Matches "ordina dal tavolo" as well as "ordini al tavolo". Don't add the g flag: test() would
 * then remember its position between calls.
 */
const TABLE_ORDERS = /ordin\w* (?:al|dal) tavolo/i;

/** Drafts the texts from the profile and the owner's words. */
function draftTexts(venue: Stored<Restaurant>, instructions: string, takesBookings: boolean): SearchTexts {
  const town = findTown(venue.geoMunicipalityId)?.denominazione;
  const kind = parseBusinessTypeList(venue.businessType)[0] ?? 'Locale';
  // Ordering at the table has its own place in the closing sentence, so it is left out of the
  // topics to avoid saying it twice.
  const topics = topicsIn(instructions).filter((topic) => !TABLE_ORDERS.test(topic));
  const { hotel, ristorazione, balneazione } = businessVerticalFlags(venue.businessCategories);
  // A hotel without a restaurant or beach gets no menu keyword. The value is then false and is
  // filtered out below.
  const menu = (!hotel || ristorazione || balneazione) && 'menu digitale';
  const place = town ? ` a ${town}` : '';
  const title = `${venue.name} — ${kind}${place}`;
  // With both offers the sentence starts from "ordina dal tavolo e prenota". With neither, the
  // text is empty and the sentence is left out.
  const offers = [TABLE_ORDERS.test(instructions) && 'ordina dal tavolo', takesBookings && 'prenota'];
  const online = capitalised(offers.filter(Boolean).join(' e '));
  // The set removes repeated keywords, such as a topic that is also the kind of venue, and the
  // filter drops an unknown town.
  return {
    // The town matters more in a search than the kind of venue.
    seoTitle: fitting(title.length > SEO_TITLE_MAX ? `${venue.name}${place}` : title, SEO_TITLE_MAX),
    seoDescription: fitting(
      [`${venue.name}, ${kind.toLowerCase()}${place}.`, sentenceOf(topics), online && `${online} online.`]
        .filter(Boolean)
        .join(' '),
      SEO_DESCRIPTION_MAX,
    ),
    seoKeywords: [...new Set([kind.toLowerCase(), ...topics, town, menu].filter(Boolean))].join(', '),
  };
}

export function searchTextRoutes(server: Server): void {
  const mayEdit = staff('SITE_BUILDER');

  server.put('/api/restaurant/seo', mayEdit, ({ platform, venue, body }) => {
    const texts = readAll(body, {
      seoTitle: textUpTo(SEO_TITLE_MAX),
      seoDescription: textUpTo(SEO_DESCRIPTION_MAX),
      seoKeywords: text,
      ogImageUrl: text,
      ogTitle: textUpTo(OG_TITLE_MAX),
      ogDescription: textUpTo(OG_DESCRIPTION_MAX),
    });
    // This switch is stored under another name, "searchable", so it is taken out before the rest
    // is spread into the change.
    const { isSearchable, ...switches } = read(body, { isSearchable: flag, searchEngineNoindex: flag });
    restaurants(platform).change(venue.id, { ...texts, ...switches, searchable: isSearchable });
  });

  server.post(
    '/api/restaurant/me/seo-content-ai',
    mayEdit,
    ({ platform, venue, body }): SiteContentAiAnswer => {
      const { instructions, conversation, sectionTitle, sectionDescription, sectionKeywords } = readAll(
        body,
        {
          sectionTitle: flag,
          sectionDescription: flag,
          sectionKeywords: flag,
          instructions: filledText,
          conversation: listOf(json),
          currentSeoJson: text,
        },
      );
      if (!sectionTitle && !sectionDescription && !sectionKeywords)
        refuse(400, 'Indica almeno un testo da scrivere.');
      const restaurant = restaurants(platform).get(venue.id);
      // Only the owner's messages count. Replies become empty lines, so that words from earlier
      // drafts don't come back as topics. Booking is mentioned only if the booking page has an
      // address.
      const { seoTitle, seoDescription, seoKeywords } = draftTexts(
        restaurant,
        // Earlier requests still count.
        [...conversation.map(({ role, content }) => (role === 'user' ? content : '')), instructions].join(
          '\n',
        ),
        siteAddresses(platform, restaurant, venue)('prenotazioni') !== undefined,
      );
      // Spreading false adds nothing, so the answer contains only the texts that were asked for
      // and the editor can leave the others alone.
      return {
        homeContentJson: JSON.stringify({
          ...(sectionTitle && { seoTitle }),
          ...(sectionDescription && { seoDescription }),
          ...(sectionKeywords && { seoKeywords }),
        }),
        assistantMessage: "Ho scritto una bozza: controllala nell'anteprima e salvala quando ti convince.",
      };
    },
  );
}
