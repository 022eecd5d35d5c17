import { useQueryClient } from '@tanstack/react-query';
import { useLocation } from 'react-router';
import { fetchNow } from '../../core/cache/fetchNow';
import { requirePlatformStream } from '../../core/http/answers';
import { platformFile } from '../../core/page/platformFile';
import { saveFile } from '../../core/page/saveFile';
import type { Restaurant } from '../../venue/restaurant';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useSessionState } from '../../ui/forms/useSessionState';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { alwaysFallback, useAction, type ActionOptions } from '../../ui/writing/useAction';
import type { MenuSource } from '../MenuSourcePicker';
import { formatById, type PrintStudioAiChatConfig } from '../chatConfigs';
import {
  printChatQuery,
  printProjectsQuery,
  sendPrintRequest,
  type ImageQuality,
  type PrintMenuSnapshot,
  type PrintQrOptions,
} from '../printApi';
import {
  chatSheets,
  lastAssistantImage,
  normalizeDesignOptions,
  uploadedFileName,
  type PrintChatState,
  type PrintDesignOptions,
} from '../printDesign';
import type { ChosenPaper } from '../projects/useNewPrintProject';

export interface PrintChatData {
  id: number;
  config: PrintStudioAiChatConfig;
  chat: PrintChatState;
  qrOptions: PrintQrOptions;
  snapshot: PrintMenuSnapshot;
  venue: Restaurant;
}

interface Choices {
  formatId: string;
  menuSource: MenuSource;
  design: PrintDesignOptions;
}

/** What the server stores of the choices. */
const storedChoices = (
  { formatId, design, imageLogoAvailable }: PrintChatState,
  { defaultFormatId }: PrintStudioAiChatConfig,
) => {
  const known = normalizeDesignOptions(design);
  return {
    formatId: formatId || defaultFormatId,
    design: { ...known, includeImageLogo: known.includeImageLogo && imageLogoAvailable },
  };
};

const isBegun = (chat: PrintChatState) => chatSheets(chat).some(({ messages }) => messages.length > 0);

/** Without the tables, menus and categories that have been removed since: nobody could see that they are asked for. */
function withoutRemoved(
  design: PrintDesignOptions,
  { snapshot, qrOptions }: Pick<PrintChatData, 'snapshot' | 'qrOptions'>,
): PrintDesignOptions {
  const isIn = (rows: readonly { id: number }[]) => (id: number | null) => rows.some((row) => row.id === id);
  const { menus, categoryOptions } = snapshot;
  return {
    ...design,
    tableId: isIn(qrOptions.tables)(design.tableId) ? design.tableId : null,
    menuId: isIn(menus)(design.menuId) ? design.menuId : null,
    menuCategoryIds: design.menuCategoryIds.filter(isIn(categoryOptions)),
    menuSubCategoryIds: design.menuSubCategoryIds.filter(
      isIn(categoryOptions.flatMap(({ subcategories }) => subcategories)),
    ),
  };
}

/** What can be asked for now, with the first menu and table at hand where none is chosen. */
function offeredNow(choices: Choices, data: PrintChatData): Choices {
  const { snapshot, qrOptions } = data;
  const { menuSource } = choices;
  const design = withoutRemoved(choices.design, data);
  const firstMenuId = menuSource === 'menu' ? snapshot.menus[0]?.id : undefined;
  const table = qrOptions.tables.find(({ active }) => active) ?? qrOptions.tables[0];
  return {
    ...choices,
    design: {
      ...design,
      menuId: design.menuId ?? firstMenuId ?? null,
      tableId: design.tableId ?? table?.id ?? null,
    },
  };
}

function firstChoices(data: PrintChatData, chosen: ChosenPaper | null): Choices {
  const { chat, config, snapshot } = data;
  const { formatId, design: stored } = storedChoices(chat, config);
  const design = withoutRemoved(stored, data);
  const hasParts = design.menuCategoryIds.length + design.menuSubCategoryIds.length > 0;
  return {
    formatId: (!isBegun(chat) && chosen?.formatId) || formatId,
    menuSource: (design.menuId === null && hasParts) || snapshot.menus.length === 0 ? 'categories' : 'menu',
    design,
  };
}

