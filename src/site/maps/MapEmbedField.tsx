/*
 * Draws the field for pasting a Google Maps embed code or address, with the progress of its check
 * and a preview of the map. The hook interprets the text and decides what is reported through
 * `onChange`; this component only arranges the results.
 */
import type { ReactNode } from 'react';
import { TextAreaField } from '../../ui/fields/Field';
import { GOOGLE_MAPS_EMBED_PREFIX } from './googleMapsEmbed';
import type { MapEmbed } from './mapEmbed';
import { MapFrame } from './MapFrame';
import { MAP_EMBED_HOWTO_HINT, useMapEmbedField } from './useMapEmbedField';

const EXAMPLE = `${GOOGLE_MAPS_EMBED_PREFIX}?pb=…`;

interface MapEmbedFieldProps {
  value: MapEmbed;
  onChange: (value: MapEmbed) => void;
  /** A note about a stored link. Hidden during a check, and if there is an error. */
  notice?: ReactNode;
}

export function MapEmbedField({ value, onChange, notice }: MapEmbedFieldProps) {
  // The text area shows the hook's `text`, not `value` itself. A running check hides both the
  // notice and the preview, but an error by itself hides only the notice.
  const { text, type, checking, error, embedUrl } = useMapEmbedField(value, onChange);
  return (
    <div className="map-embed">
      <TextAreaField
        label="Codice da Google Maps → Incorpora una mappa"
        rows={4}
        spellCheck={false}
        placeholder={`<iframe src="${EXAMPLE}"></iframe>\noppure solo l’URL ${EXAMPLE}`}
        hint={MAP_EMBED_HOWTO_HINT}
        error={error}
        value={text}
        onChange={type}
      />
      {checking && (
        <p className="field__hint" role="status">
          ⏳ Verifica codice mappa…
        </p>
      )}
      {!checking && !error && notice}
      {!checking && embedUrl && <MapFrame src={embedUrl} title="Anteprima mappa" />}
    </div>
  );
}
