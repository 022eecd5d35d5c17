/*
 * Assembles the page forms from shared blocks. Each block gets the whole record and an `onChange`
 * for a whole new record; `bindFields` turns these into the value and handler of single controls,
 * so an edit travels from the control through the bound setter to the caller. `FormSections`
 * decides which sections appear and in what order, while the hero and closing blocks supply the
 * contents of a section.
 */
import type { ComponentProps, ReactNode } from 'react';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import type { SiteTheme } from '../theme/siteTheme';
import { bindFields } from './bindFields';
import {
  SectionColorField,
  SectionImageField,
  SectionReworkButton,
  type SectionReworkAi,
} from './contentFields';
import type { ClosingContent, HeroButtons, HeroContent } from './contentModel';
import { OptionalSection } from './OptionalSection';
import { SitePagePickerField } from './SitePagePickerField';
import '../../styles/site/editor.css';

/** The building blocks for the forms of the site's pages. */

export interface ContentFormProps<Content, Section extends string> {
  value: Content;
  /**
   * Gets the complete record, not just the changed field.
   */
  onChange: (content: Content) => void;
  theme?: SiteTheme;
  disabled?: boolean;
  /** Defaults to all sections. */
  visibleSections?: readonly Section[];
  /** A section without an entry has no rework button. */
  reworks?: Partial<Record<Section, SectionReworkAi>>;
}

/** Renders the visible sections of a form, in the page's order. */
export const FormSections = <Section extends string>({
  order,
  visibleSections = order,
  disabled,
  sections,
}: {
  order: readonly Section[];
  /**
   * Only membership counts here. With an order of hero, intro, closing and the visible sections
   * closing, hero, the form shows the hero and then the closing.
   */
  visibleSections?: readonly Section[];
  /**
   * Set on the fieldset of each section, which disables the native controls inside it without
   * passing the flag to each one.
   */
  disabled?: boolean;
  /**
   * Needs an entry for each section, even hidden ones. The elements of a hidden section are
   * created by the caller but never mounted.
   */
  sections: Record<Section, ReactNode>;
}) =>
  order
    .filter((section) => visibleSections.includes(section))
    .map((section) => (
      <fieldset key={section} className="stack site-editor__section" disabled={disabled}>
        {sections[section]}
      </fieldset>
    ));

/** A section's main text, with a button that lets the AI rework it. */
export const ReworkedText = ({
  rework,
  label = 'Testo',
  ...area
}: Omit<ComponentProps<typeof TextAreaField>, 'label'> & { label?: string; rework?: SectionReworkAi }) => (
  <div className="site-editor__reworked">
    <TextAreaField label={label} {...area} />
    <SectionReworkButton rework={rework} />
    <FieldError>{rework?.error}</FieldError>
  </div>
);

/**
 * The shape that `text` of `bindFields` returns, ready to be spread into a control.
 */
type BoundText = { value: string; onChange: (text: string) => void };

/**
 * Pairs a button's text with its target. The two are bound separately, so clearing the text leaves
 * the link in the record.
 */
export const ButtonFields = (props: {
  title: string;
  note?: string;
  placeholder?: string;
  text: BoundText;
  /**
   * Passed without a mode, so the picker uses its default and stores a bare slug such as "menu",
   * as `HeroButtons` expects.
   */
  link: BoundText;
}) => (
  <fieldset className="site-editor__group">
    <legend>{props.title}</legend>
    {props.note && <p className="help">{props.note}</p>}
    <div className="form-grid">
      <TextField label="Testo" placeholder={props.placeholder} {...props.text} />
      <SitePagePickerField {...props.link} />
    </div>
  </fieldset>
);

/**
 * What the hero and closing blocks share. `Content` is the page's full type, of which a block
 * edits only its own part.
 */
interface BlockProps<Content> {
  value: Content;
  onChange: (content: Content) => void;
  theme?: SiteTheme;
}

