/*
 * Renders the editing form of the home page, with one small component per section. The form passes
 * them to FormSections, which gets the order and the visible names. Each component binds inputs to
 * fields of the same content object and reports edits through onChange, so no section holds state
 * of its own. Cards differ from the rest: they are an array inside the content, so an edit to one
 * card is first merged into the whole.
 */
import type { ComponentProps } from 'react';
import { Link } from '../../ui/Link';
import { TextField } from '../../ui/fields/Field';
import { bindFields } from '../editor/bindFields';
import { SectionColorField, SectionImageField } from '../editor/contentFields';
import { OptionalSection } from '../editor/OptionalSection';
import {
  ClosingButtonFields,
  FormSections,
  ReworkedText,
  type ContentFormProps,
} from '../editor/sectionFields';
import { HOME_SECTIONS, withCard, type HomeContent, type HomeSection } from './homeContent';

/**
 * One props type serves the form and its section components, which is why the components can be
 * given the rest of the props in one spread.
 */
type Props = ContentFormProps<HomeContent, HomeSection>;

/**
 * Label of the switch on the six optional sections. The hero has no such switch.
 */
const SHOW = 'Mostra sezione';

/** The home page stores its colours as "#rrggbb", so a transparent one would come back changed. */
const PlainColorField = (field: ComponentProps<typeof SectionColorField>) => (
  <SectionColorField {...field} transparency="none" />
);

/**
 * The section components receive everything except visibleSections and disabled, which are dealt
 * with by FormSections.
 */
export const SiteHomeContentForm = ({ visibleSections, disabled, ...form }: Props) => (
  <FormSections
    order={HOME_SECTIONS}
    visibleSections={visibleSections}
    disabled={disabled}
    sections={{
      hero: <Hero {...form} />,
      welcome: <Welcome {...form} />,
      intro: <Intro {...form} />,
      cards: <Cards {...form} />,
      quality: <Quality {...form} />,
      elegance: <Elegance {...form} />,
      closing: <Closing {...form} />,
    }}
  />
);

/**
 * Has no switch and no rework: its title and subtitle are plain text fields. The buttons are not
 * edited here; the link to the theme page opens in a new tab, so that edits not yet saved in this
 * form stay in place.
 */
function Hero({ value, onChange, theme }: Props) {
  // Returns the props for a field by its name, so the value shown and the field changed can't
  // drift apart.
  const { text } = bindFields(value, onChange);
  return (
    <>
      <TextField label="Titolo principale" placeholder="es. Benvenuti a La Sartoria" {...text('heroTitle')} />
      <TextField
        label="Sottotitolo"
        placeholder="es. Pizza e specialità su misura"
        {...text('heroSubtitle')}
      />
      <SectionImageField
        label="Immagine di sfondo header (fullscreen)"
        cropSpec="hero16x9"
        hint="Foto orizzontale ampia (16:9 o 3:2), ~1920 px o più: interno, bancone o piatto in evidenza. Lascia spazio per titolo, sottotitolo e pulsante in alto; evita il soggetto principale troppo in basso."
        {...text('heroImageUrl')}
      />
      <PlainColorField
        label="Colore sfondo hero (quando non c'è immagine)"
        variant="hero"
        theme={theme}
        {...text('heroBgColor')}
      />
      <p className="help">
        I pulsanti dell’hero (testo, destinazione, colori, carattere e visibilità) si impostano in{' '}
        <Link to="/admin/site/theme" target="_blank">
          Tema → Sezione Benvenuti → Pulsanti
        </Link>
        .
      </p>
    </>
  );
}

/**
 * Title, text, colours and image sit inside the section's switch. The text can be rewritten by the
 * AI when the page supplies a welcome rework; reworks is optional, hence the optional access.
 */
function Welcome({ value, onChange, theme, reworks }: Props) {
  // The text and toggle helpers bind to the same content, but toggle is for the on/off field,
  // whose props are spread into OptionalSection.
  const { text, toggle } = bindFields(value, onChange);
  return (
    <OptionalSection label={SHOW} {...toggle('welcomeEnabled')}>
      <TextField label="Titolo" placeholder="es. Benvenuti" {...text('welcomeTitle')} />
      <ReworkedText
        rows={6}
        placeholder="Raccontate la vostra storia..."
        rework={reworks?.welcome}
        {...text('welcomeText')}
      />
      <div className="form-grid">
        <PlainColorField
          label="Colore sfondo colonna testo"
          fallback="#ffffff"
          theme={theme}
          {...text('welcomeBgColor')}
        />
        <PlainColorField label="Colore testo" theme={theme} {...text('welcomeTextColor')} />
      </div>
      <SectionImageField
        label="Immagine"
        cropSpec="portrait3x4"
        hint="Meglio verticale o quadrato (3:4, 4:5, 1:1): locale, squadra o dettaglio. Su desktop è metà larghezza accanto al testo; su mobile riempie lo schermo poi il testo scorre sopra (ritaglio centrato). Le panoramiche molto basse vengono tagliate parecchio."
        {...text('welcomeImageUrl')}
      />
    </OptionalSection>
  );
}

/**
 * The AI rework is tied to the main text alone; the subtitle is an ordinary field. Each of the two
 * texts has its own colour with its own fallback, so that a colour that isn't set can still be
 * shown as something sensible.
 */
