/*
 * Shows a translation editor for each translatable text of the dish, in every extra menu language
 * that is configured. The source text and its translations are both read from the form, and edits
 * return through change as a patch for one text. The panel's subtitle normally lists the
 * languages, but becomes a warning when the text was changed and its translations weren't.
 */
import { pluralize } from '../../core/text/values';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import type { DishFieldsProps } from './DishFactFields';
import { MenuTranslationsField } from '../languages/MenuTranslationsField';
import { useMenuI18nEditorOptions } from '../languages/useMenuI18nEditorOptions';
import { hasOldTranslations } from './dishForm';
import type { DishEditor } from './useDishEditor';

/**
 * Each text value must match a form field that has a twin ending in Translations: 'name' is edited
 * through form.name and form.nameTranslations. The keys are built from these strings, so as const
 * is needed to keep them as exact literal types.
 */
const TEXTS = [
  { text: 'name', title: undefined, fieldKind: 'NAME' },
  { text: 'description', title: 'Traduzioni della descrizione', fieldKind: 'DESCRIPTION' },
  { text: 'ingredients', title: 'Traduzioni degli ingredienti', fieldKind: 'INGREDIENTS' },
  { text: 'allergens', title: 'Traduzioni della nota allergeni', fieldKind: 'ALLERGENS' },
  {
    text: 'rawMaterialsInfo',
    title: 'Traduzioni — informazioni su materie prime',
    fieldKind: 'RAW_MATERIALS',
  },
] as const;

/** Translations of a dish's texts. Collapsed at first, because they are long and rarely changed. */
export function DishTranslationFields({ form, typed, change }: DishFieldsProps & Pick<DishEditor, 'typed'>) {
  const { localeOptions, defaultLocale } = useMenuI18nEditorOptions();
  // With no extra language there is nothing to translate into, so a hint on where to add one
  // replaces the panel.
  if (localeOptions.length === 0)
    return (
      <p className="field__hint">
        Per aggiungere traduzioni, configura almeno una lingua aggiuntiva in <b>Sito web → Lingue del menu</b>
        .
      </p>
    );
  // The name gets a single-line editor, and the other texts multiline ones.
  return (
    <AdminCollapsiblePanel
      compact
      headingLevel={3}
      title="Traduzioni"
      subtitle={
        hasOldTranslations(form, typed)
          ? '⚠️ Hai cambiato il testo, ma le traduzioni sono quelle di prima: rileggile.'
          : localeOptions.map(({ labelIt }) => labelIt).join(', ')
      }
      count={localeOptions.length}
      countAriaLabel={pluralize(localeOptions.length, 'lingua', 'lingue')}
    >
      <div className="dish-form__texts">
        {TEXTS.map(({ text, title, fieldKind }) => (
          <MenuTranslationsField
            key={text}
            title={title}
            fieldKind={fieldKind}
            multiline={text !== 'name'}
            sourceName={form[text]}
            sourceLocale={defaultLocale}
            localeOptions={localeOptions}
            value={form[`${text}Translations`]}
            onChange={(translations) => change({ [`${text}Translations`]: translations })}
          />
        ))}
      </div>
    </AdminCollapsiblePanel>
  );
}
