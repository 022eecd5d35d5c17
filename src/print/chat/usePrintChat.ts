/*
 * Holds the state of a project's chat and sends the requests. What the user has typed or selected
 * lives in session state and is laid over the stored conversation in each render. `send` checks
 * the input and the options, then runs an action that writes the server's answer to the query
 * cache, from where it comes back as `data`. Because an answer can get lost, the hook remembers
 * the last request and how often its text occurred before, and can so tell whether it arrived.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useLocation } from 'react-router';
import { fetchNow } from '../../core/cache/fetchNow';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import type { MenuSource } from '../MenuSourcePicker';
import { formatById } from '../chatConfigs';
import { printChatQuery, printProjectsQuery, sendPrintRequest, type ImageQuality } from '../printApi';
import { chatSheets, lastAssistantImage, type PrintChatState, type PrintDesignOptions } from '../printDesign';
import type { ChosenPaper } from '../projects/useNewPrintProject';
import {
  firstChoices,
  isBegun,
  offeredNow,
  problemOf,
  withMenuSource,
  type PrintChoices,
} from './printChoices';
import type { PrintChatData } from './usePrintChatData';
import { usePrintDownloads } from './usePrintDownloads';

type Options = Pick<ActionOptions<[], unknown>, 'describe' | 'onFailed'> & {
  /** Added to errors about an option, for example ", nelle Opzioni". */
  where?: string;
  onDone?: () => void;
};

/** The user's options, input and request. They survive a visit to another page, because an image takes a minute. */
interface Typed {
  /**
   * Undefined until the user changes an option; until then the stored options are shown.
   */
  choices?: PrintChoices;
  prompt: string;
  quality: ImageQuality;
  wantsRefinement: boolean;
  /** The number of the selected sheet. */
  active: number;
  /**
   * Kept with the typed input and not in the component, so the page is still busy when the user
   * returns during a request.
   */
  isSending: boolean;
  /** The last request, and how often the conversation already contained it. */
  asked?: { message: string; count: number };
}
const NOTHING_TYPED: Typed = {
  prompt: '',
  quality: 'medium',
  wantsRefinement: false,
  active: 1,
  isSending: false,
};
/**
 * The quality, the mode and the selected sheet alone do not count as unsaved.
 */
const isUnsaved = ({ choices, prompt, isSending }: Typed) =>
  choices !== undefined || prompt !== '' || isSending;

/**
 * Counts over all sheets, comparing the exact text. The same request may be made repeatedly, so
 * its mere presence proves nothing.
 */
const countRequests = (chat: PrintChatState, request: string) =>
  chatSheets(chat)
    .flatMap(({ messages }) => messages)
    .filter(({ role, content }) => role === 'user' && content === request).length;

