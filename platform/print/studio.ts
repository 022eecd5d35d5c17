/*
 * Serves the print studio: staff list, create, save and delete a venue's projects, chat about
 * their design, and fetch the menus, categories and QR codes to put on a sheet. Projects begin in
 * one shared function, used by the create route and by the demo set-up, and then change through
 * the save and chat routes. Project replies pass through describeProject, which strips the fields
 * kept for the server. Finished drawings have a route of their own, which needs no staff login.
 */
import { byDisplayOrder } from '../../src/menu/categories/categoriesModel';
import { formatById, PRINT_TEMPLATE_CONFIGS } from '../../src/print/chatConfigs';
import type { PrintMenuSnapshot, PrintQrOptions } from '../../src/print/printApi';
import { printEditorDocumentType } from '../../src/print/editor/sheetSizes';
import { formatsOf } from '../../src/print/printFormats';
import type { Demo } from '../kit/area';
import { filledText, integer, read, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { anyone, file, type Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { drawQrCode } from '../kit/png';
import { categories, subCategories } from '../menu/catalogue';
import { diningRooms, diningTables, orderAddressOf } from '../service/tables';
import { sitePages } from '../site/site';
import { isPublished } from '../site/siteAddresses';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { printableMenus, printedCategories, printedMenu as layOutMenu } from './priceList';
import { printTemplates, templateCanvas } from './templates';
import { answer, describeChat } from './assistant';
import { describeProject, NO_DESIGN, papers, projects, type StoredProject } from './projects';

/** The endpoints of the print studio, and the demo's projects. */

const STUDIO = '/api/print-studio';
// ── Print options ───────────────────────────────────────────────────────────────────────────────────

function qrOptionsOf(platform: Platform, venue: Venue): PrintQrOptions {
  // The rooms are read once and then searched for each table. A table whose room is not found gets
  // an empty label.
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
      .where((page) => isPublished(venue, page))
      .map(({ slug: page, title }) => {
        // The home page sits at the venue's bare address: with the slug "osteria", home links to
        // /osteria and a page "menu" to /osteria/menu. The empty path is also the key by which the
        // QR route finds the home page.
        const path = page === 'home' ? '' : page;
        return { path, title, targetUrl: platform.link(`/${slug}${path && `/${path}`}`) };
      }),
  };
}

/**
 * Offers what can be chosen for printing: menus with dishes, active or not, but only active
 * categories and subcategories.
 */
const snapshotOf = (venue: Venue): PrintMenuSnapshot => ({
  menus: printableMenus(venue).map(({ id, name, active }) => ({ id, name, active })),
  categoryOptions: categories(venue)
    .where(({ active }) => active)
    .toSorted(byDisplayOrder)
    .map(({ id, name }) => ({
      id,
      name,
      subcategories: subCategories(venue)
        .where((part) => part.categoryId === id && part.active)
        .toSorted(byDisplayOrder)
        .map((part) => ({ id: part.id, name: part.name })),
    })),
});

/**
 * The order of the fields matters: canvasJson comes before the spread, so a caller can supply a
 * canvas, while the fields after it are the same for every new project.
 */
const beginProject = (
  platform: Platform,
  venue: Venue,
  project: Pick<StoredProject, 'name' | 'templateType' | 'widthPx' | 'heightPx' | 'formatId' | 'canvasJson'>,
) =>
  projects(venue).add({
    canvasJson: null,
    ...project,
    thumbnailUrl: null,
    updatedAt: platform.clock.now().toISOString(),
    design: NO_DESIGN,
    sheets: [],
  });

/** Adds a placemat and a weekly menu for the Osteria. */
export function createPrints({ platform, osteria }: Demo): void {
  // The chat needs a configuration, so without one the demo gets neither project.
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
  // Sends the message through the same function as the chat route, so the demo project is filled
  // just as a user's would be.
  answer(platform, osteria, project, config, {
    message: 'Cerchi blu mare su fondo crema',
    formatId,
    design: NO_DESIGN,
    editLastImage: false,
    quality: 'medium',
  });
  // This sheet starts from a template instead of a chat: 2 is the second entry in the template
  // list. It has no chat format, hence the empty formatId.
  const { type, widthPx: width, heightPx: height } = printEditorDocumentType('MENU_A4');
  beginProject(platform, osteria, {
    name: 'Menu della settimana',
    templateType: type,
    formatId: '',
    widthPx: width,
    heightPx: height,
    canvasJson: templateCanvas(2, { widthPx: width, heightPx: height }),
  });
}

/**
 * Empty and unreadable entries become 0 or NaN and are dropped, so "3,,x,7" gives [3, 7] and a
 * missing list gives []. Dropping 0 matters, because printedCategories compares dishes without a
 * subcategory as 0.
 */
const numbersIn = (list = '') => list.split(',').map(Number).filter(Boolean);

export function printStudioRoutes(server: Server): void {
  // Guards every route under the studio's path. Only the drawings at the end are open to anyone.
  const printer = staff('PRINT_STUDIO');
  const PROJECTS = `${STUDIO}/projects`;

  // Reverses the stored order and leaves out the canvases, which the route for a single project
  // returns.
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
    // The request holds a size but no format, so the format is recognised by its exact width and
    // height. If two formats share a size, the earlier one in this list wins. An unknown size, or
    // a type without a chat, is stored with an empty formatId.
    const formats = config ? [formatById(config, ''), ...formatsOf(config.templateType)] : [];
    const format = formats.find(
      ({ widthPx, heightPx }) => widthPx === sent.widthPx && heightPx === sent.heightPx,
    );
    const project = beginProject(platform, venue, { ...sent, formatId: format?.id ?? '' });
    // The template is optional: without one, the project keeps its null canvas.
    const { templateId } = read(body, { templateId: integer });
    if (!templateId) return describeProject(project);
    // The template is drawn at the size that was sent, so it also fits a sheet that matches no
    // known format.
    const canvasJson = templateCanvas(templateId, sent) ?? refuse(404, 'Questo template non esiste più.');
    return describeProject(projects(venue).change(project.id, { canvasJson }));
  });
  // Saves the canvas alone; the name, size and type stay as they were at creation.
  server.put(`${PROJECTS}/:id`, printer, ({ platform, venue, id, body }) => {
    const { canvasJson } = readAll(body, { canvasJson: filledText });
    projects(venue).change(id, { canvasJson, updatedAt: platform.clock.now().toISOString() });
  });
  server.get(`${STUDIO}/templates`, printer, ({ query }) => printTemplates(query.templateType ?? ''));
  server.get(`${PROJECTS}/:id`, printer, ({ venue, id }) => describeProject(projects(venue).get(id)));
  server.delete(`${PROJECTS}/:id`, printer, ({ venue, id }) => projects(venue).remove(id));

  // Each configuration adds its own pair of chat routes, told apart by the last part of the path.
  for (const config of PRINT_TEMPLATE_CONFIGS) {
    // The id and the kind of chat come separately in the address, so they may disagree. This check
    // keeps a project from being answered with the configuration of another type.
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
  // Without a menuId, Number gives NaN, which makes layOutMenu choose the menu itself. If it finds
  // none, the reply holds only the lists to choose from.
  server.get(`${STUDIO}/menu-snapshot`, printer, ({ platform, venue, query }) => ({
    ...snapshotOf(venue),
    ...layOutMenu(platform, venue, Number(query.menuId)),
  }));
  server.get(`${STUDIO}/category-snapshot`, printer, ({ platform, venue, query }) =>
    printedCategories(platform, venue, numbersIn(query.categoryIds), numbersIn(query.subCategoryIds)),
  );
  server.get(`${STUDIO}/qr`, printer, ({ platform, venue, query }) => {
    // A missing path means the home page. The caller names a page or a table, not an address, and
    // an unpublished page is refused like an unknown one.
    const page = qrOptionsOf(platform, venue).sitePages.find(({ path }) => path === (query.path ?? ''));
    const address =
      query.kind === 'table'
        ? orderAddressOf(platform, venue, diningTables(venue).get(Number(query.tableId)))
        : (page?.targetUrl ?? refuse(404, 'Questa pagina non esiste più.'));
    return file(drawQrCode(address), 'image/png');
  });

  server.get('/media/prints/:filename', anyone, ({ platform, params }) => {
    // The name must be registered in papers before a file is read, so a name from the address does
    // not reach the file store by itself. The table spans all venues, as this request has none.
    const paper = papers(platform).find(({ filename }) => filename === params.filename);
    const bytes = paper && platform.files.read(paper.filename);
    if (!bytes) return refuse(404, 'Questa stampa non esiste più.');
    // Browsers may keep a drawing for a year without asking again, so a changed drawing needs a
    // new filename. The content policy stops scripts in an SVG that is opened directly, and allows
    // only inline styles and embedded images. Pages from other origins may read the file.
    return file(bytes, 'image/svg+xml', {
      'Access-Control-Allow-Origin': '*',
      'Cache-Control': 'public, max-age=31536000, immutable',
      'Content-Security-Policy': "default-src 'none'; img-src data:; style-src 'unsafe-inline'",
    });
  });
}
