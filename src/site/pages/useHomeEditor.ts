import { platformUrl } from '../../core/page/platformAddresses';
import { hasRestaurantVertical } from '../../venue/businessVerticals';
import type { Restaurant } from '../../venue/restaurant';
import { freshRestaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { readStoredContent, writeContent } from '../editor/contentModel';
import { SAVING, useContentEditor, type ContentEditor, type EditorOptions } from '../editor/useContentEditor';
import { useSiteRecord } from '../useSiteRecord';
import { fitSampleTexts } from './bookingTexts';
import { withSuggestedHeroTitle } from './heroTitle';
import { HOME_PAGE, type HomeCard, type HomeContent } from './homeContent';

/**
 * The cards are a record, so that they are merged field by field: a title typed here must not undo a photo that was set
 * on another device.
 */
type HomeForm = Omit<HomeContent, 'cards'> & { cards: Record<number, HomeCard> };

const toForm = (content: HomeContent): HomeForm => ({ ...content, cards: { ...content.cards } });
const toContent = (form: HomeForm): HomeContent => ({ ...form, cards: Object.values(form.cards) });

/** The sample title is for restaurants. Other venues get one that contains their name. */
function storedHome(venue: Restaurant | undefined): HomeContent {
  const format = fitSampleTexts(HOME_PAGE, venue?.businessCategories);
  const isRestaurant = !venue || hasRestaurantVertical(venue.businessCategories);
  const defaults = isRestaurant ? format.defaults : withSuggestedHeroTitle(format.defaults, venue);
  return readStoredContent({ ...format, defaults }, venue?.homeContent);
}

/** Loads, edits and saves the home page. It is stored in the venue's record, not with the other pages. */
export function useHomeEditor(options?: EditorOptions): ContentEditor<HomeContent> {
  const record = useSiteRecord({
    ...SAVING,
    ...options,
    failed: 'Non è stato possibile salvare la home.',
    query: freshRestaurantQuery,
    toForm: (venue) => toForm(storedHome(venue)),
    save: (form) => saveVenue({ homeContent: writeContent(HOME_PAGE, toContent(form)) }),
  });
  const { form, read } = record;
  const venue = read.data;
  return useContentEditor(HOME_PAGE, {
    ...record,
    view: { ...record.view, data: form && toContent(form) },
    change: ({ cards, ...fields }) => record.change({ ...fields, ...(cards && { cards: { ...cards } }) }),
    stored: storedHome(venue),
    venue,
    previewUrl: venue?.slug ? platformUrl(`/${venue.slug}`) : undefined,
    canSave: form !== undefined,
  });
}
