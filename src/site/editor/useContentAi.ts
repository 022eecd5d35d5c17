import { useEffect, useRef, useState } from 'react';
import { parseAiApiError } from '../../core/http/errors';
import { useAction } from '../../ui/useAction';
import type { SectionReworkAi } from './contentFields';
import { applyDraft } from './contentModel';
import {
  SECTION_SWITCHES,
  type AiDialogueRequest,
  type AiScope,
  type AiSectionFlag,
  type ContentDrafter,
} from './siteAiModel';
import { UNREADABLE_DRAFT, useAiDialogue } from './useAiDialogue';
import type { ContentEditor } from './useContentEditor';

export interface AiSection {
  flag: AiSectionFlag;
  /** Its name in the checklist. */
  label: string;
  startsUnticked?: boolean;
  /** Follows each message while the section is ticked, without showing in the dialogue. */
  postscript?: string;
}

interface ContentAiOptions {
  draft: ContentDrafter;
  /** The optional sections that the AI can write. */
  sections: readonly AiSection[];
  /** What to say to an empty message. */
  prompt?: string;
  /** Sent in place of an empty message. */
  defaultMessage?: string;
  /** For a page without a hero, where no ticked section leaves nothing to draft. */
  whenNoneTicked?: string;
  /** The dialogue stays usable while a section is reworked. */
  talksDuringRework?: boolean;
}

export type ContentAi = ReturnType<typeof useContentAi>;

/** The AI beside an editor: the dialogue over the ticked sections, and the rework of a single one. */
export function useContentAi<Content>(editor: ContentEditor<Content>, options: ContentAiOptions) {
  const {
    draft,
    sections,
    prompt = "Scrivi un messaggio per l'AI (tono, cosa raccontare, modifiche).",
  } = options;
  const [ticked, setTicked] = useState(() =>
    sections.filter(({ startsUnticked }) => !startsUnticked).map(({ flag }) => flag),
  );
  const [drafted, setDrafted] = useState<AiSectionFlag[]>([]);
  const [lastReworked, setLastReworked] = useState<AiSectionFlag>();
  const [errors, setErrors] = useState<Partial<Record<AiSectionFlag, string>>>({});
  const reworked = useRef<AiSectionFlag>(undefined);
  const sentToDialogue = useRef(editor.content);
  // An answer lands on the form as it is by then.
  const latest = useRef(editor);
  useEffect(() => {
    latest.current = editor;
  });

  const ask = (request: AiDialogueRequest & AiScope, flags: AiSectionFlag[]) =>
    draft(
      { ...Object.fromEntries(sections.map(({ flag }) => [flag, flags.includes(flag)])), ...request },
      // As the form holds it: the stored text leaves out blank fields, which are the ones to fill in.
      JSON.stringify(editor.content),
    );

  function apply(json: string, sent: Content): void {
    const { format, content, change } = latest.current;
    change(applyDraft(sent, format.parse(json, sent), content));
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
    apply: (json) => apply(json, sentToDialogue.current),
  });

  const reworking = useAction(
    async (flag: AiSectionFlag, instructions: string, scope?: AiScope) => {
      reworked.current = flag;
      setLastReworked(flag);
      setErrors((before) => ({ ...before, [flag]: '' }));
      const request = {
        instructions,
        conversation: [],
        aiMode: dialogue.aiMode,
        includeHero: false,
        ...scope,
      };
      return { sent: editor.content, answer: await ask(request, [flag]) };
    },
    {
      failed: 'Richiesta AI non riuscita.',
      describe: parseAiApiError,
      ifLost: false,
      onFailed: (message) => setErrors((before) => ({ ...before, [String(reworked.current)]: message })),
      onDone({ sent, answer }, flag) {
        try {
          apply(answer.homeContentJson, sent);
        } catch {
          // Beside the button that was pressed: the dialogue's panel is usually closed.
          setErrors((before) => ({ ...before, [flag]: UNREADABLE_DRAFT }));
        }
      },
    },
  );

  const isSwitchedOff = ({ flag }: AiSection) =>
    editor.content[SECTION_SWITCHES[flag] as keyof Content] === false;

  return {
    dialogue,
    /** The sections of the last draft that visitors don't see, by name. */
    hiddenDrafts: sections
      .filter((section) => drafted.includes(section.flag) && isSwitchedOff(section))
      .map(({ label }) => label),
    isDialogueLocked: reworking.busy && !options.talksDuringRework,
    /** The section whose rework is running. */
    reworking: reworking.busy ? lastReworked : undefined,
    sections,
    ticked,
    tick: (flag: AiSectionFlag, isTicked: boolean) =>
      setTicked((before) => (isTicked ? [...before, flag] : before.filter((other) => other !== flag))),
    /** For a section's "Rielabora con AI" button. */
    rework: (flag: AiSectionFlag, instructions: string, scope?: AiScope): SectionReworkAi => ({
      onRework: () => void reworking.run(flag, instructions, scope),
      loading: dialogue.busy || reworking.busy,
      error: errors[flag] ?? '',
    }),
  };
}
