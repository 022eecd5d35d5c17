/*
 * Draws the top of the table page, with the language buttons as a component of their own. It keeps
 * no state: the chosen language comes in as locale, and a tap goes out through onLocale.
 */
import { displayEuroCents } from '../../core/text/money';
import { ShareVenueButton } from '../../venue/ShareVenueButton';
import type { TableLink } from '../tableLink';
import { aycePriceText, type TableVenue } from '../tableVenue';

interface TableHeaderProps {
  link: TableLink;
  venue: TableVenue;
  ayce: boolean;
  /** How many guests split the bill. Undefined if they don't. */
  sharedBy: number | undefined;
  /** The chosen language. Undefined for the venue's own. */
  locale: string | undefined;
  onLocale: (locale: string) => void;
}

/** Shows the table, the venue, the cover charge and the languages of the menu. */
export function TableHeader({ link, venue, ayce, sharedBy, locale, onLocale }: TableHeaderProps) {
  // With all you can eat, the heading shows the price per person instead of the venue's name, and
  // the cover charge is left out. Otherwise the cover charge appears only if it is above zero.
  return (
    <header className="table-header">
      <div className="table-header__line">
        <p className="soft">
          Tavolo {link.table}
          {sharedBy && ` — Alla Romana (${sharedBy} persone)`}
        </p>
        <MenuLanguages venue={venue} locale={locale} onLocale={onLocale} />
      </div>
      <h1>{ayce ? `AYCE — ${aycePriceText(venue.aycePrice)} a persona` : venue.name}</h1>
      <div className="table-header__line">
        {!ayce && venue.copertoCents > 0 && (
          <p className="soft small">Coperto {displayEuroCents(venue.copertoCents)} a persona</p>
        )}
        <ShareVenueButton
          slug={link.slug}
          customDomain={venue.customDomain}
          venueName={venue.name}
          className="table-header__share"
        />
      </div>
    </header>
  );
}

/**
 * Partial makes the type admit that a code may be missing, which is why localeFlag needs its
 * globe: 'pt' gets the globe, 'it' its flag. The keys are lower case, so 'IT' would get the globe
 * too.
 */
const FLAGS: Partial<Record<string, string>> = { it: '🇮🇹', en: '🇬🇧', fr: '🇫🇷', de: '🇩🇪', es: '🇪🇸' };
const localeFlag = (code: string) => FLAGS[code] ?? '🌐';

export function MenuLanguages({
  venue,
  locale,
  onLocale,
}: Pick<TableHeaderProps, 'venue' | 'locale' | 'onLocale'>) {
  const { menuDefaultLocale, menuLocales } = venue;
  // Without further languages there is nothing to switch to, so not even the default is shown.
  if (menuLocales.length === 0) return null;
  // Some servers list the default language among the others, too.
  const languages = [...new Set([menuDefaultLocale, ...menuLocales])];
  // The default comes first and the Set drops its repetition: 'it' with ['it', 'en'] gives two
  // buttons, IT and EN. A repeated code would also give React the same key twice. Until a guest
  // chooses, the default counts as pressed.
  return (
    <div className="menu-languages" role="group" aria-label="Lingua del menu">
      {languages.map((code) => (
        <button
          key={code}
          type="button"
          className="menu-languages__language"
          aria-pressed={code === (locale ?? menuDefaultLocale)}
          onClick={() => onLocale(code)}
        >
          {`${localeFlag(code)}\u00a0${code.toUpperCase()}`}
        </button>
      ))}
    </div>
  );
}
