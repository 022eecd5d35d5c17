import { useQuery } from '@tanstack/react-query';
import { categoriesQuery, subCategoriesQuery } from '../../menu/catalogueQueries';
import type { Category, SubCategory } from '../../menu/categories/categoriesModel';
import { summarizeClosing } from '../../site/editor/contentModel';
import { OptionalSection } from '../../site/editor/sectionFields';
import {
  clampSlideDuration,
  MENU_PAGE,
  SLIDESHOW_EFFECTS,
  type IdChoice,
  type MenuPageContent,
} from '../../site/menu-page/menuPageContent';
import { menuPageCategoriesSummary, slideshowSummary } from '../../site/menu-page/menuPageSections';
import { isChosen, toggleChoice } from '../../site/menu-page/visibleItems';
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

interface Catalogue {
  categories: Category[];
  subCategories: SubCategory[];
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

function useActiveCatalogue() {
  const categories = useQuery({ ...categoriesQuery, staleTime: 0 });
  const subCategories = useQuery({ ...subCategoriesQuery, staleTime: 0 });
  return {
    data: categories.data &&
      subCategories.data && {
        categories: categories.data.filter(({ active }) => active),
        subCategories: subCategories.data.filter(({ active }) => active),
      },
    error: categories.error ?? subCategories.error,
    refetch: () => Promise.all([categories.refetch(), subCategories.refetch()]),
  };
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

function CategoriesSheet({ content, onChange, categories, subCategories }: SheetProps & Catalogue) {
  if (categories.length === 0) {
    return <p className="help">Nessuna categoria trovata. Se ne crea una dal gestionale, in «Categorie».</p>;
  }
  const { visibleCategories, visibleSubCategories } = content;
  return (
    <>
      <p className="help">
        Deseleziona le categorie e sottocategorie che non vuoi mostrare sul sito pubblico. Una sottocategoria
        nascosta non compare anche se la categoria è visibile.
      </p>
      <ChipGroup
        label="Categorie"
        items={categories}
        choice={visibleCategories}
        onToggle={(id) => onChange({ visibleCategories: toggleChoice(visibleCategories, id, categories) })}
      />
      {categories.map((category) => (
        <ChipGroup
          key={category.id}
          label={`Sottocategorie di «${category.name}»`}
          items={subCategories.filter(({ categoryId }) => categoryId === category.id)}
          choice={visibleSubCategories}
          onToggle={(id) =>
            onChange({ visibleSubCategories: toggleChoice(visibleSubCategories, id, subCategories) })
          }
        />
      ))}
    </>
  );
}

interface ChipGroupProps {
  label: string;
  items: { id: number; name: string }[];
  choice: IdChoice;
  onToggle: (id: number) => void;
}

const ChipGroup = ({ label, items, choice, onToggle }: ChipGroupProps) =>
  items.length > 0 && (
    <fieldset className="site-editor__group">
      <legend>{label}</legend>
      <div className="cluster">
        {items.map(({ id, name }) => (
          <button
            key={id}
            type="button"
            className="chip"
            aria-pressed={isChosen(choice, id)}
            onClick={() => onToggle(id)}
          >
            {isChosen(choice, id) && <span aria-hidden="true">✓</span>} {name}
          </button>
        ))}
      </div>
    </fieldset>
  );
