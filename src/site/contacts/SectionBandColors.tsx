/*
 * Draws the colour fields for one band of the contacts page and warns if text and background are
 * hard to tell apart. The fields are bound to the content that the caller holds, and the contrast
 * is worked out from it again on each render. The warning only informs; nothing here stops the
 * member from keeping the colours.
 */
import { bindFields } from '../editor/bindFields';
import { SectionColorField } from '../editor/contentFields';
import type { ContentFormProps } from '../editor/sectionFields';
import { contrastRatio, MIN_TEXT_CONTRAST, normalizeHexColor } from '../siteColors';
import type { TextKey } from './contactRows';
import type { ContactsPageContent } from './contactsContent';

/** Returns undefined if one of the colours is invalid or left to the theme. */
function contrastOf(...colors: [string, string]): number | undefined {
  // Adds a missing "#" to text made of hex digits alone: "ffcc00" becomes "#ffcc00", while "#fff"
  // and "red" stay as they are.
  const [one, other] = colors.map((color) =>
    normalizeHexColor(color.trim().replace(/^(?=[\da-f]+$)/i, '#'), ''),
  );
  // With one colour left to the theme, the form doesn't know the real pair, so there is no ratio
  // to give.
  return one && other ? contrastRatio(one, other) : undefined;
}

interface SectionBandColorsProps extends Pick<
  ContentFormProps<ContactsPageContent, string>,
  'value' | 'onChange' | 'theme'
> {
  /**
   * Names of content fields, not colours, so the same fieldset can serve several bands. Without
   * the third name, the accent field is left out.
   */
  fields: [background: TextKey, text: TextKey, accent?: TextKey];
  note?: string;
}

export function SectionBandColors({
  value,
  onChange,
  theme,
  fields: [background, ink, accent],
  note,
}: SectionBandColorsProps) {
  const { text } = bindFields(value, onChange);
  // The accent takes no part in this. The ratio is shown with one decimal and a comma, so 2.345
  // reads "2,3:1".
  const contrast = contrastOf(text(background).value, text(ink).value);
  return (
    <fieldset className="site-editor__group">
      <legend>Colori della fascia</legend>
      {note && <p className="help">{note}</p>}
      <div className="form-grid">
        <SectionColorField
          label="Colore sfondo"
          fallback="#ffffff"
          hint="Vuoto: lo sfondo resta quello del tema del sito."
          theme={theme}
          {...text(background)}
        />
        <SectionColorField
          label="Colore testo"
          hint="Vuoto: il colore viene calcolato sul fondo, come oggi."
          theme={theme}
          {...text(ink)}
        />
        {accent && (
          <SectionColorField
            label="Colore link e icone"
            hint="Numeri di telefono, indirizzi email, «Indicazioni stradali», icone e bordi."
            theme={theme}
            {...text(accent)}
          />
        )}
      </div>
      {contrast !== undefined && contrast < MIN_TEXT_CONTRAST && (
        <p className="notice notice--warning" role="status">
          {`⚠️ Su questo sfondo il testo si legge male (${contrast.toFixed(1).replace('.', ',')}:1). Per leggerlo senza fatica servono almeno 4,5:1.`}
        </p>
      )}
    </fieldset>
  );
}
