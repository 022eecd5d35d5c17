import { toast } from '../../ui/notices';
import { isUncheckedMapLink, lacksMapAddress } from '../maps/mapEmbed';
import { findMapAddress } from '../maps/mapsApi';
import { MAP_UNREADABLE } from '../maps/useMapEmbedField';
import type { ContactsPageContent } from './contactsContent';

/** Resolves a pasted map link before a save. The field may not have done so yet, and on the phone it may be closed. */
export async function findMissingMapAddress(content: ContactsPageContent): Promise<ContactsPageContent> {
  if (!content.mapEnabled || !lacksMapAddress(content)) return content;
  const { address, error } = isUncheckedMapLink(content)
    ? await findMapAddress(content.mapEmbedUrl.trim(), MAP_UNREADABLE)
    : { address: '', error: 'Quello che hai incollato non è una mappa.' };
  if (error) toast.error(`La mappa di Google non compare sul sito. ${error}`);
  return { ...content, mapResolvedUrl: address };
}
