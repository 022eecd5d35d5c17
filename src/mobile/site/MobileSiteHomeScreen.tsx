/*
 * Edits the site's home page on the phone, with one sheet for each entry of HOME_SECTIONS. The
 * editor hook holds the content; `bindFields` turns it and `change` into props for single fields,
 * while the larger field groups receive the two directly. The sheets are first built as a map
 * keyed by section, then joined with each section's title and summary. A card is edited as an
 * object of its own and is put back into the content before the change is passed on.
 */
import { bindFields } from '../../site/editor/bindFields';
import { PageSlugField } from '../../site/editor/PageSlugField';
import { OptionalSection } from '../../site/editor/OptionalSection';
import {
  HOME_SECTION_META,
  HOME_SECTIONS,
  summarizeHomeSection,
  withCard,
  type HomeCard,
} from '../../site/pages/homeContent';
import { useHomeEditor } from '../../site/pages/useHomeEditor';
import { TextAreaField, TextField } from '../../ui/fields/Field';
import { IN_PLACE } from '../outcomes';
import { MobileClosingSectionFields } from './MobileClosingSectionFields';
import { MobileContentEditor } from './MobileContentEditor';
import { MobileHeroFields } from './MobileHeroFields';
import { MobileTextBlock } from './MobileTextBlock';

export default function MobileSiteHomeScreen() {
  const editor = useHomeEditor(IN_PLACE);
  const { content, change } = editor;
  // Both helpers return props to spread on a field, which ties the value shown and the handler
  // that writes it to the same content name.
  const { text, toggle } = bindFields(content, change);

  // The keys have to match the names in HOME_SECTIONS, because the sheets are looked up by section
  // below; their order here has no effect. For the cards, the index is also the place to write
  // back to: the second card has index 1, is headed «Card 2», and its edits go through
  // `withCard(content, 1, changed)` before they reach `change`.
  const sheets = {
    hero: (
      <>
        <MobileHeroFields content={content} onChange={change} />
        <TextField
          label="Testo pulsante CTA"
          hint="Vale finché il tema non ha un testo suo: si scrive da computer, in «Tema → Sezione Benvenuti → Pulsanti»."
          {...text('ctaText')}
        />
        <PageSlugField
          label="Pagina di destinazione CTA"
          placeholder="es. prenotazioni"
          {...text('ctaLink')}
        />
      </>
    ),
    welcome: (
      <MobileTextBlock
        shown={toggle('welcomeEnabled')}
        title={text('welcomeTitle')}
        text={text('welcomeText')}
      />
    ),
    intro: (
      <OptionalSection label="Mostra sezione" {...toggle('introEnabled')}>
        <TextAreaField label="Testo di benvenuto" rows={5} {...text('introText')} />
        <TextField label="Sottotitolo" {...text('introSubtitle')} />
      </OptionalSection>
    ),
    cards: (
      <OptionalSection label="Mostra sezione" {...toggle('cardsEnabled')}>
        {content.cards.map((card, index) => (
          <CardFields
            key={index}
            number={index + 1}
            card={card}
            onChange={(changed) => change(withCard(content, index, changed))}
          />
        ))}
      </OptionalSection>
    ),
    quality: (
      <MobileTextBlock
        rows={5}
        shown={toggle('qualityEnabled')}
        title={text('qualityTitle')}
        text={text('qualityText')}
      />
    ),
    elegance: (
      <MobileTextBlock
        rows={5}
        shown={toggle('eleganceEnabled')}
        title={text('eleganceTitle')}
        text={text('eleganceText')}
      />
    ),
    closing: <MobileClosingSectionFields content={content} onChange={change} />,
  };

  // The hero sheet owns two names, 'hero' and 'cta', since the button's text and destination are
  // edited in it. The other sheets own just the section they are named after.
  return (
    <MobileContentEditor
      title="Home del sito"
      saveLabel="Salva home"
      editor={editor}
      sections={HOME_SECTIONS.map((section) => ({
        title: HOME_SECTION_META[section].title,
        owns: section === 'hero' ? ['hero', 'cta'] : [section],
        summary: summarizeHomeSection(section, content),
        fields: sheets[section],
      }))}
    />
  );
}

/**
 * Binds its fields to a single card and not to the page, so it knows nothing of the list. The
 * caller has to put the changed card back in its place.
 */
function CardFields({
  number,
  card,
  onChange,
}: {
  /**
   * Counts from 1 and serves the legend only; the index for writing back stays with the caller.
   */
  number: number;
  card: HomeCard;
  /**
   * Takes a complete card, unlike the page's `change`, which is also called with a few fields.
   */
  onChange: (card: HomeCard) => void;
}) {
  const { text } = bindFields(card, onChange);
  return (
    <fieldset className="site-editor__group">
      <legend>Card {number}</legend>
      <TextField label="Icona (un'emoji)" {...text('icon')} />
      <TextField label="Titolo" {...text('title')} />
      <TextAreaField label="Testo" rows={3} {...text('text')} />
    </fieldset>
  );
}
