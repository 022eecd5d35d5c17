import { summarizeClosing } from '../../site/editor/contentModel';
import { OptionalSection } from '../../site/editor/sectionFields';
import {
  clampSlideDuration,
  MENU_PAGE,
  SLIDESHOW_EFFECTS,
  type MenuPageContent,
} from '../../site/menu-page/menuPageContent';
import { menuPageCategoriesSummary, slideshowSummary } from '../../site/menu-page/menuPageSections';
import { VisibleCategoryChips } from '../../site/menu-page/MenuVisibleCategoriesSection';
import { useActiveCatalogue, type Catalogue } from '../../site/menu-page/useActiveCatalogue';
import { AsyncView } from '../../ui/AsyncView';
import { NumberField } from '../../ui/fields/NumberField';
import { MobileTabs } from '../MobileTabs';
import { MobileClosingSectionFields } from './MobileClosingSectionFields';
import { MobileContentEditor, useMobilePageEditor } from './MobileContentEditor';
import { MobileSiteDesktopHint } from './MobileHeroFields';

interface SheetProps {
  content: MenuPageContent;
  onChange: (fields: Partial<MenuPageContent>) => void;
}

export default function MobileSiteMenuScreen() {
  const editor = useMobilePageEditor(MENU_PAGE);
  const catalogue = useActiveCatalogue();
  const sheet = { content: editor.content, onChange: editor.change };
  return (
    <AsyncView query={catalogue} what="le categorie" loading="Caricamento…">
      {(active) => (
        <MobileContentEditor
          title="Menu del sito"
          saveLabel="Salva impostazioni"
          editor={editor}
          sections={[
            {
              title: 'Slideshow immagini',
              summary: slideshowSummary(editor.content),
              fields: <SlideshowSheet {...sheet} />,
            },
            {
              title: 'Categorie e sottocategorie visibili',
              summary: menuPageCategoriesSummary(editor.content, active.categories, active.subCategories),
              fields: <CategoriesSheet {...sheet} {...active} />,
            },
            {
              title: 'Sezione di chiusura',
              summary: summarizeClosing(editor.content),
              fields: <MobileClosingSectionFields {...sheet} />,
            },
          ]}
        />
      )}
    </AsyncView>
  );
}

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
