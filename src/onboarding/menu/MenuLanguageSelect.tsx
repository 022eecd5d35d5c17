/*
 * Lets the user choose the main language of the menu and updates the list of extra languages in
 * the same change.
 */
import { useQuery } from '@tanstack/react-query';
import { withDefaultLocale } from '../../menu/languages/menuLanguages';
import { menuLocalesQuery } from '../../menu/languages/menuLanguagesApi';
import { DropdownField } from '../../ui/fields/Field';
import type { MenuStepProps } from './menuStepProps';

/**
 * Stands in for the list of languages while it is loading, or if it comes back empty, so the field
 * has something to offer.
 */
const ITALIAN = [{ code: 'it', labelIt: 'Italiano' }];

/** The language in which the menu is written. Choosing it removes it from the languages of the translations. */
export function MenuLanguageSelect({ form, change, disabled }: MenuStepProps & { disabled?: boolean }) {
  const { data: all = [] } = useQuery(menuLocalesQuery);
  const { menuDefaultLocale: current, menuLocales } = form;
  // If the current language isn't among these, the field adds an option that shows its bare code.
  // With 'de' chosen and only Italian listed, 'de' stays visible and selected.
  const listed = all.length > 0 ? all : ITALIAN;

  function choose(code: string): void {
    // Both values come from one calculation and are stored together, so the form never holds a new
    // main language with the old extras.
    const next = withDefaultLocale({ defaultLocale: current, extraLocales: menuLocales }, code);
    change({ menuDefaultLocale: next.defaultLocale, menuLocales: next.extraLocales });
  }

  return (
    <DropdownField label="Lingua principale del menu" value={current} disabled={disabled} onChange={choose}>
      {listed.every(({ code }) => code !== current) && <option value={current}>{current}</option>}
      {listed.map(({ code, labelIt }) => (
        <option key={code} value={code}>
          {labelIt} ({code})
        </option>
      ))}
    </DropdownField>
  );
}
