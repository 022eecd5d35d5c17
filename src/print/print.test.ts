/*
 * Checks the helpers of the print pages with plain values: sizes in millimetres and pixels, the
 * grouping of projects and tables, defaults for stored designs, the sheets of a conversation and
 * file names. Nothing is rendered or requested.
 */
import { expect, test } from 'vitest';
import { formatById, groupPrintProjects, PRINT_TEMPLATE_CONFIGS } from './chatConfigs';
import { chatSheets, groupQrTablesByScope, normalizeDesignOptions, uploadedFileName } from './printDesign';
import { describePrintSize, mmToPx, nearestAiImageSize } from './printFormats';

test('millimetres are converted to pixels, and the AI draws in the closest size', () => {
  // At 96 pixels per inch, 297 mm are 1122.5 pixels and become 1123, while 93 mm are 351.496 and
  // become 351.
  expect([297, 210, 93, 350].map(mmToPx)).toEqual([1123, 794, 351, 1323]);
  expect(nearestAiImageSize({ widthPx: 1250, heightPx: 1000 })).toBe('1536x1024');
});

// The type matters as well as the pixels: 1587 × 1123 is a named format for a placemat, but plain
// millimetres for a menu sheet.
test.each([
  ['PLACEMAT', 1587, 1123, '297 × 420 mm (A3)'],
  ['PLACEMAT', 794, 1123, '297 × 210 mm'],
  ['COASTER', 500, 500, '93 × 93 mm'],
  ['TABLE_DISPLAY', 567, 567, '150 × 150 mm'],
  ['TABLE_DISPLAY', 794, 1123, '210 × 297 mm'],
  ['MENU_SHEET', 1323, 945, 'Tovaglietta 350 × 250 mm'],
  ['MENU_SHEET', 1587, 1123, '420 × 297 mm'],
  ['CUSTOM', 800, 600, '800×600px'],
])('a %s of %i × %i px is described as "%s"', (templateType, widthPx, heightPx, text) => {
  expect(describePrintSize({ templateType, widthPx, heightPx })).toBe(text);
});

test('an unknown format falls back to the default, and other kinds of document are listed separately', () => {
  expect(PRINT_TEMPLATE_CONFIGS.map((config) => formatById(config, 'gone').id)).toEqual(
    PRINT_TEMPLATE_CONFIGS.map(({ defaultFormatId }) => defaultFormatId),
  );
  // Groups without projects stay in the list, and a napkin belongs to none of them.
  const { groups, other } = groupPrintProjects([{ templateType: 'NAPKIN' }, { templateType: 'COASTER' }]);
  expect([groups.map(({ projects }) => projects.length), other.length]).toEqual([[0, 0, 1, 0, 0], 1]);
});

test('a stored design gets default values for missing options', () => {
  // An empty text is replaced by the default, but a table number of 0 must survive, so a check for
  // falsy values wouldn't do for both.
  expect(normalizeDesignOptions({ patternShape: '', tableId: 0 })).toMatchObject({
    effects: [],
    patternShape: 'mixed',
    qrPosition: 'bottom_right',
    tableId: 0,
  });
});

// The last message has no image, so the one before it counts. The null in `pages` must not become
// a sheet.
test('a conversation without pages is a single sheet with its latest image', () => {
  const message = { role: 'assistant' as const, content: '', createdAt: '' };
  const chat = {
    projectName: '',
    formatLabel: '',
    formatId: '',
    design: {},
    imageLogoAvailable: false,
    messages: [{ ...message, imageUrl: '/a.png' }, message],
    pages: [null],
  };
  expect(chatSheets(chat)).toMatchObject([{ pageNumber: 1, imageUrl: '/a.png' }]);
});

// The query is cut off and capitals are lowered. A name that is all extension, or an extension as
// long as "jpeg2000", falls back to png.
test.each([
  ['/x/abc.JPG?v=3', 'jpg'],
  ['/x/abc', 'png'],
  ['/x/.hidden', 'png'],
  ['/x/a.jpeg2000', 'png'],
])('the image %s is saved as .%s', (address, extension) => {
  expect(uploadedFileName('menu', address)).toBe(`menu.${extension}`);
});

test('tables are grouped by room', () => {
  const table = (id: number, scopeLabel?: string) => ({ id, tableNumber: id, active: true, scopeLabel });
  // Groups appear in the order of their first table, so table 4 joins room A at the front.
  const groups = groupQrTablesByScope([table(1, 'A'), table(2), table(3, 'B'), table(4, 'A')]);
  expect(groups.map(({ scopeLabel, tables }) => [scopeLabel, tables.length])).toEqual([
    ['A', 2],
    ['Sala abituale', 1],
    ['B', 1],
  ]);
});
