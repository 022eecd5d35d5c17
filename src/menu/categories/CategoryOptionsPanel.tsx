/*
 * Collects a category's background image, panel colour, kitchen station and translated names in
 * one form. The fields read from a shared options object and report edits through change, and
 * nothing goes to onSave until the button calls save. The row that opens the panel supplies both
 * busy and onSave.
 */
import { ColorField } from '../../ui/fields/ColorField';
import { BackgroundImageField } from './BackgroundImageField';
import type { Category } from './categoriesModel';
import { KitchenStationField } from './KitchenStationField';
import { MenuTranslationsField } from '../languages/MenuTranslationsField';
import { useMenuI18nEditorOptions } from '../languages/useMenuI18nEditorOptions';
import { useSectionOptions, type OptionsPanelActions } from './useSectionOptions';

/** Options for how the public menu shows a category, and for the kitchen station that prepares its dishes. */
export function CategoryOptionsPanel({
  category,
  busy,
  onSave,
}: OptionsPanelActions & { category: Category }) {
  // Each field below passes change an object with just its own property, for example only
  // backgroundColor, and relies on the hook to keep the others.
  const { options, change, save } = useSectionOptions(category, onSave);
  // The category's own name is the text to translate, so it is paired with the default locale as
  // its source language.
  const { localeOptions, defaultLocale } = useMenuI18nEditorOptions();

  return (
    <div className="menu-options">
      <BackgroundImageField
        label="Immagine di sfondo (menu pubblico)"
        hint="Opzionale. Sfondo del pulsante categoria nel menu pubblico."
        slot="menuCategoryButton"
        value={options.backgroundImageUrl}
        onChange={(backgroundImageUrl) => change({ backgroundImageUrl })}
      />
      <ColorField
        label="Colore pannello contenuto"
        placeholder="es. #f3f4f6"
        standBy="#ffffff"
        value={options.backgroundColor}
        onChange={(backgroundColor) => change({ backgroundColor })}
      />
      <KitchenStationField value={options.kdsStation} onChange={(kdsStation) => change({ kdsStation })} />
      <MenuTranslationsField
        sourceName={category.name}
        sourceLocale={defaultLocale}
        localeOptions={localeOptions}
        value={options.nameTranslations}
        onChange={(nameTranslations) => change({ nameTranslations })}
      />
      <button type="button" className="button button--main" disabled={busy} onClick={() => void save()}>
        Salva opzioni categoria
      </button>
    </div>
  );
}
