import { useState } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { keepAskedFields, keepBlankedTexts } from '../../site/editor/askedFields';
import { applyDraft } from '../../site/editor/contentModel';
import type { AiScope } from '../../site/editor/siteAiModel';
import { useSectionReworks } from '../../site/editor/useSectionReworks';
import { useAiProposal } from '../../ui/ai/useAiProposal';
import type { PageWriter } from './pageWriters';
import type { EditedPage } from './editedPages';

/** Puts a draft into its form. Undefined if the AI's answer can't be read. */
type TakeIn = (() => void) | undefined;

const UNREADABLE = 'Richiesta AI non riuscita.';

/** Lets the AI write a page or a section. Lives as long as the set-up, so that no late answer or typed text is lost. */
export function usePageWriter<Content extends object>(
  { parse, draft, whole, amongAll = whole, fallback, unreadable = UNREADABLE }: PageWriter<Content>,
  page: EditedPage<Content>,
) {
  const [isOpen, setOpen] = useState(false);
  const [hasWritten, setWritten] = useState(false);
  const latest = useLatestRef(page);

  async function write(instructions: string, scope: AiScope): Promise<TakeIn> {
    const sent = latest.current.content;
    if (!sent) return undefined;
    const request = { instructions, conversation: [], aiMode: 'auto' as const, ...scope };
    const { homeContentJson } = await draft(request, JSON.stringify(sent));
    try {
      const drafted = keepBlankedTexts(sent, keepAskedFields(sent, parse(homeContentJson, sent), scope));
      // Keep what the owner has typed in the meantime.
      return () => latest.current.change(applyDraft(sent, drafted, latest.current.content ?? sent));
    } catch {
      return undefined;
    }
  }

  const ai = useAiProposal<TakeIn>({
    ask: (prompt) => write(prompt || fallback, whole),
    problemWith: (takeIn) => !takeIn && unreadable,
    onProposal(takeIn) {
      takeIn?.();
      ai.setPrompt('');
      setOpen(false);
      setWritten(true);
    },
  });
  const reworks = useSectionReworks(
    async ({ flag, instructions, scope }) => {
      const takeIn = await write(instructions, { includeHero: false, [flag]: true, ...scope });
      return () => {
        if (!takeIn) throw new Error('the draft is unreadable');
        takeIn();
      };
    },
    { isHeld: ai.asking, unreadable },
  );

  return {
    ai,
    /** True if the whole page was written during this visit. */
    hasWritten,
    isOpen,
    open(): void {
      ai.discard();
      setOpen(true);
    },
    close: () => setOpen(false),
    reworks,
    /** Returns a function that puts the draft into the form. */
    async draftAmongAll(instructions: string): Promise<() => void> {
      const takeIn = await write(instructions, amongAll);
      if (!takeIn) throw new Error('the draft is unreadable');
      return takeIn;
    },
  };
}
