import { randomUUID } from 'node:crypto';
import { stripHtml } from '../../src/core/text/withoutMarkup';
import { formatEuroCents, eurosToCents } from '../../src/core/text/money';
import {
  formatById,
  PRINT_TEMPLATE_CONFIGS,
  type PrintStudioAiChatConfig,
} from '../../src/print/chatConfigs';
import {
  normalizeDesignOptions,
  type PrintChatMessage,
  type PrintChatState,
  type PrintDesignOptions,
} from '../../src/print/printDesign';
import type { PrintMenuSnapshot, PrintProject, PrintQrOptions } from '../../src/print/printApi';
import { printEditorDocumentType } from '../../src/print/editor/sheetSizes';
import { formatsOf } from '../../src/print/printFormats';
import type { Demo } from '../kit/area';
import { filledText, flag, integer, json, oneOf, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, file, type Server } from '../kit/server';
import { platformTable, venueTable, type Stored, type Venue } from '../kit/store';
import { drawQrCode } from '../kit/png';
import { categories, dishes, subCategories } from '../menu/catalogue';
import { menus } from '../menu/menus';
import { diningRooms, diningTables, orderAddressOf } from '../service/tables';
import { sitePages } from '../site/site';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { drawPaper, type PrintedCategory } from './drawing';
import { lookOf, type Look } from './look';
import { printedCategories, printedMenu as layOutMenu } from './priceList';
import { printTemplates, templateCanvas } from './templates';

/** Print projects, and an assistant that draws what it is asked for. */

const STUDIO = '/api/print-studio';
const MOST_SHEETS = 4;

interface Sheet {
  messages: PrintChatMessage[];
  imageUrl: string | null;
  look?: Look;
  /** The categories that stand on it. */
  categoryIds: number[];
}

interface StoredProject extends PrintProject {
  formatId: string;
  design: PrintDesignOptions;
  sheets: Sheet[];
}

const projects = venueTable<StoredProject>('printProjects');
const papers = platformTable<{ id: number; filename: string }>('printPapers');

const NO_DESIGN = normalizeDesignOptions({ effects: ['gradients'] });

const describeProject = ({
  formatId: _format,
  design: _design,
  sheets: _sheets,
  ...project
}: Stored<StoredProject>): PrintProject => project;

// ── What can be printed ─────────────────────────────────────────────────────────────────────────────

function qrOptionsOf(platform: Platform, venue: Venue): PrintQrOptions {
  const rooms = diningRooms(venue).all();
  const { slug } = restaurants(platform).get(venue.id);
  return {
    tables: diningTables(venue)
      .all()
      .toSorted((one, other) => one.tableNumber - other.tableNumber)
      .map(({ id, tableNumber, active, roomId }) => ({
        id,
        tableNumber,
        active,
        scopeLabel: rooms.find((room) => room.id === roomId)?.name ?? '',
      })),
    sitePages: sitePages(venue)
      .all()
      .map(({ slug: page, title }) => {
        const path = page === 'home' ? '' : page;
        return { path, title, targetUrl: platform.link(`/${slug}${path && `/${path}`}`) };
      }),
  };
}

const snapshotOf = (venue: Venue): PrintMenuSnapshot => ({
  menus: menus(venue)
    .all()
    .map(({ id, name, active }) => ({ id, name, active })),
  categoryOptions: categories(venue)
    .where(({ active }) => active)
    .map(({ id, name }) => ({
      id,
      name,
      subcategories: subCategories(venue)
        .where((part) => part.categoryId === id && part.active)
        .map((part) => ({ id: part.id, name: part.name })),
    })),
});

/** Whether the message names the category: "secondi e dolci". */
const names = (message: string, category: string) =>
  category
    .toLowerCase()
    .split(/\s+/)
    .some((word) => word.length > 3 && message.toLowerCase().includes(word.slice(0, -1)));

const withoutDescriptions = ({ name, dishes: printed }: PrintedCategory): PrintedCategory => ({
  name,
  dishes: printed.map((dish) => ({ ...dish, description: '' })),
});

/**
 * A sheet takes what it is told to, or what the others left. A refined one keeps what it has, as far as that is
 * still chosen.
 */
function printedMenu(
  venue: Venue,
  design: PrintDesignOptions,
  message: string,
  taken: readonly number[],
  kept: readonly number[],
) {
  const menu = menus(venue).find(({ id }) => id === design.menuId);
  const chosen = dishes(venue).where(
    ({ id, categoryId, subcategoryId, active }) =>
      active &&
      (menu
        ? menu.dishIds.includes(id)
        : design.menuCategoryIds.includes(categoryId) ||
          design.menuSubCategoryIds.includes(subcategoryId ?? 0)),
  );
  const offered = categories(venue)
    .all()
    .filter(({ id }) => chosen.some(({ categoryId }) => categoryId === id));
  const named = offered.filter(({ name }) => names(message, name));
  const left = offered.filter(({ id }) => !taken.includes(id));
  const same = offered.filter(({ id }) => kept.includes(id));
  const shown = [named, same, left].find((some) => some.length > 0) ?? offered;
  const printed = shown.map(({ id, name }): PrintedCategory => ({
    name,
    dishes: chosen
      .filter(({ categoryId }) => categoryId === id)
      .map((dish) => ({
        name: dish.name,
        description: stripHtml(dish.description),
        price: dish.showPriceOnMenu === false ? '' : formatEuroCents(eurosToCents(dish.price)),
      })),
  }));
  return { printed, categoryIds: shown.map(({ id }) => id) };
}

