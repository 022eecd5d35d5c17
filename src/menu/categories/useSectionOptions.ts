import { useState } from 'react';
import { withoutUnchanged } from '../../ui/forms/mergeEdits';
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
  const [typed, setTyped] = useState<SectionChanges>({});
  return {
    options: { ...section, ...typed },
    change: (changes: SectionChanges) => setTyped((now) => ({ ...now, ...changes })),
    save: async () => {
      if (await onSave(typed)) setTyped((now) => withoutUnchanged(now, typed));
    },
  };
}
