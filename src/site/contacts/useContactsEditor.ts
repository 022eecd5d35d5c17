import { toast } from 'sonner';
import type { EditorOptions } from '../editor/useContentEditor';
import { usePageEditor } from '../editor/usePageEditor';
import { isUncheckedMapLink, lacksMapAddress } from '../maps/mapEmbed';
import { findMapAddress } from '../maps/mapsApi';
import { MAP_UNREADABLE } from '../maps/useMapEmbedField';
import { CONTACTS_PAGE, type ContactsPageContent } from './contactsContent';

export const useContactsEditor = (options?: EditorOptions & { textsOnly?: boolean }) =>
  usePageEditor(CONTACTS_PAGE, { ...options, complete: findMissingMapAddress });

/** A save can come before the field has looked at a pasted link, and the phone's sheet may have closed over it. */
async function findMissingMapAddress(content: ContactsPageContent): Promise<ContactsPageContent> {
  if (!content.mapEnabled || !lacksMapAddress(content)) return content;
  const { address, error } = isUncheckedMapLink(content)
    ? await findMapAddress(content.mapEmbedUrl.trim(), MAP_UNREADABLE)
    : { address: '', error: 'Quello che hai incollato non è una mappa.' };
  if (error) toast.error(`La mappa di Google non compare sul sito. ${error}`);
  return { ...content, mapResolvedUrl: address };
}
