import { queryOptions } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { CONTACTS_PAGE } from '../../site/contacts/contactsContent';
import { readStoredContent } from '../../site/editor/contentModel';
import { sitePagesQuery } from '../../venue/sitePagesApi';

/**
 * What the site says beside the opening hours. Where its pages can't be read it is empty, and the first step goes on: the
 * note is saved only if it was typed.
 */
export const hoursNoteQuery = queryOptions({
  queryKey: ['site', 'hours-note'],
  queryFn: async ({ client }) => {
    const pages = await fetchNow(client, sitePagesQuery).catch(() => []);
    const contacts = pages.find(({ pageType }) => pageType === CONTACTS_PAGE.pageType);
    return readStoredContent(CONTACTS_PAGE, contacts?.content).hoursNote;
  },
});
