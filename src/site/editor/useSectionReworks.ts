import { useRef, useState } from 'react';
import { parseAiApiError } from '../../core/http/errors';
import { useAction } from '../../ui/writing/useAction';
import type { SectionReworkAi } from './contentFields';
import type { AiScope, AiSectionFlag } from './siteAiModel';
import { UNREADABLE_DRAFT } from './useAiDialogue';

/** The AI instructions behind the "Rielabora con AI" button of a section. */
export interface SectionRework {
  flag: AiSectionFlag;
  instructions: string;
  scope?: AiScope;
}

interface Options {
  /** True while another AI request is changing the same form. */
  isHeld: boolean;
  unreadable?: string;
}

/**
 * Lets the AI rework a page section by section, one at a time. `rework` returns a function that applies the draft to
 * the form, and throws if the draft is invalid.
 */
export function useSectionReworks(
  rework: (order: SectionRework) => Promise<() => void>,
  { isHeld, unreadable = UNREADABLE_DRAFT }: Options,
) {
  const [last, setLast] = useState<AiSectionFlag>();
  const [errors, setErrors] = useState<Partial<Record<AiSectionFlag, string>>>({});
  const asked = useRef<AiSectionFlag>(undefined);
  // Shows the problem next to the button that was pressed, because the rest of the page may be collapsed.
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
    /** The section that is being reworked. */
    current: busy ? last : undefined,
    bind,
    bindAll: <Section extends string>(orders: Record<Section, SectionRework>) =>
      Object.fromEntries(
        Object.entries<SectionRework>(orders).map(([section, order]) => [section, bind(order)]),
      ) as Record<Section, SectionReworkAi>,
  };
}
