/*
 * Turns a chat message into a printed sheet and records both in the project. The function answer
 * validates the request, collects the dishes, look, words, logo and QR code into one paper, has it
 * drawn, and only then saves the file and the project. Each sheet remembers its look, words and
 * categories, which later requests use to edit it or to avoid printing a category twice.
 * describeChat turns the stored project into the state that the client shows.
 */
import { randomUUID } from 'node:crypto';
import { formatEuroCents, eurosToCents } from '../../src/core/text/money';
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { formatById, type PrintStudioAiChatConfig } from '../../src/print/chatConfigs';
import {
  normalizeDesignOptions,
  type PrintChatState,
  type PrintDesignOptions,
} from '../../src/print/printDesign';
import { filledText, flag, integer, json, oneOf, read, readAll, text } from '../kit/fields';
import { plainText } from '../kit/plainText';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Stored, Venue } from '../kit/store';
import { categories } from '../menu/catalogue';
import { listedDishes } from '../menu/dishes';
import { menus } from '../menu/menus';
import { diningTables, orderAddressOf } from '../service/tables';
import { restaurants } from '../venue/venues';
import { drawPaper, type PrintedCategory } from './drawing';
import { lookOf } from './look';
import { papers, projects, type Sheet, type StoredProject } from './projects';

/** The chat of a print project: the assistant draws what it is asked for. */

const MOST_SHEETS = 4;

