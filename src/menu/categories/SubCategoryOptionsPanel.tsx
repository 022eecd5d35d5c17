/*
 * Lets staff edit how one subcategory appears in the public menu. Every field shows a value from
 * the draft that `useSectionOptions` holds and hands back a single changed property through
 * `change`, so the panel has no state of its own. Nothing leaves the panel until the button calls
 * `save`, which passes the changed fields to `onSave`. On that way, `withCleanPreface` converts
 * the preface.
 */
import { toFormattedHtml } from '../../core/text/description';
import { AdminMiniRichText } from '../../ui/rich-text/AdminMiniRichText';
import { ColorField } from '../../ui/fields/ColorField';
import { BackgroundImageField } from './BackgroundImageField';
import type { SectionChanges, SubCategory } from './categoriesModel';
import { MenuTranslationsField } from '../languages/MenuTranslationsField';
import { useMenuI18nEditorOptions } from '../languages/useMenuI18nEditorOptions';
import { useSectionOptions, type OptionsPanelActions } from './useSectionOptions';

/** Options for how the public menu shows a subcategory. */
export default function SubCategoryOptionsPanel({
  subCategory,
  busy,
  onSave,
}: OptionsPanelActions & { subCategory: SubCategory }) {
  // The draft keeps the preface as the editor delivers it; the conversion happens here, just
  // before the parent gets the changes. The parent's boolean must be returned, because `save`
  // marks the edits as saved only if it is true.
  const { options, change, save } = useSectionOptions(subCategory, (changes) =>
    onSave(withCleanPreface(changes)),
  );
  // Both translation fields below share these languages. The one for the name translates the saved
  // name, while the one for the preface translates the draft, so it follows what is being typed.
  const { localeOptions, defaultLocale } = useMenuI18nEditorOptions();
  const languages = { sourceLocale: defaultLocale, localeOptions };

  return (
    <div className="menu-options">
      <div className="menu-options__wide">
        <AdminMiniRichText
          label="Prefazione (menu pubblico)"
          placeholder="Testo opzionale sotto il pulsante sottocategoria"
          backgroundColor={options.prefaceBackgroundColor}
          value={options.preface}
          onChange={(preface) => change({ preface })}
        />
      </div>
      <ColorField
        label="Sfondo prefazione"
        placeholder="es. #fff3cd"
        standBy="#ffffff"
        value={options.prefaceBackgroundColor}
        onChange={(prefaceBackgroundColor) => change({ prefaceBackgroundColor })}
      />
      <ColorField
        label="Colore testo prefazione"
        placeholder="es. #1a1a1a"
        standBy="#6b7280"
        value={options.prefaceColor}
        onChange={(prefaceColor) => change({ prefaceColor })}
      />
      <BackgroundImageField
        label="Immagine di sfondo (menu pubblico)"
        hint="Opzionale. Sfondo del pulsante sottocategoria."
        slot="menuSubcategoryButton"
        value={options.backgroundImageUrl}
        onChange={(backgroundImageUrl) => change({ backgroundImageUrl })}
      />
      <ColorField
        label="Colore pannello piatti"
        placeholder="es. #f3f4f6"
        standBy="#ffffff"
        value={options.backgroundColor}
        onChange={(backgroundColor) => change({ backgroundColor })}
      />
      <MenuTranslationsField
        {...languages}
        sourceName={subCategory.name}
        value={options.nameTranslations}
        onChange={(nameTranslations) => change({ nameTranslations })}
      />
      <MenuTranslationsField
        {...languages}
        title="Traduzioni prefazione"
        fieldKind="DESCRIPTION"
        multiline
        sourceName={options.preface}
        value={options.prefaceTranslations}
        onChange={(prefaceTranslations) => change({ prefaceTranslations })}
      />
      <button type="button" className="button button--main" disabled={busy} onClick={() => void save()}>
        Salva opzioni sottocategoria
      </button>
    </div>
  );
}

/**
 * An absent preface means that it wasn't changed, so the key must not be added, or the update
 * would write a preface that nobody edited. For example, { prefaceColor: '#1a1a1a' } passes
 * through as it is. An emptied preface is '', not undefined, so it counts as a change and is
 * converted and sent.
 */
const withCleanPreface = (changes: SectionChanges): SectionChanges =>
  changes.preface === undefined ? changes : { ...changes, preface: toFormattedHtml(changes.preface) };
