/*
 * Edits the colours and sizes of the public menu list, with a live preview beside the controls. A
 * preset card and a single field end in the same place, onChange with a new content object, and
 * the preview and the active card are then derived from that content. Nothing records which preset
 * was clicked. GROUPS decides which fields appear, under which legend and in what order. An
 * optional proposal adds a button that starts an AI request run by the caller.
 */
import { FieldError } from '../../ui/fields/FieldError';
import type { SectionReworkAi } from '../editor/contentFields';
import { MENU_APPEARANCE_PRESETS, menuAppearanceMatches, type MenuAppearancePreset } from './menuAppearance';
import { MenuAppearancePreview } from './MenuAppearancePreview';
import { StyleFields, type MenuSectionProps, type StyleField } from './StyleFields';
import '../../styles/site/theme.css';

// oxfmt-ignore
const GROUPS: Record<string, StyleField[]> = {
  'Categorie & Sottocategorie': [
    { key: 'menuCategoryColor', label: 'Colore titoli categorie', standBy: '#e85d04', placeholder: '#e85d04' },
    { key: 'menuCategoryFontSize', label: 'Dimensione titoli categorie', placeholder: 'es. 1.1rem (vuoto = default)' },
    { key: 'menuCategoryAccordionBackgroundColor', label: 'Sfondo pulsante categorie (chiuso)', standBy: '#ffffff', placeholder: 'vuoto = bianco' },
    { key: 'menuSubcategoryColor', label: 'Colore sottocategorie', standBy: '#f48c06', placeholder: '#f48c06' },
    { key: 'menuSubcategoryFontSize', label: 'Dimensione sottocategorie', placeholder: 'es. 0.95rem (vuoto = default)' },
    { key: 'menuSubcategoryAccordionBackgroundColor', label: 'Sfondo pulsante sottocategorie (chiuso)', standBy: '#ffffff', placeholder: 'vuoto = bianco' },
  ],
  Piatti: [
    { key: 'menuDishNameColor', label: 'Colore nome piatto', standBy: '#1a1a1a', placeholder: '#1a1a1a' },
    { key: 'menuDishNameFontSize', label: 'Dimensione nome piatto', placeholder: 'es. 1rem (vuoto = default)' },
    { key: 'menuDishPriceColor', label: 'Colore prezzo piatto', standBy: '#e85d04', placeholder: '#e85d04' },
    { key: 'menuDishPriceFontSize', label: 'Dimensione prezzo piatto', placeholder: 'vuoto = come nome piatto' },
    { key: 'menuDishDescriptionColor', label: 'Colore descrizione piatto', standBy: '#ffffff', placeholder: 'vuoto = grigio default' },
    { key: 'menuDishDescriptionFontSize', label: 'Dimensione descrizione piatto', placeholder: 'es. 0.875rem (vuoto = default)' },
  ],
  Sfondi: [
    { key: 'menuListBackgroundColor', label: 'Sfondo area lista (sotto lo slideshow)', standBy: '#ffffff', placeholder: 'vuoto = sfondo tema' },
    { key: 'menuDishListBackgroundColor', label: 'Sfondo pannello piatti (area aperta)', standBy: '#f9fafb', placeholder: 'vuoto = grigio chiaro default' },
  ],
};

/**
 * The inherited loading flag can also be true for another request. It disables the button, while
 * isProposing decides whether the button shows the hourglass, so a request made elsewhere blocks
 * this one without looking like it.
 */
export interface AppearanceProposal extends SectionReworkAi {
  /** True while the running request is this one. */
  isProposing: boolean;
}

/**
 * proposal is kept out of form, because form is spread into StyleFields. Without a proposal the
 * button is absent and the error is undefined.
 */
export function MenuAppearanceSection({
  proposal,
  ...form
}: MenuSectionProps & { proposal?: AppearanceProposal }) {
  const { value, onChange } = form;
  // The active preset is found by comparing values, so content that was stored earlier or typed by
  // hand also marks its card. Once an edit stops the content from matching, active is undefined,
  // no card is pressed and the heading invites a click again. If two presets matched, only the
  // first would be marked.
  const active = MENU_APPEARANCE_PRESETS.find((preset) => menuAppearanceMatches(value, preset));
  // Applying a preset spreads its appearance over the content: the fields it contains replace what
  // the owner had typed there, and the rest, such as the slideshow images, is kept. The order of
  // the two spreads matters, since the reverse would let the old values win and the click would
  // change nothing already set. The cards compare presets by identity, which works because active
  // comes from the same array.
  return (
    <>
      <p className="help">
        Colori e dimensioni del blocco <strong>#menu-categories</strong> sulla pagina menu pubblica (accordion
        categorie, sottocategorie e piatti). Non riguarda slideshow, navbar né chiusura. Indipendente dal{' '}
        <strong>Tema del sito</strong>. Campi vuoti: default lista menu; dimensioni: valori predefiniti. Per
        le misure usa <code>rem</code>, <code>px</code> o <code>em</code> (es. <code>1.125rem</code>); solo
        numero = rem.
      </p>
      <div className="menu-page__workbench">
        <MenuAppearancePreview content={value} />
        <div className="stack">
          <div className="menu-page__heading">
            <strong role="status">
              {MENU_APPEARANCE_PRESETS.length}
              {active ? ` palette · attivo: ${active.label}` : ' palette pronte · clic per applicare'}
            </strong>
            {proposal && (
              <button
                type="button"
                className="button button--line button--small"
                disabled={proposal.loading}
                onClick={proposal.onRework}
              >
                {proposal.isProposing ? '⏳ …' : '✨ Proposta AI'}
              </button>
            )}
          </div>
          <FieldError>{proposal?.error}</FieldError>
          <p className="help">
            Clic su un riquadro per applicare una palette solo alla pagina menu, poi affina i campi sotto.
          </p>
          <div className="theme-presets theme-presets--small">
            {MENU_APPEARANCE_PRESETS.map((preset) => (
              <MenuAppearancePresetCard
                key={preset.id}
                preset={preset}
                active={preset === active}
                onClick={() => onChange({ ...value, ...preset.appearance })}
              />
            ))}
          </div>
          {Object.entries(GROUPS).map(([title, fields]) => (
            <fieldset key={title} className="site-editor__group">
              <legend>{title}</legend>
              <StyleFields fields={fields} {...form} />
            </fieldset>
          ))}
        </div>
      </div>
    </>
  );
}

/**
 * Shows one preset as a toggle button and leaves applying it to the parent.
 */
function MenuAppearancePresetCard(props: {
  preset: MenuAppearancePreset;
  /**
   * Sets both the pressed state for assistive technology and the outline, which takes the preset's
   * own border colour. An inactive card gets no inline style, so the stylesheet decides its
   * outline.
   */
  active: boolean;
  onClick: () => void;
}) {
  // A swatch with a tray colour gets a 6px frame around its stripes; one without has no inline
  // border. The stripes use their position as key because a palette may repeat a colour, and the
  // list isn't reordered.
  const { label, hint, swatch } = props.preset;
  return (
    <button
      type="button"
      className="theme-preset"
      title={hint}
      aria-pressed={props.active}
      style={props.active ? { outlineColor: swatch.border } : undefined}
      onClick={props.onClick}
    >
      <span
        className="theme-preset__stripes"
        style={swatch.tray ? { border: `6px solid ${swatch.tray}` } : undefined}
      >
        {swatch.strips.map((color, at) => (
          <span key={at} style={{ backgroundColor: color }} />
        ))}
      </span>
      <strong>{label}</strong>
      <small>{hint}</small>
    </button>
  );
}
