/*
 * Lets staff edit the colours and the background image of one sub-category. Each field shows one
 * value from the shared options and hands back a patch with just that key, so the fields don't
 * overwrite each other. Only the button calls save.
 */
import { ColorField } from '../ui/ColorField';
import { BackgroundImageField } from './BackgroundImageField';
import type { SubCategory } from './categoriesModel';
import { useSectionOptions, type OptionsPanelActions } from './useSectionOptions';

/** How the public menu shows a sub-category. */
export function SubCategoryOptionsPanel({
  subCategory,
  busy,
  onSave,
}: OptionsPanelActions & { subCategory: SubCategory }) {
  // The hook holds the edited options and gets onSave, so save needs no arguments from the button.
  const { options, change, save } = useSectionOptions(subCategory, onSave);

  // While busy is true, only the button is disabled. The fields get no such flag, so the options
  // can still change during that time.
  return (
    <div className="menu-options">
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
      <button type="button" className="button button--main" disabled={busy} onClick={() => void save()}>
        Salva opzioni sottocategoria
      </button>
    </div>
  );
}
