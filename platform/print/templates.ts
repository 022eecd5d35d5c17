/*
 * Offers ready-made menu sheets, each drawn from one style record in two ways: as an SVG preview
 * for the list, and as canvas JSON once a template is chosen. A template's id is its position in
 * the style list plus one, which links the preview to the canvas. Measures are fractions of the
 * sheet, so the same style works in any format.
 */
import { printEditorDocumentType } from '../../src/print/editor/sheetSizes';
import type { PrintTemplate } from '../../src/print/printApi';

/** Templates that fit a sheet of any size. */

interface Style {
  name: string;
  description: string;
  category: string;
  paper: string;
  /**
   * Used for the line under the title; the frame and the title take the accent.
   */
  ink: string;
  accent: string;
  fontFamily: string;
  /**
   * Goes into the preview's SVG as it stands, so it must not contain markup characters such as &
   * or <.
   */
  title: string;
}

/**
 * The order is part of the data: ids are positions, and the demo asks for number 2. Add new styles
 * at the end, or existing ids will name other styles.
 */
const STYLES: Style[] = [
  {
    name: 'Trattoria',
    description: 'Carta calda, cornice sottile, caratteri di una volta.',
    category: 'Tradizionali',
    paper: '#fbf5e6',
    ink: '#4a2c17',
    accent: '#a4451f',
    fontFamily: 'Georgia, serif',
    title: 'Il nostro menù',
  },
  {
    name: 'Osteria di mare',
    description: 'Bianco e blu, per il pesce del giorno.',
    category: 'Tradizionali',
    paper: '#f4f9fc',
    ink: '#12344d',
    accent: '#1f6f9f',
    fontFamily: 'Georgia, serif',
    title: 'Dal mare, oggi',
  },
  {
    name: 'Lavagna',
    description: 'Gesso su fondo scuro.',
    category: 'Moderni',
    paper: '#23282c',
    ink: '#f4f1e8',
    accent: '#e8b84a',
    fontFamily: 'Arial, Helvetica, sans-serif',
    title: 'Oggi in cucina',
  },
];

const sizeOf = (templateType: string) => {
  const { widthPx, heightPx } = printEditorDocumentType(templateType);
  return { widthPx, heightPx };
};

/** Returns a sheet in this style, in the format in which sheets are stored. */
export function templateCanvas(id: number, size: { widthPx: number; heightPx: number }): string | undefined {
  // An id outside the list, including 0, gives undefined, which the create route turns into a 404.
  const style = STYLES[id - 1];
  if (!style) return undefined;
  const { widthPx: width, heightPx: height } = size;
  // The margin is 4% of the shorter side. A sheet of 1000 by 1400 gets 40: the frame starts at 40
  // and is 920 wide, and the texts start at 80 and are 840 wide. The title sits at 100 in size 70,
  // the line below it at 200 in size 26.
  const edge = Math.round(Math.min(width, height) * 0.04);
  const text = (content: string, top: number, fontSize: number, fill: string) => ({
    type: 'Textbox',
    originX: 'left',
    originY: 'top',
    left: edge * 2,
    top,
    width: width - edge * 4,
    text: content,
    fontSize,
    fill,
    fontFamily: style.fontFamily,
    textAlign: 'center',
  });
  return JSON.stringify({
    background: style.paper,
    objects: [
      {
        type: 'Rect',
        originX: 'left',
        originY: 'top',
        left: edge,
        top: edge,
        width: width - edge * 2,
        height: height - edge * 2,
        fill: 'transparent',
        stroke: style.accent,
        strokeWidth: 3,
        name: 'Cornice',
      },
      text(style.title, edge * 2.5, Math.round(width * 0.07), style.accent),
      text(
        'Piatti fatti in casa, ogni giorno',
        edge * 2.5 + width * 0.1,
        Math.round(width * 0.026),
        style.ink,
      ),
    ],
  });
}

/**
 * Uses the type's own size as the view box, so the preview has the sheet's proportions. It is
 * drawn separately from the canvas, so a change of layout has to be made in both.
 */
function thumbnail({ paper, accent, ink, title, fontFamily }: Style, templateType: string): string {
  const { widthPx: width, heightPx: height } = sizeOf(templateType);
  const drawn = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}"><rect width="100%" height="100%" fill="${paper}"/><rect x="4%" y="4%" width="92%" height="92%" fill="none" stroke="${accent}" stroke-width="6"/><text x="50%" y="18%" text-anchor="middle" font-family="${fontFamily}" font-size="${width * 0.08}" fill="${accent}">${title}</text><text x="50%" y="27%" text-anchor="middle" font-family="${fontFamily}" font-size="${width * 0.035}" fill="${ink}">Piatti fatti in casa</text></svg>`;
  // The encoding is needed because the colours contain #, which would otherwise end the data
  // address and cut off the drawing.
  return `data:image/svg+xml,${encodeURIComponent(drawn)}`;
}

/**
 * Every type gets the same styles; only the proportions of the previews differ.
 */
export const printTemplates = (templateType: string): PrintTemplate[] =>
  STYLES.map((style, index) => ({
    id: index + 1,
    name: style.name,
    description: style.description,
    category: style.category,
    thumbnailUrl: thumbnail(style, templateType),
  }));
