import { useQuery } from '@tanstack/react-query';
import { platformUrl } from '../../core/page/platformAddresses';
import { publicEventPath } from '../../customer/events/eventsApi';
import { ExternalLink } from '../../ui/ExternalLink';
import { Options } from '../../ui/fields/Options';
import { participationMenusQuery } from './venueEventsApi';

export const PublicPageLink = ({ slug, text = 'Pagina pubblica' }: { slug: string; text?: string }) => (
  <ExternalLink className="button button--quiet button--small" href={platformUrl(publicEventPath(slug))}>
    {text} <span aria-hidden="true">↗</span>
  </ExternalLink>
);

/**
 * The options for the linked menu. `linked` is included even if the list couldn't be loaded or no longer contains it,
 * otherwise the user couldn't remove it.
 */
export function MenuOptions({ none, linked }: { none: string; linked?: { id: number; name: string } }) {
  const { data: listed = [] } = useQuery(participationMenusQuery);
  const isMissing = linked && !listed.some(({ id }) => id === linked.id);
  const menus = isMissing
    ? [{ ...linked, name: linked.name || 'Menu non più disponibile' }, ...listed]
    : listed;
  return (
    <>
      <option value="">{none}</option>
      <Options of={menus} />
    </>
  );
}