/** Why a request can't be made; `where` is where the choice is. */
function problemOf(
  { chat, venue }: PrintChatData,
  design: PrintDesignOptions,
  source: MenuSource,
  where: string,
) {
  if (design.includeTableQr && design.tableId === null) return `Seleziona un tavolo per il QR${where}.`;
  const hasMenu =
    design.menuId !== null || design.menuCategoryIds.length + design.menuSubCategoryIds.length > 0;
  if (design.includeMenu && !hasMenu)
    return source === 'categories'
      ? `Seleziona almeno una categoria o sottocategoria da includere${where}.`
      : `Seleziona un menù da includere${where}.`;
  if (design.includeImageLogo && !chat.imageLogoAvailable)
    return venue.logoUrl?.trim()
      ? 'Il file del logo nel profilo non è più sul server. Ricaricalo dal profilo ristorante.'
      : 'Carica un logo immagine nel profilo ristorante.';
  if (design.includeTextLogo && !design.textLogoText.trim() && !venue.name?.trim())
    return where
      ? 'Indica il testo del logo, nelle Opzioni, o imposta il nome del ristorante nel profilo.'
      : 'Indica il testo del logo o imposta il nome del ristorante nel profilo.';
  return undefined;
}

type Options = Pick<ActionOptions<[], unknown>, 'describe' | 'onFailed'> & {
  /** Follows the problem of a choice: ", nelle Opzioni". */
  where?: string;
  onDone?: () => void;
};

/** What the person has chosen, typed and sent, which outlives a look at another page: an image takes a minute. */
interface Typed {
  choices?: Choices;
  prompt: string;
  quality: ImageQuality;
  wantsRefinement: boolean;
  /** The number of the sheet that he is at. */
  active: number;
  isSending: boolean;
  /** The last request, and how often the conversation held it before. */
  asked?: { message: string; count: number };
}
const NOTHING_TYPED: Typed = {
  prompt: '',
  quality: 'medium',
  wantsRefinement: false,
  active: 1,
  isSending: false,
};
const isUnsaved = ({ choices, prompt, isSending }: Typed) =>
  choices !== undefined || prompt !== '' || isSending;

const countRequests = (chat: PrintChatState, request: string) =>
  chatSheets(chat)
    .flatMap(({ messages }) => messages)
    .filter(({ role, content }) => role === 'user' && content === request).length;

