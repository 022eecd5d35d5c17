import { useState } from 'react';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
import { useEdits, type Edits } from '../../ui/forms/useEdits';
import type { SectionChanges } from './categoriesModel';

/** How an options panel hands its changes to the row that it belongs to. */
export interface OptionsPanelActions {
  busy: boolean;
  /** True when they are saved. */
  onSave: (changes: SectionChanges) => Promise<boolean>;
}

/**
 * The options of one section while they are edited. Only what was changed here is held and sent: the rest
 * follows the record.
 */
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