/** Returns the text to print, which is in quotation marks. */
const quotedIn = (message: string) => message.match(/[«"“]([^«»"“”]+)[»"”]/)?.[1]?.trim() || undefined;

/** True if the message mentions the category: "secondi e dolci". */
const names = (message: string, category: string) =>
  category
    .toLowerCase()
    .split(/\s+/)
    .some((word) => word.length > 3 && message.toLowerCase().includes(word.slice(0, -1)));

/**
 * The drawing makes no lines at all for an empty description, so each dish shrinks to its name and
 * price.
 */
const withoutDescriptions = ({ name, dishes: printed }: PrintedCategory): PrintedCategory => ({
  name,
  dishes: printed.map((dish) => ({ ...dish, description: '' })),
});

/** Returns a sheet's dishes: those that the message names, those it already has, or those left by other sheets. */
function printedMenu(
  venue: Venue,
  design: PrintDesignOptions,
  message: string,
  taken: readonly number[],
  kept: readonly number[],
) {
  // A menu that exists takes precedence over the categories ticked in the design, which are only
  // used if none is found.
  const menu = menus(venue).find(({ id }) => id === design.menuId);
  const chosen = listedDishes(venue).filter(({ id, categoryId, subcategoryId }) =>
    menu
      ? menu.dishIds.includes(id)
      : design.menuCategoryIds.includes(categoryId) || design.menuSubCategoryIds.includes(subcategoryId ?? 0),
  );
  // Only categories with at least one chosen dish are offered. They keep their display order, even
  // if the message names them in another one.
  const offered = categories(venue)
    .all()
    .toSorted(byDisplayOrder)
    .filter(({ id }) => chosen.some(({ categoryId }) => categoryId === id));
  // The last letter of each word is ignored, so "Dolci" is also found in "dolce". Words of up to
  // three letters never match by themselves.
  const named = offered.filter(({ name }) => names(message, name));
  const left = offered.filter(({ id }) => !taken.includes(id));
  const same = offered.filter(({ id }) => kept.includes(id));
  // The first list that isn't empty wins. If categories 1, 2 and 3 are offered and another sheet
  // has 1 and 2, a message that names none gets 3. Once all are taken, the sheet shows everything
  // on offer.
  const shown = [named, same, left].find((some) => some.length > 0) ?? offered;
  const printed = shown.map(({ id, name }): PrintedCategory => ({
    name,
    dishes: chosen
      .filter(({ categoryId }) => categoryId === id)
      .map((dish) => ({
        name: dish.name,
        description: plainText(dish.description),
        price: dish.showPriceOnMenu === false ? '' : formatEuroCents(eurosToCents(dish.price)),
      })),
  }));
  return { printed, categoryIds: shown.map(({ id }) => id) };
}

/**
 * The logo is embedded as a data URL, so the drawing doesn't have to load another file. The image
 * type comes from the file name: logo.jpg gives image/jpeg and logo.svg gives image/svg+xml.
 * Returns undefined if there is no logo or its file can't be read.
 */
const logoFile = (platform: Platform, venue: Venue) => {
  const filename = restaurants(platform).get(venue.id).logoUrl?.split('/').at(-1);
  const bytes = filename ? platform.files.read(filename) : undefined;
  if (!filename || !bytes) return undefined;
  const type = filename.endsWith('svg')
    ? 'svg+xml'
    : (filename.split('.').at(-1) ?? 'png').replace('jpg', 'jpeg');
  return `data:image/${type};base64,${Buffer.from(bytes).toString('base64')}`;
};

export function describeChat(
  platform: Platform,
  venue: Venue,
  { name, formatId, design, sheets }: Stored<StoredProject>,
  config: PrintStudioAiChatConfig,
  activePage?: number,
): PrintChatState {
  // Only menu sheets have several pages, each with its own messages. Other templates use the first
  // sheet and list its messages at the top level.
  const isMulti = config.templateType === 'MENU_SHEET';
  return {
    projectName: name,
    formatLabel: formatById(config, formatId).description,
    formatId,
    design,
    imageLogoAvailable: logoFile(platform, venue) !== undefined,
    messages: isMulti ? [] : (sheets[0]?.messages ?? []),
    multiPage: isMulti,
    maxPages: isMulti ? MOST_SHEETS : 1,
    ...(isMulti && {
      pages: sheets.map(({ messages, imageUrl }, index) => ({ pageNumber: index + 1, imageUrl, messages })),
    }),
    ...(activePage && { activePage }),
  };
}

/** Leaves out the descriptions of the dishes if the whole menu would be too small to read. */
function drawFitting(paper: Parameters<typeof drawPaper>[0]) {
  // drawPaper returns undefined only when a menu doesn't fit, so a paper without a menu never
  // reaches the second attempt.
  const whole = drawPaper(paper);
  const drawing =
    whole ??
    drawPaper({ ...paper, menu: paper.menu?.map(withoutDescriptions) }) ??
    refuse(
      409,
      'I piatti scelti non ci stanno in modo leggibile: scegli un foglio più grande, o meno categorie e più fogli.',
    );
  return { drawing, isWhole: whole !== undefined };
}

/** Saves the drawing and returns its address. */
function keepDrawing(platform: Platform, drawing: string): string {
  // Every drawing gets a new name. Earlier messages keep pointing to their own images, so nothing
  // may be overwritten.
  const filename = `${randomUUID()}.svg`;
  platform.files.write(filename, Buffer.from(drawing));
  papers(platform).add({ filename });
  return `/media/prints/${filename}`;
}

/** Draws what the message asks for on one of the project's sheets. */
export function answer(
  platform: Platform,
  venue: Venue,
  project: Stored<StoredProject>,
  config: PrintStudioAiChatConfig,
  body: unknown,
) {
  const request = readAll(body, { message: filledText, formatId: text, design: json, editLastImage: flag });
  readAll(body, { quality: oneOf('low', 'medium', 'high') });
  const { pageNumber = 1 } = read(body, { pageNumber: integer });
  const design = normalizeDesignOptions(request.design);
  // Work on a copy: the sheets are changed below, but the stored project must stay as it was if a
  // later step refuses.
  const sheets = structuredClone(project.sheets) as Sheet[];
  // A new sheet can only follow the last one. With two sheets, pages 1 to 3 are accepted; with
  // four, no fifth can be added.
  if (pageNumber < 1 || pageNumber > Math.min(sheets.length + 1, MOST_SHEETS))
    refuse(400, 'Questo foglio non esiste.');
  const sheet = (sheets[pageNumber - 1] ??= { messages: [], imageUrl: null, categoryIds: [] });
  const format = formatById(config, request.formatId);

  const table = design.includeTableQr
    ? diningTables(venue).find(({ id }) => id === design.tableId)
    : undefined;
  if (design.includeTableQr && !table)
    refuse(409, 'Questo tavolo non esiste più: scegline un altro per il QR.');
  // The sheet's own categories don't count as taken, or drawing it again would push them out.
  const taken = sheets.flatMap(({ categoryIds }, index) => (index === pageNumber - 1 ? [] : categoryIds));
  const menu = design.includeMenu
    ? printedMenu(venue, design, request.message, taken, request.editLastImage ? sheet.categoryIds : [])
    : undefined;
  const { name } = restaurants(platform).get(venue.id);
  // Later sheets get the look of the first one.
  const last = request.editLastImage ? sheet.look : pageNumber > 1 ? sheets[0]?.look : undefined;
  const look = lookOf(request.message, design, last && { look: last, design: project.design });
  // New words in quotation marks win. An edit without any keeps the earlier words, while a new
  // drawing starts with none.
  const words = quotedIn(request.message) ?? (request.editLastImage ? sheet.words : undefined);
  const paper = {
    format,
    look,
    effects: design.effects,
    title: name,
    message: words,
    textLogo: design.includeTextLogo ? design.textLogoText.trim() || name : undefined,
    logo: design.includeImageLogo ? logoFile(platform, venue) : undefined,
    menu: menu?.printed,
    code: table && { text: orderAddressOf(platform, venue, table), position: design.qrPosition },
  };
  // Nothing has been saved up to this point, so a menu that doesn't fit leaves no file and no
  // message behind.
  const { drawing, isWhole } = drawFitting(paper);
  const imageUrl = keepDrawing(platform, drawing);
  const createdAt = platform.clock.now().toISOString();
  sheet.messages.push(
    { role: 'user', content: request.message, createdAt },
    {
      role: 'assistant',
      content: [
        request.editLastImage
          ? "Ecco, l'ho cambiato come hai chiesto."
          : `Ecco la proposta, ${format.description}.`,
        config.templateType === 'TABLE_DISPLAY' && !words
          ? 'Se deve dire qualcosa, scrivimi il testo tra virgolette.'
          : '',
        isWhole ? '' : 'Per tenere i testi leggibili ho lasciato fuori le descrizioni dei piatti.',
      ]
        .filter(Boolean)
        .join(' '),
      imageUrl,
      createdAt,
    },
  );
  // The next request reads these values: the look and words for an edit, the categories to see
  // what is already printed.
  Object.assign(sheet, { imageUrl, look, words, categoryIds: menu?.categoryIds ?? [] });
  const changed = projects(venue).change(project.id, {
    formatId: format.id,
    widthPx: format.widthPx,
    heightPx: format.heightPx,
    design,
    sheets,
    thumbnailUrl: sheets[0]?.imageUrl ?? imageUrl,
    updatedAt: createdAt,
  });
  return describeChat(platform, venue, changed, config, pageNumber);
}
