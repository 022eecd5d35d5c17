import { useState, type KeyboardEvent } from 'react';
import { isTranslated } from '../languages/translatableText';
import type { MenuSection } from './categoriesModel';
import { useSectionUpdate, type Outcome } from './useSectionActions';

interface NameFieldOptions extends Outcome {
  /** The unsaved name. Undefined if nothing was typed. */
  typed: string | undefined;
  onType: (name: string | undefined) => void;
  /** Called when the field was left empty. It then shows the saved name again. */
  onEmpty?: () => void;
}

/** A section's name field, which saves when it loses the focus. If saving fails, the typed name stays. */
export function useNameField(section: MenuSection, options: NameFieldOptions) {
  const { typed, onType, onEmpty, ...outcome } = options;
  const [isRefused, setRefused] = useState(false);
  function settle(): void {
    setRefused(false);
    onType(undefined);
  }
  const renaming = useSectionUpdate(
    section,
    {
      failed: 'Nome non salvato.',
      done: isTranslated(section.nameTranslations)
        ? 'Nome salvato. Nelle altre lingue resta quello di prima: si cambia dal gestionale, nelle opzioni.'
        : undefined,
    },
    {
      ...outcome,
      onDone() {
        settle();
        outcome.onDone?.();
      },
    },
  );

  async function leave(): Promise<void> {
    const name = typed?.trim();
    if (name === undefined) return;
    if (name === '') onEmpty?.();
    if (name === '' || name === section.name) settle();
    else if (!(await renaming.run({ name }))) setRefused(true);
  }

  return {
    value: typed ?? section.name,
    readOnly: renaming.busy,
    // Keep a refused name marked, otherwise it looks saved once the error notice is gone.
    'aria-invalid': isRefused,
    onChange: onType,
    onBlur: () => void leave(),
    onKeyDown: ({ key, currentTarget }: KeyboardEvent<HTMLInputElement>) => {
      if (key === 'Enter') currentTarget.blur();
    },
  };
}
