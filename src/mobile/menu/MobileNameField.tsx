import { useState } from 'react';
import type { MenuSection } from '../../menu/categoriesModel';
import { nounOf } from '../../menu/sectionTexts';
import { useNameField } from '../../menu/useNameField';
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
  const label = `Nome ${nounOf(section)}`;
  return (
    <input
      {...field}
      className="input"
      placeholder={label}
      aria-label={label}
      maxLength={255}
      readOnly={readOnly || locked}
      onChange={({ target }) => onChange(target.value)}
    />
  );
}
