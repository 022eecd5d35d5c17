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
import type { StepRecord } from '../wizard/useStepRecord';
import type { StepRecords } from '../wizard/useStepRecords';

/** A page of the site as it stands in its step's form. */
export interface EditedPage<Content> {
  /** None until it was read. */
  content: Content | undefined;
  change: (fields: Partial<Content>) => void;
  /** Stores it at once, with all that was typed in it, over what others have changed. */
  save: () => Promise<void>;
}

const RESERVATIONS_PAGE = {
  pageType: 'reservations',
  serialize: serializeReservationsHero,
} as PageKind<ReservationsHero>;

function editedPage<Form extends object, Field extends keyof Form>(
  record: StepRecord<Form>,
  field: Field,
  store: (content: Form[Field]) => Promise<unknown>,
): EditedPage<Form[Field]> {
  const content = record.form?.[field];
  return {
    content,
    change: (fields) => content && record.change({ [field]: { ...content, ...fields } } as Partial<Form>),
    async save() {
      const { body, markSaved } = await record.toSave((form) => ({ content: form[field] }));
      await store((body as { content: Form[Field] }).content);
      // The bookings' settings are typed in the same form as their page, and are not saved with it.
      if (Object.keys(record.form ?? {}).length === 1) markSaved();
    },
  };
}

export type EditedPages = ReturnType<typeof editedPages>;

export function editedPages(records: StepRecords, client: QueryClient) {
  /** A page that the venue's site lacks has nowhere to go: its texts stay in the form. */
  const storeAs =
    <Content>(kind: PageKind<Content>) =>
    async (content: Content) => {
      const pages = await client.fetchQuery({ ...sitePagesQuery, staleTime: 0 });
      const page = pages.find(({ pageType }) => pageType === kind.pageType);
      if (page) await saveSitePage(page.id, { content: writeContent(kind, content) });
    };
  const { rooms, beach } = VERTICAL_PAGE_VARIANTS;
  return {
    HOME_PAGE: editedPage(records.HOME_PAGE, 'onboardingHomeContent', (content) =>
      saveVenue({ homeContent: writeContent(HOME_PAGE, content) }),
    ),
    ABOUT_PAGE: editedPage(records.ABOUT_PAGE, 'onboardingAboutContent', storeAs(ABOUT_PAGE)),
    MENU_PAGE: editedPage(records.MENU_PAGE, 'onboardingMenuContent', storeAs(MENU_PAGE)),
    CONTACTS_PAGE: editedPage(records.CONTACTS_PAGE, 'onboardingContactsContent', storeAs(CONTACTS_PAGE)),
    RESERVATIONS_PAGE: editedPage(
      records.RESERVATIONS_PAGE,
      'onboardingReservationsHero',
      storeAs(RESERVATIONS_PAGE),
    ),
    ROOMS_PAGE: editedPage(records.ROOMS_PAGE, 'onboardingRoomsContent', storeAs(rooms)),
    BEACH_PAGE: editedPage(records.BEACH_PAGE, 'onboardingBeachContent', storeAs(beach)),
  };
}