/** A project's conversation. The choices beside it reach the server with the next message only. */
export function usePrintChat(data: PrintChatData, { where = '', onDone, ...options }: Options = {}) {
  const { id, config, chat } = data;
  const client = useQueryClient();
  const query = printChatQuery(id, config);
  const chosen = useLocation().state as ChosenPaper | null;
  const [typed, changeTyped] = useSessionState(`print-chat-${id}`, NOTHING_TYPED, isUnsaved);
  const { prompt, quality, asked, wantsRefinement, active } = typed;
  const choices = offeredNow(typed.choices ?? firstChoices(data, chosen), data);
  const change = (fields: Partial<Typed>) => changeTyped((now) => ({ ...now, ...fields }));
  const setChoices = (next: (known: Choices) => Choices) =>
    changeTyped((now) => ({ ...now, choices: next(now.choices ?? choices) }));
  const sheets = chatSheets(chat);
  const isMulti = chat.multiPage === true;
  const maxPages = chat.maxPages ?? 1;
  const isNewSheet = isMulti && active > sheets.length;
  const messagesOf = (page: number) => sheets.find(({ pageNumber }) => pageNumber === page)?.messages ?? [];
  const messages = messagesOf(active);
  const hasImage = lastAssistantImage(messages) !== undefined;
  const refines = wantsRefinement && hasImage;
  /** A sheet without an image has nothing to refine, and its first image isn't refined unasked. */
  const setActive = (page: number) =>
    change({ active: page, wantsRefinement: refines && lastAssistantImage(messagesOf(page)) !== undefined });

  /** The answer to the last request was lost, and the conversation shows that it was heard. */
  const hasArrived = (now: PrintChatState) =>
    asked !== undefined && asked.message === prompt.trim() && countRequests(now, asked.message) > asked.count;

  const sending = useAction(
    async (message: string): Promise<PrintChatState | undefined> => {
      const now = asked?.message === message ? await fetchNow(client, query) : chat;
      if (hasArrived(now)) return now;
      change({ asked: { message, count: countRequests(now, message) }, isSending: true });
      const answer = await sendPrintRequest(id, config, {
        message,
        formatId: choices.formatId,
        design: choices.design,
        editLastImage: refines,
        quality,
        ...(isMulti && { pageNumber: active }),
      }).finally(() => change({ isSending: false }));
      client.setQueryData(query.queryKey, answer);
      return answer;
    },
    {
      failed: 'Generazione non riuscita. Riprova con una descrizione più semplice.',
      inPlace: true,
      ...options,
      // An image that isn't there yet may still be in the making.
      ifUnconfirmed:
        "La risposta non è arrivata: l'immagine potrebbe essere ancora in lavorazione. Riapri il progetto tra poco, prima di chiederla di nuovo.",
      async isDone(reader, message) {
        const isThere = confirmedBy(
          query,
          (now) => countRequests(now, message) > countRequests(chat, message),
        );
        return (await isThere(reader)) || undefined;
      },
      onDone(answer) {
        // The choices are stored with the conversation now.
        change({ prompt: '', asked: undefined, choices: undefined });
        if (answer) setActive(answer.activePage ?? (isMulti ? active : 1));
        void client.invalidateQueries({ queryKey: printProjectsQuery.queryKey });
        onDone?.();
      },
    },
  );

  const busy = sending.busy || typed.isSending;
  const { errors, check } = useFieldErrors({ prompt: !prompt.trim() && 'Scrivi che cosa vuoi stampare.' });

  function send(): void {
    if (busy || !check()) return;
    const problem = problemOf(data, choices.design, choices.menuSource, where);
    if (problem) sending.fail(problem);
    else void sending.run(prompt.trim());
  }

  const name = (part: string | number) =>
    `${config.exportFilePrefix}-${chat.projectName || 'export'}-${part}`;
  const downloading = useAction(
    async (images: { name: string; url: string }[]) => {
      for (const image of images) {
        const response = await fetch(platformFile(image.url) ?? image.url);
        if (!response.ok) throw new Error(response.statusText);
        requirePlatformStream(response);
        saveFile(uploadedFileName(image.name, image.url), await response.blob());
      }
    },
    { failed: 'Download non riuscito.', describe: alwaysFallback, ifUnconfirmed: false },
  );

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
    setPrompt: (text: string) => change({ prompt: text, asked: undefined }),
    placeholder: refines
      ? 'Es. più verde, meno contrasto, cerchi più grandi…'
      : isNewSheet
        ? 'Es. secondi, contorni e dolci…'
        : config.promptPlaceholder,
    quality,
    setQuality: (chosenQuality: ImageQuality) => change({ quality: chosenQuality }),
    setFormatId: (formatId: string) => setChoices((known) => ({ ...known, formatId })),
    design: choices.design,
    changeDesign: (fields: Partial<PrintDesignOptions>) =>
      setChoices((known) => ({ ...known, design: { ...known.design, ...fields } })),
    chooseMenuSource(menuSource: MenuSource) {
      const firstMenuId = data.snapshot.menus[0]?.id ?? null;
      const design: PrintDesignOptions =
        menuSource === 'menu'
          ? {
              ...choices.design,
              menuId: choices.design.menuId ?? firstMenuId,
              menuCategoryIds: [],
              menuSubCategoryIds: [],
            }
          : { ...choices.design, menuId: null };
      setChoices((known) => ({ ...known, menuSource, design }));
    },
    busy,
    error: hasArrived(chat) ? undefined : sending.error,
    send,
    isDownloading: downloading.busy,
    downloadMessage: (position: number, url: string) =>
      void downloading.run([{ name: name(position + 1), url }]),
    downloadSheets: () =>
      void downloading.run(
        sheets.flatMap(({ pageNumber, imageUrl }) =>
          imageUrl ? [{ name: name(`foglio-${pageNumber}`), url: imageUrl }] : [],
        ),
      ),
  };
}

export type PrintChat = ReturnType<typeof usePrintChat>;
