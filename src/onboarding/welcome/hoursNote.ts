import { queryOptions } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { CONTACTS_PAGE } from '../../site/contacts/contactsContent';
import { readStoredContent } from '../../site/editor/contentModel';
import { sitePagesQuery } from '../../venue/sitePagesApi';

/** The site's note about the opening hours. Empty if the pages can't be read, which is safe: only changes are saved. */
export const hoursNoteQuery = queryOptions({
  queryKey: ['site', 'hours-note'],
  queryFn: async ({ client }) => {
    const pages = await fetchNow(client, sitePagesQuery).catch(() => []);
    const contacts = pages.find(({ pageType }) => pageType === CONTACTS_PAGE.pageType);
    return readStoredContent(CONTACTS_PAGE, contacts?.content).hoursNote;
  },
});
