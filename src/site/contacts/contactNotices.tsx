/*
 * Renders the short notices that stand beside the fields of the contacts page. ProfileDatumLine
 * shows one value from the profile, or a warning when that value is empty, and both variants end
 * in a DatumLink whose target and wording come from PROFILE_DATUM_SOURCES. MapLinkNotEmbedNotice
 * depends on the page content instead, and becomes a warning when the directions link is off as
 * well.
 */
import { Link } from '../../ui/Link';
import { isMapLinkNotEmbed, type ContactsPageContent } from './contactsContent';
import { PROFILE_DATUM_SOURCES, type ProfileDatumKey, type SiteContactsProfileData } from './profileData';

export interface DatumProps {
  datum: ProfileDatumKey;
  profile: SiteContactsProfileData;
}

/** Opens a new tab, so that unsaved texts in the editor aren't lost. The value is refreshed on return. */
export function DatumLink({ datum }: { datum: ProfileDatumKey }) {
  const { href, where } = PROFILE_DATUM_SOURCES[datum];
  return (
    <Link to={href} target="_blank">
      {where}
    </Link>
  );
}

export function ProfileDatumLine({ datum, profile }: DatumProps) {
  const value = profile[datum];
  // Undefined means that the value isn't known, so nothing is claimed about it. Only an empty
  // string counts as missing and leads to the warning.
  if (value === undefined) return null;
  return value ? (
    <p className="help">
      Dal profilo: <strong>{value}</strong> — si modifica in <DatumLink datum={datum} />.
    </p>
  ) : (
    <p className="notice notice--warning">
      <span>
        ⚠️ {PROFILE_DATUM_SOURCES[datum].missingLabel}: finché manca, questa voce non compare sul sito. Si
        compila in <DatumLink datum={datum} />.
      </span>
    </p>
  );
}

const MAP_LINK_NOT_EMBED_TEXT =
  'Questo è un link, non il codice della mappa: la mappa di Google non comparirà, e il link diventa il collegamento «Apri in Google Maps» verso questo luogo.';
const MAP_DIRECTIONS_OFF_TEXT =
  'Con «Indicazioni stradali» spento nemmeno il collegamento comparirà: accendilo, oppure incolla il codice della mappa.';

export function MapLinkNotEmbedNotice({ content }: { content: ContactsPageContent }) {
  if (!isMapLinkNotEmbed(content)) return null;
  return content.mapDirectionsLinkEnabled ? (
    <p className="notice notice--muted">{MAP_LINK_NOT_EMBED_TEXT}</p>
  ) : (
    <p className="notice notice--warning">{`${MAP_LINK_NOT_EMBED_TEXT} ⚠️ ${MAP_DIRECTIONS_OFF_TEXT}`}</p>
  );
}
