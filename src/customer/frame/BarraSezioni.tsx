/*
 * Draws the portal's tab bar and decides when it must make way. Each entry of the section table
 * carries its own test for the current path, so that a tab can stay marked on pages outside its
 * own address. The bar then combines the table with the address to open, the count of new bookings
 * and the state of the on-screen keyboard.
 */
import { useLocation } from 'react-router';
import { useCustomer } from '../../core/session/customerSession';
import { useNewBookingsCount } from '../../core/session/newBookings';
import { pluralize } from '../../core/text/values';
import { CUSTOMER_ICONS } from '../../ui/customerIcons';
import { Link } from '../../ui/Link';
import { LineIcon } from '../../ui/LineIcon';
import { useDebounced } from '../../ui/reading/useDebounced';
import { ENTRY_PATHS, isAtPage, isTakeawayPath } from './portalPaths';
import { SEARCH, useLinkCerca } from './lastSearch';
import { useTastieraAperta } from './useTastieraAperta';
import '../../styles/customer/frame.css';

const EVENTS = '/cliente/eventi';
const BOOKINGS = '/cliente/prenotazioni';

const PRESS_LASTS_MS = 300;

const startsWithAny = (path: string, ...starts: string[]) => starts.some((start) => path.startsWith(start));

export const SEZIONI_BARRA = [
  {
    to: SEARCH,
    label: 'Cerca',
    glyph: 'search',
    // The path gets a slash so that "/cliente/prenota" matches too. The slash after "prenota"
    // keeps "/cliente/prenotazioni" from lighting this tab together with its own.
    matches: (path: string) => startsWithAny(`${path}/`, SEARCH, '/cliente/locale', '/cliente/prenota/'),
  },
  { to: EVENTS, label: 'Eventi', glyph: 'sparkle', matches: (path: string) => path.startsWith(EVENTS) },
  {
    to: BOOKINGS,
    label: 'Prenotazioni',
    glyph: 'booking',
    matches: (path: string) => path.startsWith(BOOKINGS),
  },
  {
    to: '/cliente',
    label: 'Profilo',
    glyph: 'person',
    // The address "/cliente" is compared as a whole, because every section's path begins with it.
    matches: (path: string) =>
      isAtPage(path, '/cliente', ...ENTRY_PATHS) ||
      startsWithAny(path, '/cliente/account', '/cliente/carta/'),
  },
] as const;

/** A link to the current page scrolls back to its top. */
export const leadUp = (isHere: boolean) => isHere && window.scrollTo(0, 0);

export function BarraSezioni() {
  const { pathname, search } = useLocation();
  const newBookings = useNewBookingsCount(useCustomer().customer?.id, pathname);
  // On the events page the link keeps the current query, so that a tap there scrolls up without
  // dropping the filters.
  const targets: Record<string, string> = {
    [SEARCH]: useLinkCerca(pathname, search),
    [EVENTS]: isAtPage(pathname, EVENTS) ? EVENTS + search : EVENTS,
  };
  const typing = useTastieraAperta();
  // A tap takes the focus from a field. If the bar came back at once, it would cover the button before the release.
  const justTyped = useDebounced(typing, typing ? 0 : PRESS_LASTS_MS);
  // This return has to stay below all the hooks, since React needs them to run in the same order
  // on every render.
  if (typing || justTyped || isTakeawayPath(pathname)) return null;

  return (
    <nav className="bk-bar" aria-label="Sezioni">
      {SEZIONI_BARRA.map(({ to, label, glyph, matches }) => {
        // The dot is hidden from screen readers, so the count goes into the link's label. Without
        // news the label is left out and the visible text names the link.
        const hasNews = to === BOOKINGS && newBookings > 0;
        return (
          <Link
            key={to}
            to={targets[to] ?? to}
            onClick={() => leadUp(pathname === to)}
            aria-current={matches(pathname) ? 'page' : undefined}
            aria-label={hasNews ? `${label}, ${pluralize(newBookings, 'nuova', 'nuove')}` : undefined}
          >
            <span className="bk-bar__glyph" aria-hidden="true">
              <LineIcon path={CUSTOMER_ICONS[glyph]} size={22} />
              {hasNews && <i className="bk-bar__dot" />}
            </span>
            {label}
          </Link>
        );
      })}
    </nav>
  );
}
