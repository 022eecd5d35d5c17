/*
 * Shows a searchable checklist of languages and reports each tick to the parent. The selection
 * lives in `languages`, and the component keeps just the search text, so the parent must pass the
 * updated selection back for a tick to show.
 */
import { useId, useState } from 'react';
import { findLanguages, type MenuLanguages, type MenuLocale } from '../../menu/languages/menuLanguages';
import { CheckField } from '../../ui/fields/Field';
import { SearchCount } from '../../ui/reading/SearchCount';

interface ExtraLanguagesProps {
  all: MenuLocale[];
  languages: MenuLanguages;
  onChoose: (code: string, chosen: boolean) => void;
  label?: string;
  placeholder?: string;
}

/** The languages beside the default one, out of a long list. */
export function ExtraLanguages({
  all,
  languages,
  onChoose,
  label = 'Lingue aggiuntive nel menu pubblico',
  placeholder = 'Cerca lingua o codice…',
}: ExtraLanguagesProps) {
  // The label names the group through this id, and the search field through the derived one.
  const id = useId();
  const [search, setSearch] = useState('');
  // The search narrows only what is drawn: chosen languages that don't match stay chosen.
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
          // The default language is drawn ticked and can't be unticked, whether or not
          // `extraLocales` contains it. To change it, the parent has to pass another
          // `defaultLocale`.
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
