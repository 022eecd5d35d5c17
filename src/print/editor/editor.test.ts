/*
 * Checks the pure calculations behind the print editor: paper sizes, unit conversion, file names
 * and the HTML of a price list. No canvas, worker or frame is started. The price list test builds
 * one whole page and searches its text, but it needs DOMParser, because descriptions are parsed.
 */
import { expect, test } from 'vitest';
import { exportFileBaseName } from './exportSheet';
import { buildMenuImportHtml, formatMenuPrice, menuFontFamilies, menuImportLayout } from './menuDocument';
import { geometryPatchToPx, pixelsPerMm, projectCanvasSize, pxToGeometryUnit, sheetInMm } from './sheetSizes';

const project = (templateType: string, widthPx = 0, heightPx = 0) => ({ templateType, widthPx, heightPx });

// The A4 menu and the tablecloth keep their paper size whatever the pixels say. At 96 pixels per
// inch, 1776 pixels are 469.9 mm, which still counts as the 470 mm format, while 1000 pixels match
// none and stay 264.58 mm.
test.each([
  [project('MENU_A4', 10, 10), 210, 297],
  [project('PLACEMAT', 1776, 1058), 470, 280],
  // A size without a matching paper format keeps its proportions.
  [project('PLACEMAT', 1000, 2000), 264.6, 529.2],
  [project('CUSTOM', 1000, 500), 264.6, 132.3],
  [project('TABLECLOTH', 5000, 5000), 420, 297],
])('finds the paper size for %o', (sheet, width, height) => {
  const paper = sheetInMm(sheet);
  expect([paper.width, paper.height].map((side) => Math.round(side * 10) / 10)).toEqual([width, height]);
});

test('a size in millimetres stays as it was typed', () => {
  const perMm = pixelsPerMm(projectCanvasSize(project('MENU_A4')), 'MENU_A4');
  expect([pxToGeometryUnit(100, 'mm', perMm.x), pxToGeometryUnit(100, 'cm', perMm.x)]).toEqual([26.4, 2.64]);
  // Negative positions end at 0, and a width of 0 becomes 1 pixel.
  const { left = 0, ...least } = geometryPatchToPx({ left: 50.1, top: -3, width: 0 }, 'mm', perMm);
  expect(pxToGeometryUnit(left, 'mm', perMm.x)).toBe(50.1);
  expect(least).toEqual({ top: 0, width: 1 });
});

test.each([
  ['Menù estate 2024!', 'Men-estate-2024'],
  ['!!!', 'progetto'],
])('the project "%s" gets a valid file name', (name, file) => expect(exportFileBaseName(name)).toBe(file));

test('a price list shows its prices, and removes unsafe HTML from descriptions', () => {
  const dish = {
    name: 'Burro & alici',
    price: 0,
    description: '<p style="x">Con <a href="/x">pane</a><img src=x></p>',
  };
  const page = buildMenuImportHtml({
    menu: {
      name: '',
      categories: [
        {
          name: '<b>Antipasti',
          subcategories: [],
          orphanDishes: [dish, { ...dish, showPriceOnMenu: false }],
        },
      ],
    },
    style: { fontFamily: "'Playfair Display', serif" },
    copertoCents: 250,
    ...menuImportLayout(794),
    fontsAddress: '/site-fonts.css',
  });
  expect(page).toContain('€ 2,50 a persona');
  // Two parts mean one match: a price of 0 is printed, but the second dish hides its own.
  expect(page.split('€ 0,00')).toHaveLength(2);
  expect(page).toContain('<p>Con pane</p>');
  expect(page).toContain('&lt;b&gt;Antipasti');
  expect(page).toContain('Burro &amp; alici');
  expect(formatMenuPrice(1234.5)).toBe('€ 1234,50');
  expect(menuFontFamilies("'Playfair Display', serif")).toEqual(['Playfair Display']);
  // The scale is 714 / 390 = 1.83, so the margin is 73 and 794 - 146 leaves 648.
  expect(menuImportLayout(794)).toMatchObject({ margin: 73, width: 648 });
});
