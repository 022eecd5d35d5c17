/*
 * Offers two form fields for the languages of a menu: a dropdown for the default and a searchable
 * list of checkboxes for the others. The selection belongs to the caller: it comes in as
 * `languages`, and each choice goes out through `onChoose`. The search text is the only state kept
 * here.
 */
import { useId, useState } from 'react';
import { CheckField, DropdownField } from '../../ui/fields/Field';
import { SearchCount } from '../../ui/reading/SearchCount';
import { findLanguages, type MenuLanguages, type MenuLocale } from './menuLanguages';
import '../../styles/menu/menu-languages.css';

interface LanguagesProps {
  all: MenuLocale[];
  languages: MenuLanguages;
  label?: string;
}

/** The language in which staff write the menu. */
export const DefaultLanguageField = ({
  all,
  languages,
  label = 'Lingua predefinita (nomi nel pannello)',
  onChoose,
}: LanguagesProps & { onChoose: (code: string) => void }) => (
  <DropdownField label={label} value={languages.defaultLocale} onChange={onChoose}>
    {all.map(({ code, labelIt }) => (
      <option key={code} value={code}>
        {labelIt} ({code})
      </option>
    ))}
  </DropdownField>
);

/**
 * Here `onChoose` also says whether the language was ticked or unticked, since several can be
 * chosen; the dropdown passes just the code.
 */
interface ExtraLanguagesProps extends LanguagesProps {
  onChoose: (code: string, chosen: boolean) => void;
  placeholder?: string;
}

/** The languages in addition to the default one. */
export function ExtraLanguages({
  all,
  languages,
  onChoose,
  label = 'Lingue aggiuntive nel menu pubblico',
  placeholder = 'Cerca lingua o codice…',
}: ExtraLanguagesProps) {
  // One generated id ties the label to both the group and the search box, and keeps them apart
  // from a second list on the same page.
  const id = useId();
  const [search, setSearch] = useState('');
  // The search narrows what is shown, not what is chosen: a ticked language that doesn't match
  // disappears from view but stays in `extraLocales`.
  const found = findLanguages(all, search);

  return (
    <div className="field" role="group" aria-labelledby={id}>
      <label id={id} className="field__label" htmlFor={`${id}-search`}>
        {label}
      </label>
      <input
        id={`${id}-search`}
        type="search"
        className="input"
        placeholder={placeholder}
        value={search}
        onChange={({ target }) => setSearch(target.value)}
      />
      <SearchCount found={found.length} />
      <ul className="site-languages__list">
        {found.map(({ code, labelIt }) => {
          // The default language is shown ticked and locked, whether or not it is in
          // `extraLocales`. With `it` as default and `en` as extra, both are ticked and only `en`
          // can be unticked.
          const isDefault = code === languages.defaultLocale;
          return (
            <li key={code}>
              <CheckField
                label={
                  <>
                    {labelIt} <span className="soft">({code})</span>
                    {isDefault && ' — predefinita'}
                  </>
                }
                checked={isDefault || languages.extraLocales.includes(code)}
                disabled={isDefault}
                onChange={(chosen) => onChoose(code, chosen)}
              />
            </li>
          );
        })}
        {found.length === 0 && <li className="soft">Nessuna lingua per «{search.trim()}».</li>}
      </ul>
    </div>
  );
}