/** The hero fields of the pages about the venue, its rooms, its beach and its takeaway. */
export function PageHeroFields<Content extends HeroContent & HeroButtons>({
  value,
  onChange,
  theme,
  imageHint,
}: BlockProps<Content> & { imageHint: string }) {
  // Binds to the concrete hero types, because TypeScript can't resolve field names such as
  // 'heroTitle' against the open `Content`. The spread over `value` gives the caller its full type
  // back. Each setter copies the `value` of the current render, so the caller must pass the
  // updated record down before the next edit.
  const { text } = bindFields<HeroContent & HeroButtons>(value, (fields) =>
    onChange({ ...value, ...fields }),
  );
  return (
    <>
      <TextField label="Titolo" {...text('heroTitle')} />
      <TextField label="Sottotitolo" {...text('heroSubtitle')} />
      <SectionImageField
        label="Immagine di sfondo (fullscreen)"
        cropSpec="hero3x2"
        hint={imageHint}
        {...text('heroImageUrl')}
      />
      <SectionColorField
        label="Colore sfondo (senza immagine)"
        variant="hero"
        theme={theme}
        {...text('heroBgColor')}
      />
      <ButtonFields
        title="Pulsante 1 dell’hero (pieno)"
        note="Lascia il testo vuoto e il pulsante non compare sul sito."
        placeholder="es. Prenota"
        text={text('heroCta1Text')}
        link={text('heroCta1Link')}
      />
      <ButtonFields
        title="Pulsante 2 dell’hero (outline) — opzionale"
        note="Anche qui: testo vuoto = nessun pulsante."
        placeholder="es. Consulta il menu"
        text={text('heroCta2Text')}
        link={text('heroCta2Link')}
      />
    </>
  );
}

/**
 * Also usable without `PageClosingFields`, by forms that want their own placeholders. The first
 * entry is for button 1, the second for button 2; a missing entry means no placeholder.
 */
export function ClosingButtonFields<Content extends ClosingContent>({
  value,
  onChange,
  placeholders = [],
}: BlockProps<Content> & { placeholders?: string[] }) {
  // Typed as `ClosingContent` for the same reason as in `PageHeroFields`; page fields outside the
  // closing section survive through `value`.
  const { text } = bindFields<ClosingContent>(value, (fields) => onChange({ ...value, ...fields }));
  return (
    <>
      <ButtonFields
        title="Pulsante 1 (pieno)"
        placeholder={placeholders[0]}
        text={text('closingCta1Text')}
        link={text('closingCta1Link')}
      />
      <ButtonFields
        title="Pulsante 2 (outline) — opzionale"
        placeholder={placeholders[1]}
        text={text('closingCta2Text')}
        link={text('closingCta2Link')}
      />
    </>
  );
}

/** The fields of the closing section, for the same pages as `PageHeroFields`. */
export function PageClosingFields<Content extends ClosingContent>({
  value,
  onChange,
  theme,
  imageHint,
  rework,
}: BlockProps<Content> & { imageHint: string; rework?: SectionReworkAi }) {
  // `toggle` yields `checked` and `onChange` for the section's switch. Switching it off changes
  // only `closingEnabled`, so the texts, colours and links stay in the record for when it is
  // switched on again.
  const { text, toggle } = bindFields<ClosingContent>(value, (fields) => onChange({ ...value, ...fields }));
  // The explicit 0.55 overrides the overlay variant's usual 0.5, so a picked black is stored as
  // "rgba(0,0,0,0.55)". The buttons get the original `value` and `onChange`, because
  // `ClosingButtonFields` does its own binding.
  return (
    <OptionalSection {...toggle('closingEnabled')}>
      <SectionImageField
        label="Immagine di sfondo"
        cropSpec="parallaxWide"
        hint={imageHint}
        {...text('closingImageUrl')}
      />
      <SectionColorField
        label="Overlay (es. rgba(0,0,0,0.5))"
        variant="overlay"
        overlayAlpha={0.55}
        fallback="#000000"
        theme={theme}
        {...text('closingOverlay')}
      />
      <TextField label="Titolo" {...text('closingTitle')} />
      <ReworkedText rows={3} rework={rework} {...text('closingText')} />
      <ClosingButtonFields value={value} onChange={onChange} />
    </OptionalSection>
  );
}
