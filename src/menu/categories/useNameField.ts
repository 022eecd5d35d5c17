import { useState, type KeyboardEvent } from 'react';
import { isTranslated } from '../languages/translatableText';
import type { MenuSection } from './categoriesModel';
import { useSectionUpdate, type Outcome } from './useSectionActions';

interface NameFieldOptions extends Outcome {
  /** What has been typed and is not saved yet. */
  typed: string | undefined;
  onType: (name: string | undefined) => void;
  /** The field was left empty. It shows the saved name again. */
  onEmpty?: () => void;
}

/** A section's name as a field that saves when it is left. What could not be saved stays in it. */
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
    // A refused name stays marked, or it would pass for the saved one once the notice has gone.
    'aria-invalid': isRefused,
    onChange: onType,
    onBlur: () => void leave(),
    onKeyDown: ({ key, currentTarget }: KeyboardEvent<HTMLInputElement>) => {
      if (key === 'Enter') currentTarget.blur();
    },
  };
}