function Intro({ value, onChange, theme, reworks }: Props) {
  const { text, toggle } = bindFields(value, onChange);
  return (
    <OptionalSection label={SHOW} {...toggle('introEnabled')}>
      <ReworkedText
        label="Testo di benvenuto"
        rows={4}
        placeholder="Descrivi il tuo ristorante in modo coinvolgente..."
        rework={reworks?.intro}
        {...text('introText')}
      />
      <TextField
        label="Sottotitolo sezione (es. claim qualità)"
        placeholder="es. Utilizziamo esclusivamente prodotti di altissima qualità"
        {...text('introSubtitle')}
      />
      <div className="form-grid">
        <PlainColorField label="Colore testo" fallback="#4b5563" theme={theme} {...text('introTextColor')} />
        <PlainColorField
          label="Colore sottotitolo"
          fallback="#6b7280"
          theme={theme}
          {...text('introSubtitleColor')}
        />
      </div>
    </OptionalSection>
  );
}

/**
 * Draws one group of fields for each card in the content. The switch is bound to the page content,
 * while the fields inside are bound to the single card.
 */
const Cards = ({ value, onChange, reworks }: Props) => (
  <OptionalSection label={SHOW} {...bindFields(value, onChange).toggle('cardsEnabled')}>
    {value.cards.map((card, index) => {
      // The binding works on one card, so its change handler gets a changed card and not a changed
      // page. withCard puts that card back at its index, and onChange then receives the whole home
      // content as in the other sections. Passing onChange directly would hand the page a lone
      // card.
      const { text } = bindFields(card, (changed) => onChange(withCard(value, index, changed)));
      // One rework rewrites all three cards, so its error is shown only once.
      const rework = reworks?.cards && { ...reworks.cards, error: index === 0 ? reworks.cards.error : '' };
      // The index serves as the key, which holds as long as cards are edited in place. If they
      // could be reordered or removed, React would match the inputs to the wrong cards.
      return (
        <fieldset key={index} className="site-editor__group">
          <legend>Card {index + 1}</legend>
          <SectionImageField
            label="Immagine"
            cropSpec="card4x3"
            hint="Area fissa circa 4:3: orizzontale o quadrata va bene. Scegli un soggetto chiaro (piatto, ingrediente, dettaglio servizio) e centrato; evita testo piccolo nell'immagine."
            {...text('imageUrl')}
          />
          <TextField label="Titolo" {...text('title')} />
          <ReworkedText rows={2} rework={rework} {...text('text')} />
        </fieldset>
      );
    })}
  </OptionalSection>
);

/**
 * Takes no theme because it has no colour fields. The image uses the portrait crop, as in the
 * welcome section, since it stands in a column beside the text.
 */
function Quality({ value, onChange, reworks }: Props) {
  const { text, toggle } = bindFields(value, onChange);
  return (
    <OptionalSection label={SHOW} {...toggle('qualityEnabled')}>
      <TextField label="Titolo" {...text('qualityTitle')} />
      <ReworkedText rows={4} rework={reworks?.quality} {...text('qualityText')} />
      <SectionImageField
        label="Immagine"
        cropSpec="portrait3x4"
        hint="Colonna immagine stretta accanto al testo (box ~860 px): preferisci verticale o quadrato (3:4, 1:1). Su schermi stretti l'immagine va sopra al testo con rapporto ~16:10. Soggetto centrale (cucina, materie prime, locale)."
        {...text('qualityImageUrl')}
      />
    </OptionalSection>
  );
}

/**
 * Built like the quality section, but with the wide parallax crop: the image lies behind the text
 * across the full width and is not a column next to it, whatever the label suggests.
 */
function Elegance({ value, onChange, reworks }: Props) {
  const { text, toggle } = bindFields(value, onChange);
  return (
    <OptionalSection label={SHOW} {...toggle('eleganceEnabled')}>
      <TextField label="Titolo" {...text('eleganceTitle')} />
      <ReworkedText rows={4} rework={reworks?.elegance} {...text('eleganceText')} />
      <SectionImageField
        label="Immagine laterale"
        cropSpec="parallaxWide"
        hint="Immagine a tutta larghezza come sfondo fisso (effetto parallax): orizzontale molto larga (16:9 o più panoramica), alta risoluzione. Atmosfera (luci, sala, tavola); evita dettagli troppo piccoli perché il testo bianco è in sovrapposizione."
        {...text('eleganceImageUrl')}
      />
    </OptionalSection>
  );
}

/**
 * The overlay uses SectionColorField directly and not PlainColorField, because an overlay needs
 * transparency: rgba(0,0,0,0.5) has to survive here, while the other colours of this form are
 * limited to opaque ones. ClosingButtonFields gets the whole value and onChange, since it handles
 * several fields by itself; its two placeholders go to the two buttons in order.
 */
function Closing({ value, onChange, theme, reworks }: Props) {
  const { text, toggle } = bindFields(value, onChange);
  return (
    <OptionalSection label={SHOW} {...toggle('closingEnabled')}>
      <SectionImageField
        label="Immagine di sfondo"
        cropSpec="banner16x9"
        hint="Banner orizzontale ampio (16:9 o simile), possibilmente con zone non chiarissime così titolo e testo con overlay restano leggibili. Stile invito finale: sala, tavola o esterno."
        {...text('closingImageUrl')}
      />
      <SectionColorField
        label="Overlay colore (es. rgba(0,0,0,0.5) oppure un colore pieno)"
        variant="overlay"
        fallback="#000000"
        hint="Usa rgba per trasparenza, es. rgba(0,0,0,0.6) o rgba(180,30,30,0.7)"
        theme={theme}
        {...text('closingOverlay')}
      />
      <TextField label="Titolo" placeholder="es. Vi aspettiamo" {...text('closingTitle')} />
      <ReworkedText
        rows={3}
        placeholder="es. Vi aspettiamo per offrirvi un viaggio culinario..."
        rework={reworks?.closing}
        {...text('closingText')}
      />
      <ClosingButtonFields
        value={value}
        onChange={onChange}
        placeholders={['es. Prenota un tavolo', 'es. Scopri il menu']}
      />
    </OptionalSection>
  );
}