/** A project's conversation, and the options for the next image. */
export function usePrintChat(data: PrintChatData, { where = '', onDone, ...options }: Options = {}) {
  const { id, config, chat } = data;
  const client = useQueryClient();
  const query = printChatQuery(id, config);
  const chosen = useLocation().state as ChosenPaper | null;
  const [typed, changeTyped] = useSessionState(`print-chat-${id}`, NOTHING_TYPED, isUnsaved);
  const { prompt, quality, asked, wantsRefinement, active } = typed;
  // Checked again in each render, so a table or menu that disappears meanwhile drops out of the
  // selection.
  const choices = offeredNow(typed.choices ?? firstChoices(data, chosen), data);
  // Merges into the newest state, not that of the render. This matters after a long request, when
  // the user may have changed something else.
  const change = (fields: Partial<Typed>) => changeTyped((now) => ({ ...now, ...fields }));
  // The first change starts from the options as shown, including a menu or table that was added as
  // a default.
  const setChoices = (next: (known: PrintChoices) => PrintChoices) =>
    changeTyped((now) => ({ ...now, choices: next(now.choices ?? choices) }));
  const sheets = chatSheets(chat);
  const isMulti = chat.multiPage === true;
  const maxPages = chat.maxPages ?? 1;
  // With 2 sheets, 3 is a new one. It has no messages yet, so `messagesOf` returns an empty list.
  const isNewSheet = isMulti && active > sheets.length;
  const messagesOf = (page: number) => sheets.find(({ pageNumber }) => pageNumber === page)?.messages ?? [];
  const messages = messagesOf(active);
  const hasImage = lastAssistantImage(messages) !== undefined;
  // The wish alone is not enough: without an image on this sheet, the request creates a new one.
  const refines = wantsRefinement && hasImage;
  /** Refining is turned off for a sheet without an image, and stays off when it gets one. */
  const setActive = (page: number) =>
    change({ active: page, wantsRefinement: refines && lastAssistantImage(messagesOf(page)) !== undefined });

  /** True if the answer to the last request was lost, but the conversation contains the request. */
  const hasArrived = (now: PrintChatState) =>
    asked !== undefined && asked.message === prompt.trim() && countRequests(now, asked.message) > asked.count;

  const sending = useAction(
    async (message: string): Promise<PrintChatState | undefined> => {
      // For a repeated text, the conversation is read again first, because the earlier answer may
      // have been lost. For other text, the known one will do.
      const now = asked?.message === message ? await fetchNow(client, query) : chat;
      // Returns without sending, so the same image is not generated twice. If the text occurred
      // once before the request and occurs twice now, it has arrived.
      if (hasArrived(now)) return now;
      // Must be recorded before sending, so that the count does not include this request.
      change({ asked: { message, count: countRequests(now, message) }, isSending: true });
      const answer = await sendPrintRequest(id, config, {
        message,
        formatId: choices.formatId,
        design: choices.design,
        editLastImage: refines,
        quality,
        ...(isMulti && { pageNumber: active }),
      }).finally(() => change({ isSending: false }));
      // The answer is the whole conversation, so it replaces the cached one without another read.
      client.setQueryData(query.queryKey, answer);
      return answer;
    },
    {
      failed: 'Generazione non riuscita. Riprova con una descrizione più semplice.',
      inPlace: true,
      ...options,
      // If the image isn't there yet, the server may still be working on it.
      ifUnconfirmed:
        "La risposta non è arrivata: l'immagine potrebbe essere ancora in lavorazione. Riapri il progetto tra poco, prima di chiederla di nuovo.",
      async isDone(reader, message) {
        // Looks for one more occurrence than in the known conversation, because the same text may
        // already have been sent earlier.
        const isThere = confirmedBy(
          query,
          (now) => countRequests(now, message) > countRequests(chat, message),
        );
        return (await isThere(reader)) || undefined;
      },
      onDone(answer) {
        // The options are now stored with the conversation.
        change({ prompt: '', asked: undefined, choices: undefined });
        // The server's sheet has priority. Without one, the selected sheet stays, or 1 if the
        // project has a single sheet.
        if (answer) setActive(answer.activePage ?? (isMulti ? active : 1));
        // The project list is refreshed in the background, and nothing waits for it.
        void client.invalidateQueries({ queryKey: printProjectsQuery.queryKey });
        onDone?.();
      },
    },
  );

  // The action covers requests started here; the session flag also covers one started before the
  // page was left.
  const busy = sending.busy || typed.isSending;
  const { errors, check } = useFieldErrors({ prompt: !prompt.trim() && 'Scrivi che cosa vuoi stampare.' });

  function send(): void {
    // `busy` is tested first, so pressing Enter during a request does not show an error about the
    // empty field.
    if (busy || !check()) return;
    const problem = problemOf(data, choices, where);
    // A problem with the options appears in the same place as a failed request, but nothing is
    // sent.
    if (problem) sending.fail(problem);
    else void sending.run(prompt.trim());
  }

  // The data and the choices are spread in, so components find `venue`, `snapshot` and `design`
  // side by side. Another sheet can be added only when the first has an image, the limit is not
  // reached and no new sheet is already selected.
  return {
    ...data,
    ...choices,
    promptError: errors.prompt,
    formatLabel: (isBegun(chat) && chat.formatLabel) || formatById(config, choices.formatId).description,
    sheets,
    isMulti,
    maxPages,
    isNewSheet,
    canAddSheet: isMulti && sheets.length < maxPages && Boolean(sheets[0]?.imageUrl) && !isNewSheet,
    active,
    setActive,
    messages,
    hasImage,
    refines,
    setRefines: (refining: boolean) => change({ wantsRefinement: refining }),
    prompt: busy || hasArrived(chat) ? '' : prompt,
    // Editing forgets the last request. Otherwise text that matches a request that has arrived
    // would be shown as empty.
    setPrompt: (text: string) => change({ prompt: text, asked: undefined }),
    placeholder: refines
      ? 'Es. più verde, meno contrasto, cerchi più grandi…'
      : isNewSheet
        ? 'Es. secondi, contorni e dolci…'
        : config.promptPlaceholder,
    quality,
    setQuality: (chosenQuality: ImageQuality) => change({ quality: chosenQuality }),
    setFormatId: (formatId: string) => setChoices((known) => ({ ...known, formatId })),
    changeDesign: (fields: Partial<PrintDesignOptions>) =>
      setChoices((known) => ({ ...known, design: { ...known.design, ...fields } })),
    // Goes through `withMenuSource`, which clears the selection of the other kind.
    chooseMenuSource: (source: MenuSource) => setChoices((known) => withMenuSource(known, source)),
    busy,
    error: hasArrived(chat) ? undefined : sending.error,
    send,
    downloads: usePrintDownloads(data),
  };
}

/**
 * Derived from the hook, so its components see a new field without a second declaration.
 */
export type PrintChat = ReturnType<typeof usePrintChat>;
