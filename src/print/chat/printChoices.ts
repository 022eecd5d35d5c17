/*
 * Works out the options for the next image from the stored conversation and from what the venue
 * has now. `firstChoices` gives the starting point, `offeredNow` repairs and completes a set of
 * options, `withMenuSource` switches between a menu and categories, and `problemOf` checks the
 * result before a request. The functions return new objects and leave their arguments unchanged.
 */
import type { MenuSource } from '../MenuSourcePicker';
import type { PrintStudioAiChatConfig } from '../chatConfigs';
import {
  chatSheets,
  normalizeDesignOptions,
  type PrintChatState,
  type PrintDesignOptions,
} from '../printDesign';
import type { ChosenPaper } from '../projects/useNewPrintProject';
import type { PrintChatData } from './usePrintChatData';

/** The options for the next image. The server only stores them with the next message. */
export interface PrintChoices {
  formatId: string;
  /**
   * Decides which kind of selection is offered. It is not part of `design`, so it has to be
   * derived again from the stored selection.
   */
  menuSource: MenuSource;
  design: PrintDesignOptions;
}

/** Returns the options that the server has stored. */
const storedChoices = (
  { formatId, design, imageLogoAvailable }: PrintChatState,
  { defaultFormatId }: PrintStudioAiChatConfig,
) => {
  // An image logo that was selected earlier is switched off here if its file is no longer
  // available. An empty format falls back to the default one.
  const known = normalizeDesignOptions(design);
  return {
    formatId: formatId || defaultFormatId,
    design: { ...known, includeImageLogo: known.includeImageLogo && imageLogoAvailable },
  };
};

/**
 * True as soon as one sheet has a message.
 */
export const isBegun = (chat: PrintChatState) => chatSheets(chat).some(({ messages }) => messages.length > 0);

/** Drops tables, menus and categories that no longer exist, because nobody could see that they are still selected. */
function withoutRemoved(
  design: PrintDesignOptions,
  { snapshot, qrOptions }: Pick<PrintChatData, 'snapshot' | 'qrOptions'>,
): PrintDesignOptions {
  // Returns a test for one list, so the same check serves single ids and `filter`. Null matches no
  // row and stays null.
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

/** Returns the options that are still possible. If none is selected, adds the first menu and the first table. */
export function offeredNow(choices: PrintChoices, data: PrintChatData): PrintChoices {
  const { snapshot, qrOptions } = data;
  const { menuSource } = choices;
  const design = withoutRemoved(choices.design, data);
  // Undefined for categories, so that no menu is added next to them.
  const firstMenuId = menuSource === 'menu' ? snapshot.menus[0]?.id : undefined;
  // Prefers the first active table: with 5 inactive and 8 active, it picks 8. If none is active,
  // it takes the first one.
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

export function firstChoices(data: PrintChatData, chosen: ChosenPaper | null): PrintChoices {
  // A format chosen when the project was created only counts until the first message; after that
  // the stored one applies.
  const { chat, config, snapshot } = data;
  const { formatId, design: stored } = storedChoices(chat, config);
  const design = withoutRemoved(stored, data);
  // Counted after the removal, so categories that have gone do not decide the source. No menu and
  // two remaining categories give 'categories'; a remaining menu gives 'menu'.
  const hasParts = design.menuCategoryIds.length + design.menuSubCategoryIds.length > 0;
  return {
    formatId: (!isBegun(chat) && chosen?.formatId) || formatId,
    menuSource: (design.menuId === null && hasParts) || snapshot.menus.length === 0 ? 'categories' : 'menu',
    design,
  };
}

/** An image contains either one menu or some categories. */
export const withMenuSource = ({ formatId, design }: PrintChoices, menuSource: MenuSource): PrintChoices => ({
  formatId,
  menuSource,
  design:
    menuSource === 'menu'
      ? { ...design, menuCategoryIds: [], menuSubCategoryIds: [] }
      : { ...design, menuId: null },
});

/** Returns why a request can't be made. `where` says where to find the option. */
export function problemOf(
  { chat, venue }: PrintChatData,
  { design, menuSource }: PrintChoices,
  where: string,
) {
  // The first problem found is returned, so the user sees one at a time.
  if (design.includeTableQr && design.tableId === null) return `Seleziona un tavolo per il QR${where}.`;
  const hasMenu =
    design.menuId !== null || design.menuCategoryIds.length + design.menuSubCategoryIds.length > 0;
  if (design.includeMenu && !hasMenu)
    return menuSource === 'categories'
      ? `Seleziona almeno una categoria o sottocategoria da includere${where}.`
      : `Seleziona un menù da includere${where}.`;
  if (design.includeImageLogo && !chat.imageLogoAvailable)
    return venue.logoUrl?.trim()
      ? 'Il file del logo nel profilo non è più sul server. Ricaricalo dal profilo ristorante.'
      : 'Carica un logo immagine nel profilo ristorante.';
  // An empty logo text is accepted if the venue has a name. Spaces count as empty in both.
  if (design.includeTextLogo && !design.textLogoText.trim() && !venue.name?.trim())
    return where
      ? 'Indica il testo del logo, nelle Opzioni, o imposta il nome del ristorante nel profilo.'
      : 'Indica il testo del logo o imposta il nome del ristorante nel profilo.';
  return undefined;
}
