import type { QueryClient } from '@tanstack/react-query';
import {
  serializeReservationsHero,
  type ReservationsHero,
} from '../../reservations/settings/reservationSections';
import { CONTACTS_PAGE } from '../../site/contacts/contactsContent';
import { writeContent, type PageKind } from '../../site/editor/contentModel';
import { saveSitePage } from '../../site/editor/siteEditorApi';
import { MENU_PAGE } from '../../site/menu-page/menuPageContent';
import { ABOUT_PAGE } from '../../site/pages/aboutContent';
import { HOME_PAGE } from '../../site/pages/homeContent';
import { VERTICAL_PAGE_VARIANTS } from '../../site/pages/verticalContent';
import { saveVenue } from '../../venue/restaurantApi';
import { sitePagesQuery } from '../../venue/sitePagesApi';
import type { StepRecord } from '../steps/useStepRecord';
import type { StepRecords } from '../steps/useStepRecords';

/** A page of the site, as it is in its step's form. */
export interface EditedPage<Content> {
  /** Undefined until it is loaded. */
  content: Content | undefined;
  change: (fields: Partial<Content>) => void;
  /** Saves the page immediately, with all unsaved changes, and keeps what others have changed. */
  save: () => Promise<void>;
}

const RESERVATIONS_PAGE = {
  pageType: 'reservations',
  serialize: serializeReservationsHero,
} as PageKind<ReservationsHero>;

function editedPage<Content extends object>(
  record: StepRecord<{ content: Content }>,
  store: (content: Content) => Promise<unknown>,
): EditedPage<Content> {
  const content = record.form?.content;
  return {
    content,
    change: (fields) => content && record.change({ content: { ...content, ...fields } }),
    async save() {
      const { body, end } = await record.toSave((form) => ({ content: form.content }));
      await store((body as { content: Content }).content);
      // The form of the reservations page also contains the reservation settings, which aren't saved here.
      if (Object.keys(record.form ?? {}).length === 1) end('saved');
    },
  };
}

export type EditedPages = ReturnType<typeof editedPages>;

export function editedPages(records: StepRecords, client: QueryClient) {
  /** If the venue's site doesn't have the page, the texts stay in the form. */
  const storeAs =
    <Content>(kind: PageKind<Content>) =>
    async (content: Content) => {
      const pages = await client.fetchQuery({ ...sitePagesQuery, staleTime: 0 });
      const page = pages.find(({ pageType }) => pageType === kind.pageType);
      if (page) await saveSitePage(page.id, { content: writeContent(kind, content) });
    };
  const { rooms, beach } = VERTICAL_PAGE_VARIANTS;
  return {
    HOME_PAGE: editedPage(records.HOME_PAGE, (content) =>
      saveVenue({ homeContent: writeContent(HOME_PAGE, content) }),
    ),
    ABOUT_PAGE: editedPage(records.ABOUT_PAGE, storeAs(ABOUT_PAGE)),
    MENU_PAGE: editedPage(records.MENU_PAGE, storeAs(MENU_PAGE)),
    CONTACTS_PAGE: editedPage(records.CONTACTS_PAGE, storeAs(CONTACTS_PAGE)),
    RESERVATIONS_PAGE: editedPage(records.RESERVATIONS_PAGE, storeAs(RESERVATIONS_PAGE)),
    ROOMS_PAGE: editedPage(records.ROOMS_PAGE, storeAs(rooms)),
    BEACH_PAGE: editedPage(records.BEACH_PAGE, storeAs(beach)),
  };
}
