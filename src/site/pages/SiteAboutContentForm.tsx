/*
 * Renders the editing form of the About page: a hero, three story blocks and a closing part. The
 * form hands all sections to FormSections together with their order and the names to show. The
 * three blocks share one component, which builds its field names from the block's name and takes
 * its wording from a table. The form keeps no state: values come in through the props, and edits
 * go out through onChange.
 */
import { CheckField, DropdownField, TextField } from '../../ui/fields/Field';
import { bindFields } from '../editor/bindFields';
import { SectionColorField, SectionImageField } from '../editor/contentFields';
import { OptionalSection } from '../editor/OptionalSection';
import {
  FormSections,
  PageClosingFields,
  PageHeroFields,
  ReworkedText,
  type ContentFormProps,
} from '../editor/sectionFields';
import {
  ABOUT_PAGE_SECTIONS,
  ABOUT_TEXT_ADVISED_CHARS,
  ABOUT_TEXT_PLACEHOLDERS,
  type AboutBlock,
  type AboutPageContent,
  type AboutSection,
} from './aboutContent';

/**
 * Ties the shared form props to this page's content and section names, so a misspelt section or
 * field fails to compile.
 */
type Props = ContentFormProps<AboutPageContent, AboutSection>;

/**
 * What remains after taking out visibleSections and disabled is the value, its onChange, the theme
 * and the reworks, which are passed on to the sections as a group.
 */
export const SiteAboutContentForm = ({ visibleSections, disabled, ...form }: Props) => (
  <FormSections
    order={ABOUT_PAGE_SECTIONS}
    visibleSections={visibleSections}
    disabled={disabled}
    sections={{
      hero: (
        <PageHeroFields
          {...form}
          imageHint="Usa una foto orizzontale ampia (rapporto circa 16:9 o 3:2), possibilmente almeno ~1920 px di larghezza: sala, bancone, piatto in primo piano o atmosfera del locale. Lascia respiro in alto e al centro per titolo e pulsanti; evita soggetti importanti tagliati dal bordo basso."
        />
      ),
      sectionA: <Block block="sectionA" {...form} />,
      sectionB: <Block block="sectionB" {...form} />,
      sectionC: <Block block="sectionC" {...form} />,
      closing: (
        <PageClosingFields
          {...form}
          rework={form.reworks?.closing}
          imageHint="Foto orizzontale molto larga (16:9 o più panoramica), buona risoluzione: ambiente, tavola o esterno. Il testo bianco sta sopra con overlay scuro — scegli zone non troppo chiare o uniformi così il contrasto resta leggibile."
        />
      ),
    }}
  />
);

/**
 * Base wording for a story block; the other blocks spread it and replace just the texts that
 * differ.
 */
const STORY_TEXTS = {
  wideLabel: 'Solo testo a tutta larghezza (nessuna immagine affiancata)',
  imageHint:
    'Con immagine affiancata al testo: preferisci formato verticale o quadrato (es. 3:4, 4:5, 1:1) — team, cucina, interno. Su mobile occupa tutto lo schermo in altezza; su desktop circa metà pagina. Le panoramiche molto basse e larghe vengono ritagliate molto.',
  layoutHint:
    "Con la prima opzione compare l'immagine affiancata al testo. Con la seconda vedi solo il blocco testo a tutta larghezza. Su mobile il testo resta una colonna.",
};

/**
 * Section B changes the wide label and the layout hint, section C the image hint and the layout
 * hint. The overrides come after the spread, because in the reverse order the base texts would
 * replace them.
 */
const BLOCK_TEXTS: Record<AboutBlock, typeof STORY_TEXTS> = {
  sectionA: STORY_TEXTS,
  sectionB: {
    ...STORY_TEXTS,
    wideLabel: 'Solo testo nel riquadro (nessuna immagine affiancata)',
    layoutHint:
      "Come la sezione A — dal 2026-08-11 i due blocchi hanno lo stesso identico layout: con «wide» non viene mostrata l'immagine affiancata nel sito.",
  },
  sectionC: {
    ...STORY_TEXTS,
    imageHint:
      'Come la sezione A a tutta larghezza: verticale o quadrato (3:4, 4:5, 1:1) funzionano bene; soggetto sala, team o dettaglio. Su mobile schermo intero, su desktop colonna alta accanto al testo.',
    layoutHint: "Come la sezione A: con «wide» non viene mostrata l'immagine affiancata nel sito.",
  },
};

/**
 * Works for a block only if the content has its fields under the block's name plus a fixed ending.
 * For sectionB these are sectionBEnabled, sectionBTitle, sectionBText, sectionBBgColor and so on.
 * Renaming one of the endings means changing the content model and this component together.
 */
function Block({ block, value, onChange, theme, reworks }: Props & { block: AboutBlock }) {
  // Both helpers take a field name and return props to spread into an input: text for string
  // fields, toggle for switches.
  const { text, toggle } = bindFields(value, onChange);
  const { wideLabel, imageHint, layoutHint } = BLOCK_TEXTS[block];
  // Bound once and used twice: the text field gets the props, and the counter reads the length of
  // the current value, so the two agree on each render.
  const story = text(`${block}Text`);
  // A block without an advised length gets no counter. With 600 advised, a text of 600 characters
  // is still fine, while 650 gets the too-long class and a message that it is 50 over. The length
  // is that of the JavaScript string, so spaces and line breaks count, and many emoji count as
  // two.
  const advised = ABOUT_TEXT_ADVISED_CHARS[block];
  return (
    <OptionalSection {...toggle(`${block}Enabled`)}>
      <TextField label="Titolo" {...text(`${block}Title`)} />
      <ReworkedText
        rows={5}
        placeholder={ABOUT_TEXT_PLACEHOLDERS[block]}
        rework={reworks?.[block]}
        hint={advised && <AboutTextCounter count={story.value.length} advised={advised} />}
        {...story}
      />
      <div className="form-grid">
        <SectionColorField
          label="Colore sfondo testo"
          fallback="#ffffff"
          theme={theme}
          {...text(`${block}BgColor`)}
        />
        <SectionColorField label="Colore testo" theme={theme} {...text(`${block}TextColor`)} />
      </div>
      <OptionalSection label="Mostra immagine" {...toggle(`${block}ShowImage`)}>
        <SectionImageField
          label="Immagine"
          cropSpec="portrait3x4"
          hint={imageHint}
          {...text(`${block}ImageUrl`)}
        />
        <CheckField label="Immagine a sinistra" {...toggle(`${block}ImageLeft`)} />
      </OptionalSection>
      <DropdownField label="Testo su schermi larghi" hint={layoutHint} {...text(`${block}TextLayout`)}>
        <option value="twoCol">
          Immagine + testo affiancati (desktop: testo leggibile su una colonna nel riquadro)
        </option>
        <option value="wide">{wideLabel}</option>
      </DropdownField>
    </OptionalSection>
  );
}

/** Only a recommendation: longer texts can be saved, too. */
const AboutTextCounter = ({ count, advised }: { count: number; advised: number }) => (
  <span className={count > advised ? 'site-editor__too-long' : undefined}>
    {count} / {advised} caratteri consigliati
    <span className="site-editor__advice" aria-live="polite">
      {count > advised &&
        `Sei oltre di ${count - advised}: puoi salvare lo stesso, ma accanto alla foto il testo sbilancia il blocco. Consigliamo di restare entro ${advised}.`}
    </span>
  </span>
);
