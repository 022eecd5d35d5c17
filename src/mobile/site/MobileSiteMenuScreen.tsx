/*
 * Edits the site's menu page on the phone: the slideshow, the visible categories and the closing
 * section. The page content comes from the page editor, the categories from a separate query. The
 * slideshow and closing sheets therefore don't depend on the catalogue, and only the categories
 * sheet waits for it. The sheets share the same content and change handler.
 */
import { summarizeClosing } from '../../site/editor/contentModel';
import { OptionalSection } from '../../site/editor/OptionalSection';
import { usePageEditor } from '../../site/editor/usePageEditor';
import {
  clampSlideDuration,
  MENU_PAGE,
  SLIDESHOW_EFFECTS,
  type MenuPageContent,
} from '../../site/menu-page/menuPageContent';
import { menuPageCategoriesSummary, slideshowSummary } from '../../site/menu-page/menuPageSections';
import { useActiveCatalogue, type Catalogue } from '../../site/menu-page/useActiveCatalogue';
import { VisibleCategoryChips } from '../../site/menu-page/VisibleCategoryChips';
import { AsyncView } from '../../ui/reading/AsyncView';
import { NumberField } from '../../ui/fields/NumberField';
import { MobileTabs } from '../MobileTabs';
import { MobileClosingSectionFields } from './MobileClosingSectionFields';
import { MobileContentEditor, ON_THE_PHONE } from './MobileContentEditor';
import { MobileSiteDesktopHint } from './MobileHeroFields';

/**
 * What a sheet needs: the whole page content to read, and a handler that accepts a part of it, so
 * a sheet can send `{ effect }` without repeating the other fields.
 */
interface SheetProps {
  content: MenuPageContent;
  onChange: (fields: Partial<MenuPageContent>) => void;
}

export default function MobileSiteMenuScreen() {
  const editor = usePageEditor(MENU_PAGE, ON_THE_PHONE);
  // Loaded apart from the page content, so a failure here shows up only in the categories sheet,
  // in its summary and in its AsyncView.
  const catalogue = useActiveCatalogue();
  const { content } = editor;
  // Spread into the three sheets, so they read the same content and write through the same
  // function.
  const sheet = { content, onChange: editor.change };
  // The categories summary tests the data first, so a query that holds both older data and an
  // error still gets a computed summary. With an error and no data it says that the categories
  // weren't loaded, and with neither it stays empty. The slideshow sheet owns three names because
  // the switch, the effect and the duration are all edited in it.
  return (
    <MobileContentEditor
      title="Menu del sito"
      saveLabel="Salva impostazioni"
      editor={editor}
      sections={[
        {
          title: 'Slideshow immagini',
          owns: ['slideshow', 'effect', 'duration'],
          summary: slideshowSummary(content),
          fields: <SlideshowSheet {...sheet} />,
        },
        {
          title: 'Categorie e sottocategorie visibili',
          owns: ['visible'],
          summary: catalogue.data
            ? menuPageCategoriesSummary(content, catalogue.data.categories, catalogue.data.subCategories)
            : catalogue.error
              ? 'Categorie non caricate'
              : '',
          fields: (
            <AsyncView query={catalogue} what="le categorie">
              {(active) => <CategoriesSheet {...sheet} {...active} />}
            </AsyncView>
          ),
        },
        {
          title: 'Sezione di chiusura',
          owns: ['closing'],
          summary: summarizeClosing(content),
          fields: <MobileClosingSectionFields {...sheet} />,
        },
      ]}
    />
  );
}

/**
 * The content keeps the duration in milliseconds, while the field works in seconds: 4500 is shown
 * as 4.5, and entering 6 passes 6 * 1000 = 6000 to `clampSlideDuration`. If the field reports
 * undefined, the default turns it into 0, so the clamp gets a number and decides what is stored.
 */
const SlideshowSheet = ({ content, onChange }: SheetProps) => (
  <OptionalSection
    label="Slideshow attivo"
    checked={content.slideshowEnabled}
    onChange={(slideshowEnabled) => onChange({ slideshowEnabled })}
  >
    <div className="field">
      <p className="field__label">Effetto</p>
      <MobileTabs
        label="Effetto"
        options={SLIDESHOW_EFFECTS}
        value={content.effect}
        onChange={(effect) => onChange({ effect })}
      />
    </div>
    <NumberField
      label="Durata di ogni slide (secondi)"
      decimals={1}
      value={content.duration / 1000}
      onChange={(seconds = 0) => onChange({ duration: clampSlideDuration(seconds * 1000) })}
    />
    <MobileSiteDesktopHint />
  </OptionalSection>
);

/**
 * Takes the catalogue as the rest of its props, after `content` and `onChange`, and hands it on
 * whole to the chips. It is drawn only when AsyncView has the catalogue to give, so an empty list
 * here means that there are no categories, not that they are still loading. In that case it says
 * where to create one.
 */
const CategoriesSheet = ({ content, onChange, ...catalogue }: SheetProps & Catalogue) =>
  catalogue.categories.length === 0 ? (
    <p className="help">Nessuna categoria trovata. Se ne crea una dal gestionale, in «Categorie».</p>
  ) : (
    <>
      <p className="help">
        Deseleziona le categorie e sottocategorie che non vuoi mostrare sul sito pubblico. Una sottocategoria
        nascosta non compare anche se la categoria è visibile.
      </p>
      <VisibleCategoryChips value={content} onChange={onChange} {...catalogue} />
    </>
  );
