import { useRef, useState } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { keepAskedFields } from './askedFields';
import { applyDraft } from './contentModel';
import {
  SECTION_SWITCHES,
  type AiDialogueRequest,
  type AiScope,
  type AiSectionFlag,
  type ContentDrafter,
} from './siteAiModel';
import { useAiDialogue } from './useAiDialogue';
import type { ContentEditor } from './useContentEditor';
import { useSectionReworks } from './useSectionReworks';

export interface AiSection {
  flag: AiSectionFlag;
  /** The section's name in the checklist. */
  label: string;
  startsUnticked?: boolean;
  /** Added to each message while the section is ticked, but not shown in the dialogue. */
  postscript?: string;
}

interface ContentAiOptions {
  draft: ContentDrafter;
  /** The optional sections that the AI can write. */
  sections: readonly AiSection[];
  /** The error message for an empty message. */
  prompt?: string;
  /** Sent instead of an empty message. */
  defaultMessage?: string;
  /** The error message if no section is ticked, for a page without a hero: nothing would be left to draft. */
  whenNoneTicked?: string;
  /** True if messages can be sent while a section is being reworked. */
  talksDuringRework?: boolean;
}

export type ContentAi = ReturnType<typeof useContentAi>;

/** The AI features of an editor: a dialogue about the ticked sections, and the rework of a single one. */
export function useContentAi<Content extends object>(
  editor: ContentEditor<Content>,
  options: ContentAiOptions,
) {
  const {
    draft,
    sections,
    prompt = "Scrivi un messaggio per l'AI (tono, cosa raccontare, modifiche).",
  } = options;
  const [ticked, setTicked] = useState(() =>
    sections.filter(({ startsUnticked }) => !startsUnticked).map(({ flag }) => flag),
  );
  const [drafted, setDrafted] = useState<AiSectionFlag[]>([]);
  const sentToDialogue = useRef(editor.content);
  // Answers are applied to the current content, which may have changed since the request.
  const latest = useLatestRef(editor);

  const ask = (request: AiDialogueRequest & AiScope, flags: AiSectionFlag[]) =>
    draft(
      { ...Object.fromEntries(sections.map(({ flag }) => [flag, flags.includes(flag)])), ...request },
      // Send the form's content and not the serialized one, which lacks the blank fields that the AI should fill in.
      JSON.stringify(editor.content),
    );

  function apply(json: string, sent: Content, scope: AiScope): void {
    const { format, content, change } = latest.current;
    change(applyDraft(sent, keepAskedFields(sent, format.parse(json, sent), scope), content));
  }

  const dialogue = useAiDialogue({
    prompt,
    defaultMessage: options.defaultMessage,
    refusal: ticked.length === 0 ? options.whenNoneTicked : undefined,
    ask(request) {
      sentToDialogue.current = editor.content;
      setDrafted(ticked);
      const postscripts = sections.map(({ flag, postscript }) => ticked.includes(flag) && postscript);
      const instructions = [request.instructions, ...postscripts].filter(Boolean).join('\n\n');
      return ask({ ...request, instructions }, ticked);
    },
    apply: (json) =>
      apply(json, sentToDialogue.current, Object.fromEntries(drafted.map((flag) => [flag, true]))),
  });

  const reworks = useSectionReworks(
    async ({ flag, instructions, scope: given }) => {
      const sent = editor.content;
      const scope = { includeHero: false, ...given };
      const request = { instructions, conversation: [], aiMode: dialogue.aiMode, ...scope };
      const { homeContentJson } = await ask(request, [flag]);
      return () => apply(homeContentJson, sent, { ...scope, [flag]: true });
    },
    { isHeld: dialogue.busy },
  );

  const isSwitchedOff = ({ flag }: AiSection) =>
    editor.content[SECTION_SWITCHES[flag] as keyof Content] === false;

  return {
    dialogue,
    /** The names of the sections in the last draft that are hidden on the site. */
    hiddenDrafts: sections
      .filter((section) => drafted.includes(section.flag) && isSwitchedOff(section))
      .map(({ label }) => label),
    isDialogueLocked: reworks.busy && !options.talksDuringRework,
    /** The section that is being reworked. */
    reworking: reworks.current,
    sections,
    ticked,
    tick: (flag: AiSectionFlag, isTicked: boolean) =>
      setTicked((before) => (isTicked ? [...before, flag] : before.filter((other) => other !== flag))),
    /** For the sections' "Rielabora con AI" buttons. */
    rework: reworks.bind,
    reworks: reworks.bindAll,
  };
}