const logoFile = (platform: Platform, venue: Venue) => {
  const filename = restaurants(platform).get(venue.id).logoUrl?.split('/').at(-1);
  const bytes = filename ? platform.files.read(filename) : undefined;
  if (!filename || !bytes) return undefined;
  const type = filename.endsWith('svg')
    ? 'svg+xml'
    : (filename.split('.').at(-1) ?? 'png').replace('jpg', 'jpeg');
  return `data:image/${type};base64,${Buffer.from(bytes).toString('base64')}`;
};

// ── The conversation ────────────────────────────────────────────────────────────────────────────────

function describeChat(
  platform: Platform,
  venue: Venue,
  { name, formatId, design, sheets }: Stored<StoredProject>,
  config: PrintStudioAiChatConfig,
  activePage?: number,
): PrintChatState {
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

function answer(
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
  const sheets = structuredClone(project.sheets) as Sheet[];
  if (pageNumber < 1 || pageNumber > Math.min(sheets.length + 1, MOST_SHEETS))
    refuse(400, 'Questo foglio non esiste.');
  const sheet = (sheets[pageNumber - 1] ??= { messages: [], imageUrl: null, categoryIds: [] });
  const format = formatById(config, request.formatId);

  const table = design.includeTableQr
    ? diningTables(venue).find(({ id }) => id === design.tableId)
    : undefined;
  if (design.includeTableQr && !table)
    refuse(409, 'Questo tavolo non esiste più: scegline un altro per il QR.');
  const taken = sheets.flatMap(({ categoryIds }, index) => (index === pageNumber - 1 ? [] : categoryIds));
  const menu = design.includeMenu
    ? printedMenu(venue, design, request.message, taken, request.editLastImage ? sheet.categoryIds : [])
    : undefined;
  const { name } = restaurants(platform).get(venue.id);
  // Later sheets take over the look of the first.
  const last = request.editLastImage ? sheet.look : pageNumber > 1 ? sheets[0]?.look : undefined;
  const look = lookOf(request.message, design, last && { look: last, design: project.design });
  const paper = {
    format,
    look,
    effects: design.effects,
    title: name,
    textLogo: design.includeTextLogo ? design.textLogoText.trim() || name : undefined,
    logo: design.includeImageLogo ? logoFile(platform, venue) : undefined,
    menu: menu?.printed,
    code: table && { text: orderAddressOf(platform, venue, table), position: design.qrPosition },
  };
  const whole = drawPaper(paper);
  const drawing =
    whole ??
    drawPaper({ ...paper, menu: menu?.printed.map(withoutDescriptions) }) ??
    refuse(
      409,
      'I piatti scelti non ci stanno in modo leggibile: scegli un foglio più grande, o meno categorie e più fogli.',
    );

  const filename = `${randomUUID()}.svg`;
  platform.files.write(filename, Buffer.from(drawing));
  papers(platform).add({ filename });
  const imageUrl = `/media/prints/${filename}`;
  const createdAt = platform.clock.now().toISOString();
  sheet.messages.push(
    { role: 'user', content: request.message, createdAt },
    {
      role: 'assistant',
      content: [
        request.editLastImage
          ? 'Ecco, l’ho cambiato come hai chiesto.'
          : `Ecco la proposta, ${format.description}.`,
        whole ? '' : 'Per tenere i testi leggibili ho lasciato fuori le descrizioni dei piatti.',
      ]
        .filter(Boolean)
        .join(' '),
      imageUrl,
      createdAt,
    },
  );
  Object.assign(sheet, { imageUrl, look, categoryIds: menu?.categoryIds ?? [] });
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

const beginProject = (
  platform: Platform,
  venue: Venue,
  project: Pick<StoredProject, 'name' | 'templateType' | 'widthPx' | 'heightPx' | 'formatId'>,
) =>
  projects(venue).add({
    ...project,
    canvasJson: null,
    thumbnailUrl: null,
    updatedAt: platform.clock.now().toISOString(),
    design: NO_DESIGN,
    sheets: [],
  });

/** The Osteria has asked for a placemat already. */
export function createPrints({ platform, osteria }: Demo): void {
  const [config] = PRINT_TEMPLATE_CONFIGS;
  if (!config) return;
  const { id: formatId, widthPx, heightPx } = formatById(config, 'A3');
  const project = beginProject(platform, osteria, {
    name: 'Tovaglietta estate',
    templateType: config.templateType,
    formatId,
    widthPx,
    heightPx,
  });
  answer(platform, osteria, project, config, {
    message: 'Cerchi blu mare su fondo crema',
    formatId,
    design: NO_DESIGN,
    editLastImage: false,
    quality: 'medium',
  });
  const { type, widthPx: width, heightPx: height } = printEditorDocumentType('MENU_A4');
  beginProject(platform, osteria, {
    name: 'Menu della settimana',
    templateType: type,
    formatId: '',
    widthPx: width,
    heightPx: height,
  });
}

const numbersIn = (list = '') => list.split(',').map(Number).filter(Boolean);

export function printStudioRoutes(server: Server): void {
  const printer = staff('PRINT_STUDIO');
  const PROJECTS = `${STUDIO}/projects`;

  server.get(PROJECTS, printer, ({ venue }) =>
    projects(venue)
      .all()
      .toReversed()
      .map((project) => ({ ...describeProject(project), canvasJson: undefined })),
  );
  server.post(PROJECTS, printer, ({ platform, venue, body }) => {
    const sent = readAll(body, {
      name: filledText,
      templateType: filledText,
      widthPx: integer,
      heightPx: integer,
    });
    const config = PRINT_TEMPLATE_CONFIGS.find(({ templateType }) => templateType === sent.templateType);
    const formats = config ? [formatById(config, ''), ...formatsOf(config.templateType)] : [];
    const format = formats.find(
      ({ widthPx, heightPx }) => widthPx === sent.widthPx && heightPx === sent.heightPx,
    );
    const project = beginProject(platform, venue, { ...sent, formatId: format?.id ?? '' });
    const { templateId } = read(body, { templateId: integer });
    if (!templateId) return describeProject(project);
    const canvasJson = templateCanvas(templateId, sent) ?? refuse(404, 'Questo template non esiste più.');
    return describeProject(projects(venue).change(project.id, { canvasJson }));
  });
  server.put(`${PROJECTS}/:id`, printer, ({ platform, venue, id, body }) => {
    const { canvasJson } = readAll(body, { canvasJson: filledText });
    projects(venue).change(id, { canvasJson, updatedAt: platform.clock.now().toISOString() });
  });
  server.get(`${STUDIO}/templates`, printer, ({ query }) => printTemplates(query.templateType ?? ''));
  server.get(`${PROJECTS}/:id`, printer, ({ venue, id }) => describeProject(projects(venue).get(id)));
  server.delete(`${PROJECTS}/:id`, printer, ({ venue, id }) => projects(venue).remove(id));

  for (const config of PRINT_TEMPLATE_CONFIGS) {
    const projectOf = (venue: Venue, id: number) => {
      const project = projects(venue).get(id);
      return project.templateType === config.templateType
        ? project
        : refuse(404, 'Questo progetto è di un altro tipo.');
    };
    server.get(`${PROJECTS}/:id/${config.chat}`, printer, ({ platform, venue, id }) =>
      describeChat(platform, venue, projectOf(venue, id), config),
    );
    server.post(`${PROJECTS}/:id/${config.chat}`, printer, ({ platform, venue, id, body }) =>
      answer(platform, venue, projectOf(venue, id), config, body),
    );
  }

  server.get(`${STUDIO}/qr-options`, printer, ({ platform, venue }) => qrOptionsOf(platform, venue));
  server.get(`${STUDIO}/menu-snapshot`, printer, ({ platform, venue, query }) => ({
    ...snapshotOf(venue),
    ...layOutMenu(platform, venue, Number(query.menuId)),
  }));
  server.get(`${STUDIO}/category-snapshot`, printer, ({ platform, venue, query }) =>
    printedCategories(platform, venue, numbersIn(query.categoryIds), numbersIn(query.subCategoryIds)),
  );
  server.get(`${STUDIO}/qr`, printer, ({ platform, venue, query }) => {
    const page = qrOptionsOf(platform, venue).sitePages.find(({ path }) => path === (query.path ?? ''));
    const address =
      query.kind === 'table'
        ? orderAddressOf(platform, venue, diningTables(venue).get(Number(query.tableId)))
        : (page?.targetUrl ?? refuse(404, 'Questa pagina non esiste più.'));
    return file(drawQrCode(address), 'image/png');
  });

  server.get('/media/prints/:filename', anyone, ({ platform, params }) => {
    const paper = papers(platform).find(({ filename }) => filename === params.filename);
    const bytes = paper && platform.files.read(paper.filename);
    if (!bytes) return refuse(404, 'Questa stampa non esiste più.');
    return file(bytes, 'image/svg+xml', {
      'Access-Control-Allow-Origin': '*',
      'Cache-Control': 'public, max-age=31536000, immutable',
      'Content-Security-Policy': "default-src 'none'; img-src data:; style-src 'unsafe-inline'",
      'X-Content-Type-Options': 'nosniff',
    });
  });
}
