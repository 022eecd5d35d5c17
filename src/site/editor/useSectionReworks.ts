import { useRef, useState } from 'react';
import { parseAiApiError } from '../../core/http/errors';
import { useAction } from '../../ui/writing/useAction';
import type { SectionReworkAi } from './contentFields';
import type { AiScope, AiSectionFlag } from './siteAiModel';
import { UNREADABLE_DRAFT } from './useAiDialogue';

/** What the AI is told by the "Rielabora con AI" button of a section. */
export interface SectionRework {
  flag: AiSectionFlag;
  instructions: string;
  scope?: AiScope;
}

interface Options {
  /** Another request to the AI writes in the same form. */
  isHeld: boolean;
  unreadable?: string;
}

/**
 * The AI rewrites a page section by section, one at a time. `rework` answers with what takes the draft into the form,
 * which throws when it can't be read.
 */
export function useSectionReworks(
  rework: (order: SectionRework) => Promise<() => void>,
  { isHeld, unreadable = UNREADABLE_DRAFT }: Options,
) {
  const [last, setLast] = useState<AiSectionFlag>();
  const [errors, setErrors] = useState<Partial<Record<AiSectionFlag, string>>>({});
  const asked = useRef<AiSectionFlag>(undefined);
  // Beside the button that was pressed: whatever else could show it may be folded away.
  const tell = (flag: AiSectionFlag | undefined, problem: string) =>
    flag && setErrors((before) => ({ ...before, [flag]: problem }));

  const { run, busy } = useAction(
    (order: SectionRework) => {
      asked.current = order.flag;
      setLast(order.flag);
      tell(order.flag, '');
      return rework(order);
    },
    {
      failed: 'Richiesta AI non riuscita.',
      describe: parseAiApiError,
      ifUnconfirmed: false,
      onFailed: (message) => tell(asked.current, message),
      onDone(takeIn, { flag }) {
        try {
          takeIn();
        } catch {
          tell(flag, unreadable);
        }
      },
    },
  );

  const bind = (order: SectionRework): SectionReworkAi => ({
    onRework: () => void run(order),
    loading: isHeld || busy,
    error: errors[order.flag] ?? '',
  });
  return {
    busy,
    /** The section that is being rewritten. */
    current: busy ? last : undefined,
    bind,
    bindAll: <Section extends string>(orders: Record<Section, SectionRework>) =>
      Object.fromEntries(
        Object.entries<SectionRework>(orders).map(([section, order]) => [section, bind(order)]),
      ) as Record<Section, SectionReworkAi>,
  };
}
