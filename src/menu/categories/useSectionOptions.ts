import { useState } from 'react';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
import { useEdits, type Edits } from '../../ui/forms/useEdits';
import type { SectionChanges } from './categoriesModel';

/** Props that a section's row passes to its options panel. */
export interface OptionsPanelActions {
  busy: boolean;
  /** Resolves with true if the changes were saved. */
  onSave: (changes: SectionChanges) => Promise<boolean>;
}

/** Edits the options of a section. Only changed fields are kept and sent; the others follow the record. */
export function useSectionOptions<Section extends SectionChanges>(
  section: Section,
  onSave: OptionsPanelActions['onSave'],
) {
  const edits = useEdits(section, 0, useState<Edits>());
  const options = edits.form as Section;
  return {
    options,
    change: edits.change as (changes: SectionChanges) => void,
    save: async () => {
      if (await onSave(withoutUnchanged(options, section))) edits.saved(options, true);
    },
  };
}
