import { useQuery } from '@tanstack/react-query';
import { platformUrl } from '../../core/page/platformAddresses';
import { publicEventPath } from '../../customer/events/eventsApi';
import { ExternalLink } from '../../ui/ExternalLink';
import { participationMenusQuery } from './venueEventsApi';

export const PublicPageLink = ({ slug, text = 'Pagina pubblica ↗' }: { slug: string; text?: string }) => (
  <ExternalLink className="button button--quiet button--small" href={platformUrl(publicEventPath(slug))}>
    {text}
  </ExternalLink>
);

/** The choices of a selector for the linked menu. `linked` keeps its place when the list can't be read. */
export function MenuOptions({ none, linked }: { none: string; linked?: { id: number; name: string } }) {
  const { data: menus = linked ? [linked] : [] } = useQuery(participationMenusQuery);
  return (
    <>
      <option value="">{none}</option>
      {menus.map(({ id, name }) => (
        <option key={id} value={id}>
          {name}
        </option>
      ))}
    </>
  );
}
