/*
 * Edits the allergen filter of the menu page: a switch, then the panel's title and colours with a
 * preview, then its placement. Everything below the switch is rendered only while the filter is
 * enabled. The form props, value and onChange, pass unchanged to each part, so the parts share one
 * content object and an edit in one redraws the others. The preview and the contrast messages use
 * the same computed colours, which keeps the messages in line with what the preview shows.
 */
import { CheckField, TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { bindFields } from '../editor/bindFields';
import { contrastRatio, MIN_TEXT_CONTRAST } from '../siteColors';
import type { SiteTheme } from '../theme/siteTheme';
import {
  allergenFilterColors,
  DEFAULT_ALLERGEN_ACCENT,
  type AllergenFilterColors,
} from './allergenFilterColors';
import { AllergenFilterPlacement } from './AllergenFilterPlacement';
import { StyleFields, type MenuSectionProps, type StyleField } from './StyleFields';
import type { CatalogueView } from './useActiveCatalogue';

/**
 * Serves both as the placeholder of the title field and as the preview's title while that field is
 * blank, so the two can't drift apart.
 */
const QUESTION = 'Hai allergie o intolleranze?';

/**
 * Each key names the content field that StyleFields edits. The accent takes its standBy from the
 * constant that the preview falls back to, so a new default has to be changed in one place only.
 */
const COLORS: StyleField[] = [
  { key: 'allergenFilterBgColor', label: 'Sfondo del pannello', standBy: '#ffffff' },
  { key: 'allergenFilterTextColor', label: 'Colore del titolo', standBy: '#1a1a1a' },
  {
    key: 'allergenFilterAccentColor',
    label: 'Accento (allergeni selezionati)',
    standBy: DEFAULT_ALLERGEN_ACCENT,
  },
];

type LookProps = MenuSectionProps & { theme?: SiteTheme };

/**
 * theme and catalogue are taken out of the props so that form can be spread into the children
 * without them. PanelLook gets only the theme and AllergenFilterPlacement only the catalogue.
 */
export const MenuAllergenFilterSection = ({
  theme,
  catalogue,
  ...form
}: LookProps & { catalogue: CatalogueView }) => (
  <>
    <CheckField
      label="Offri il filtro"
      {...bindFields(form.value, form.onChange).toggle('allergenFilterEnabled')}
    />
    <p className="help">
      Aggiunge un pannello «Hai allergie o intolleranze?» sul menu del sito: il cliente tocca i propri
      allergeni e i piatti che li contengono spariscono. Dove metterlo — sopra tutto il menu, dentro le
      categorie o dentro le sottocategorie — lo scegli qui sotto. Nasce chiuso, si apre con un tocco, e la
      scelta resta sul dispositivo del cliente — non arriva mai a noi né a te. Se lo lasci spento il menu
      resta esattamente com'è oggi.
    </p>
    {form.value.allergenFilterEnabled && (
      <>
        <div className="notice notice--warning">
          <p>
            ⚠️ Il filtro può nascondere solo i piatti di cui <strong>hai dichiarato gli allergeni</strong>.
            Sui piatti senza dichiarazione non nasconde nulla e mostra al cliente «Allergeni non dichiarati»:
            se non ne hai ancora compilato nessuno, il pannello comparirà senza filtrare niente. Le voci da
            sistemare sono in <strong>Listino → «⚠️ Allergeni da confermare»</strong>.
          </p>
        </div>
        <PanelLook theme={theme} {...form} />
        <AllergenFilterPlacement catalogue={catalogue} {...form} />
      </>
    )}
  </>
);

function PanelLook({ theme, ...form }: LookProps) {
  // The binding is used twice: spread into the text field, and read for the preview. A title of
  // spaces only is trimmed to nothing there, so the preview shows QUESTION.
  const title = bindFields(form.value, form.onChange).text('allergenFilterTitle');
  // Computed again on each render from the content and the theme's body colour, which may be
  // missing because theme is optional.
  const colors = allergenFilterColors(form.value, theme?.welcomeBodyColor);
  // The two messages are independent. The title error follows the correction flag in colors. The
  // accent note needs an accent and a contrast below 2: an accent equal to the background has a
  // contrast of 1 and shows the note, while black on white has 21 and doesn't. An empty accent
  // skips the comparison.
  return (
    <fieldset className="site-editor__group">
      <legend>Testo e colori</legend>
      <p className="help">
        Lascia tutto vuoto e il pannello prende i colori del Tema del sito, come fa oggi. Ogni campo che
        compili vale solo per questo pannello.
      </p>
      <TextField
        label="Titolo del pannello"
        maxLength={80}
        placeholder={QUESTION}
        hint="È anche il posto in cui tradurlo, se pubblichi il menu in un'altra lingua: le etichette dei 14 allergeni sono già tradotte, questa domanda no."
        {...title}
      />
      <StyleFields fields={COLORS} placeholder="vuoto = come il tema" {...form} />
      <PanelPreview title={title.value.trim() || QUESTION} colors={colors} />
      {colors.isTitleCorrected && (
        <FieldError>
          ⚠️ Il colore del titolo che hai scelto non si legge sullo sfondo scelto (contrasto{' '}
          {colors.chosenContrast?.toFixed(1)}:1, ne servono {MIN_TEXT_CONTRAST}:1). Sul sito viene corretto
          automaticamente — l'anteprima qui sopra mostra quello che vedrà davvero il cliente. Questo pannello
          serve a chi ha un'allergia: non può essere illeggibile.
        </FieldError>
      )}
      {colors.accent && contrastRatio(colors.accent, colors.bg) < 2 && (
        <p className="help">
          L'accento scelto è molto vicino allo sfondo: sul sito il nome dell'allergene selezionato viene
          scurito quanto basta a leggerlo, mentre il bordo del riquadro resta della tua tinta.
        </p>
      )}
    </fieldset>
  );
}

/**
 * Draws a fixed sample with one selected allergen and a count of 2. Nothing in it can be clicked,
 * and role="img" makes assistive technology announce the label instead of the sample texts.
 */
function PanelPreview({ title, colors }: { title: string; colors: AllergenFilterColors }) {
  // colors.accent may be empty, and PanelLook relies on that to leave out its accent note. The
  // default is therefore filled in here, for drawing only. The chip's text prefers accentText and
  // uses the accent itself if there is none.
  const accent = colors.accent || DEFAULT_ALLERGEN_ACCENT;
  return (
    <div
      className="light menu-page__allergens"
      role="img"
      aria-label="Anteprima del pannello"
      style={{ backgroundColor: colors.bg }}
    >
      <b style={{ color: colors.fg }}>⚠️ {title}</b>
      <b className="menu-page__allergen-count" style={{ backgroundColor: accent, color: colors.badgeFg }}>
        2
      </b>
      <p style={{ color: colors.mutedFg }}>Tocca i tuoi: qui sotto spariscono i piatti che li contengono.</p>
      <b
        className="menu-page__allergen"
        style={{ backgroundColor: colors.chipOnBg, borderColor: accent, color: colors.accentText || accent }}
      >
        Glutine
      </b>
    </div>
  );
}
