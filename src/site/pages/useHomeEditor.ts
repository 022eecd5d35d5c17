import { platformUrl } from '../../core/page/platformAddresses';
import { withoutUnchanged } from '../../ui/useRecordForm';
import { freshRestaurantQuery, saveVenue } from '../../venue/restaurantApi';
import { readStoredContent, writeContent } from '../editor/contentModel';
import { SAVING, useContentEditor, type ContentEditor, type EditorOptions } from '../editor/useContentEditor';
import { useSiteRecord } from '../useSiteRecord';
import { HOME_PAGE, type HomeCard, type HomeContent } from './homeContent';

type CardFields = Record<`cards.${number}.${keyof HomeCard}`, string>;
type HomeForm = Omit<HomeContent, 'cards'> & CardFields;

/** Each card's fields count by themselves: a title typed here must not take back a photo set on another device. */
const cardFields = (cards: HomeCard[] = []): CardFields =>
  Object.fromEntries(
    cards.flatMap((card, at) => Object.entries(card).map(([name, value]) => [`cards.${at}.${name}`, value])),
  );

const toForm = ({ cards, ...fields }: HomeContent): HomeForm => ({ ...fields, ...cardFields(cards) });

function toContent(form: HomeForm): HomeContent {
  const fields = Object.entries(form).filter(([name]) => !name.startsWith('cards.'));
  const cards = HOME_PAGE.defaults.cards.map((_, at) => ({
    icon: form[`cards.${at}.icon`],
    title: form[`cards.${at}.title`],
    text: form[`cards.${at}.text`],
    imageUrl: form[`cards.${at}.imageUrl`],
  }));
  return { ...Object.fromEntries(fields), cards } as HomeContent;
}

/** The home is kept on the venue's record, and not with the other pages. */
export function useHomeEditor(options?: EditorOptions): ContentEditor<HomeContent> {
  const record = useSiteRecord({
    ...SAVING,
    ...options,
    failed: 'Non è stato possibile salvare la home.',
    query: freshRestaurantQuery,
    toForm: ({ homeContent }) => toForm(readStoredContent(HOME_PAGE, homeContent)),
    save: (form) => saveVenue({ homeContent: writeContent(HOME_PAGE, toContent(form)) }),
  });
  const { form, read } = record;
  const data = form && toContent(form);
  const venue = read.data;
  return useContentEditor(HOME_PAGE, {
    ...record,
    view: { ...record.view, data },
    change: ({ cards, ...fields }) =>
      record.change({ ...fields, ...withoutUnchanged(cardFields(cards), cardFields(data?.cards)) }),
    stored: readStoredContent(HOME_PAGE, venue?.homeContent),
    venue,
    previewUrl: venue?.slug ? platformUrl(`/${venue.slug}`) : undefined,
    canSave: form !== undefined,
  });
}
