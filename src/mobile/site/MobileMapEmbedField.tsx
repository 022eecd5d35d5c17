/*
 * Takes the map code pasted from Google Maps, checks it and previews the map. The hook holds the
 * text and its check, and this component adds the error for an empty field. The preview appears
 * whenever the hook gives an embed URL, while the notice about the saved link waits until no check
 * is running and no error is shown.
 */
import { MapLinkNotEmbedNotice } from '../../site/contacts/contactNotices';
import type { ContactsPageContent } from '../../site/contacts/contactsContent';
import type { MapEmbed } from '../../site/maps/mapEmbed';
import { MapFrame } from '../../site/maps/MapFrame';
import { MAP_EMBED_HOWTO_HINT, MAP_UNREADABLE, useMapEmbedField } from '../../site/maps/useMapEmbedField';
import { TextAreaField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { MobileButton } from '../MobileButton';

const ON_THE_PHONE = {
  notAMap: 'Su Google Maps: apri il locale → Condividi → Incorpora una mappa, poi incolla qui il codice.',
  unreadable: MAP_UNREADABLE,
};

/** Checks a pasted link automatically, so that no save misses it. The button checks again, and shows any problem. */
export function MobileMapEmbedField({
  content,
  onChange,
}: {
  content: ContactsPageContent;
  onChange: (map: MapEmbed) => void;
}) {
  // The hook's own check and error stay under map, apart from those of the empty-field rule.
  const { text, type, checking, embedUrl, ...map } = useMapEmbedField(content, onChange, ON_THE_PHONE);
  // Text made of spaces counts as empty. The button then stops here and map.check isn't called.
  const { errors, check } = useFieldErrors({ code: !text.trim() && 'Incolla qui il codice della mappa.' });
  const error = errors.code ?? map.error;
  return (
    <>
      <TextAreaField
        label="Codice da Google Maps → Incorpora una mappa"
        rows={4}
        spellCheck={false}
        autoCapitalize="none"
        placeholder="Incolla qui il codice iframe o l'URL embed"
        hint={MAP_EMBED_HOWTO_HINT}
        error={error}
        value={text}
        onChange={type}
      />
      <MobileButton variant="secondary" disabled={checking} onClick={() => check() && map.check()}>
        {checking ? 'Verifica…' : 'Verifica mappa'}
      </MobileButton>
      {!checking && !error && <MapLinkNotEmbedNotice content={content} />}
      {embedUrl && <MapFrame src={embedUrl} title="Anteprima mappa" />}
    </>
  );
}
