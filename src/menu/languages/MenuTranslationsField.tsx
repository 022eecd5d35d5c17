/*
 * Shows one input per offered language and lets staff type translations or have them made by AI,
 * for one language or for all at once. The parent owns the translations: typed text and finished
 * translations both go out through `onChange` as a full new value. The source text is first turned
 * into plain lines, and the same result decides whether translating is possible. Translating all
 * languages goes through a confirmation dialog, while the button of a single language starts at
 * once.
 */
import { useId, useState, type ReactNode } from 'react';
import { pluralize } from '../../core/text/values';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { toast } from '../../ui/notices';
import type { Translations } from '../categories/categoriesModel';
import type { MenuLocale } from './menuLanguages';
import type { TranslatedFieldKind } from './menuLanguagesApi';
import { asLines, isTranslated, translatableText } from './translatableText';
import { useTextTranslation } from './useTextTranslation';
import '../../styles/menu/menu-languages.css';

interface MenuTranslationsFieldProps {
  title?: string;
  /** The text in the venue's language. */
  sourceName: string;
  sourceLocale: string;
  /** The languages to offer. Renders nothing if there are none. */
  localeOptions: MenuLocale[];
  /**
   * May hold languages that aren't offered. They are kept, because each change is spread over the
   * whole value.
   */
  value: Translations;
  onChange: (translations: Translations) => void;
  /**
   * Counts as a name if left out. It is sent with each request and also decides whether the hint
   * explains lists.
   */
  fieldKind?: TranslatedFieldKind;
  multiline?: boolean;
  /** Replaces the usual hint. */
  hint?: ReactNode;
}

/** Translations of one text. Use the record's ID as the key, so that late translations don't reach another record. */
export function MenuTranslationsField(props: MenuTranslationsFieldProps) {
  const { title = 'Traduzioni del nome', sourceName, sourceLocale, localeOptions, value, onChange } = props;
  const { fieldKind = 'NAME', multiline = false, hint } = props;
  // Links the group to its title and, with the language code added, each label to its input, so
  // that several of these fields can be on one page.
  const id = useId();
  const [isAsking, setIsAsking] = useState(false);
  // Empty for a name of only spaces, and also for an editor's empty HTML such as `<p></p>`.
  const text = translatableText(sourceName);
  const { translating, translate } = useTextTranslation({
    text,
    sourceLocale,
    fieldKind,
    // Languages that failed or weren't requested keep their text. With `{ de: 'Suppe' }` and a new
    // `{ en: 'Soup' }`, the parent gets both.
    onTranslated: (translations) => onChange({ ...value, ...translations }),
    onFailed: toast.error,
  });
  const isBusy = translating.length > 0;
  // Without a source text only the translation buttons are locked. The inputs depend on `isBusy`
  // alone, so staff can still type translations by hand.
  const isLocked = isBusy || !text;
  const Control = multiline ? 'textarea' : 'input';

  // This has to stay below the hooks, because React needs the same hooks to run in the same order
  // on each render.
  if (localeOptions.length === 0) return null;
  return (
    <div className="menu-translations" role="group" aria-labelledby={id}>
      <div className="menu-translations__head">
        <span id={id} className="field__label">
          {title}
        </span>
        <button
          type="button"
          className="button button--line"
          disabled={isLocked}
          onClick={() => setIsAsking(true)}
        >
          {translating.length === 0 && '🤖 Traduci tutte con AI'}
          {translating.length === 1 && '⏳ Traduzione…'}
          {translating.length > 1 && '⏳ Traduzione parallela…'}
        </button>
      </div>
      <p className="field__hint">{hint ?? <UsualHint sourceLocale={sourceLocale} fieldKind={fieldKind} />}</p>

      {localeOptions.map((language) => {
        // The object is kept whole because `translating.includes(language)` compares by identity.
        // A copy with the same code would not show the "…" of a running translation.
        const { code, labelIt } = language;
        return (
          <div key={code} className="menu-translations__language">
            <label htmlFor={`${id}-${code}`}>
              {labelIt} ({code})
            </label>
            <button
              type="button"
              className="button button--quiet"
              title="Traduci questo nome con l'AI"
              aria-label={`AI: ${labelIt}`}
              disabled={isLocked}
              onClick={() => translate([language])}
            >
              {translating.includes(language) ? '…' : '🤖 AI'}
            </button>
            <Control
              id={`${id}-${code}`}
              className="input"
              lang={code}
              dir="auto"
              rows={multiline ? 4 : undefined}
              placeholder={`${multiline ? 'Testo' : 'Nome'} in ${labelIt}`}
              disabled={isBusy}
              value={asLines(value[code] ?? '')}
              onChange={({ target }) => onChange({ ...value, [code]: target.value })}
            />
          </div>
        );
      })}

      {isAsking && (
        <ConfirmDialog
          title={`Tradurre automaticamente in ${pluralize(localeOptions.length, 'lingua', 'lingue')}?`}
          confirm="Traduci"
          harmless
          onClose={() => setIsAsking(false)}
          onConfirm={() => {
            // Closes the question first, so that the progress on the buttons and the locked inputs
            // can be seen.
            setIsAsking(false);
            // Includes languages that already have a text, which is why the dialog warns that
            // existing translations are replaced.
            translate(localeOptions);
          }}
        >
          {isTranslated(value) && <p>Le traduzioni che ci sono già vengono sostituite.</p>}
        </ConfirmDialog>
      )}
    </div>
  );
}

/**
 * Adds a sentence about separated lists for ingredients and allergens. Other kinds get just the
 * general hint.
 */
function UsualHint({
  sourceLocale,
  fieldKind,
}: Pick<MenuTranslationsFieldProps, 'sourceLocale' | 'fieldKind'>) {
  return (
    <>
      Il nome principale nel form è nella lingua <b>{sourceLocale}</b>. Puoi tradurre una riga alla volta con
      «🤖 AI», oppure tutte insieme.
      {(fieldKind === 'INGREDIENTS' || fieldKind === 'ALLERGENS') && (
        <>
          {' '}
          Per elenchi separati da virgola o punto e virgola, l'AI è istruita a tradurre <b>ogni</b> voce senza
          saltarne alcuna.
        </>
      )}
    </>
  );
}
