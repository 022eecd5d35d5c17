/*
 * Edits the name of a category or subcategory directly in its sheet. The typed text lives here,
 * while `useNameField` supplies the input's other properties and reports through the sheet's
 * shared outcome.
 */
import { useEffect, useRef, useState } from 'react';
import type { MenuSection } from '../../menu/categories/categoriesModel';
import { NEW_CATEGORY, NEW_SUB_CATEGORY, nounOf } from '../../menu/categories/sectionTexts';
import { useNameField } from '../../menu/categories/useNameField';
import type { SheetOutcome } from './useSheetOutcome';

interface MobileNameFieldProps {
  section: MenuSection;
  locked: boolean;
  outcome: SheetOutcome;
}

export function MobileNameField({ section, locked, outcome }: MobileNameFieldProps) {
  const [typed, setTyped] = useState<string>();
  const { onChange, readOnly, ...field } = useNameField(section, {
    typed,
    onType: setTyped,
    ...outcome.saved,
  });
  const input = useRef<HTMLInputElement>(null);
  // A section that still has one of the default names counts as unnamed. Its text is then
  // selected, so that the first key typed replaces it.
  const isUnnamed = section.name === NEW_CATEGORY || section.name === NEW_SUB_CATEGORY;
  useEffect(() => {
    if (!isUnnamed) return;
    // Wait for the next frame, otherwise the opening sheet would take the focus away again.
    const frame = requestAnimationFrame(() => {
      input.current?.focus();
      input.current?.select();
    });
    // Keeps a pending frame from moving the focus after the field has gone or the section has got
    // a real name.
    return () => cancelAnimationFrame(frame);
  }, [isUnnamed]);

  const label = `Nome ${nounOf(section)}`;
  return (
    <input
      {...field}
      ref={input}
      className="input"
      placeholder={label}
      aria-label={label}
      maxLength={255}
      readOnly={readOnly || locked}
      onChange={({ target }) => onChange(target.value)}
    />
  );
}
