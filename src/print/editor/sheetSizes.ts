/*
 * Works out how large a print project is, in pixels and on paper, and converts object positions
 * and sizes between pixels and the units that the user can choose. The size in pixels comes from
 * the project or from the table of document types. Dividing it by the size on paper gives the
 * pixels per millimetre, separately for each axis, and the unit conversions at the end take that
 * density as a parameter.
 */
import { formatsOf, PX_PER_MM } from '../printFormats';
import type { PrintProject } from '../printApi';

/** The sizes of sheets: in pixels on the screen (96 per inch), and in millimetres on paper. */

export interface PrintEditorDocumentType {
  type: string;
  label: string;
  description: string;
  widthPx: number;
  heightPx: number;
  widthMm: number;
  heightMm: number;
  /** From the screen's pixels to the printer's (300 per inch). */
  exportMultiplier: number;
}

/**
 * 300 / 96 = 3.125, so a sheet 794 pixels wide has about 2481 pixels in print.
 */
export const EXPORT_MULTIPLIER = 3.125;

type Measures = [width: number, height: number];

const sheet = (
  type: string,
  label: string,
  description: string,
  [widthPx, heightPx]: Measures,
  [widthMm, heightMm]: Measures,
): PrintEditorDocumentType => ({
  type,
  label,
  description,
  widthPx,
  heightPx,
  widthMm,
  heightMm,
  exportMultiplier: EXPORT_MULTIPLIER,
});

const PLACEMAT = sheet(
  'PLACEMAT',
  'Tovaglietta',
  'Scegli il formato (A4, A3, Gastronorm, …) alla creazione',
  [1587, 1123],
  [420, 297],
);

export const PRINT_EDITOR_DOCUMENT_TYPES: readonly PrintEditorDocumentType[] = [
  PLACEMAT,
  sheet('NAPKIN', 'Tovagliolo', '20 × 20 cm — area stampa', [756, 756], [200, 200]),
  sheet('MENU_A4', 'Menu A4', '210 × 297 mm', [794, 1123], [210, 297]),
  sheet('MENU_A5', 'Menu A5', '148 × 210 mm', [559, 794], [148, 210]),
  sheet('MENU_TRIFOLD', 'Menu pieghevole A4', 'A4 con guide piega (non esportate)', [794, 1123], [210, 297]),
  sheet('CUSTOM', 'Personalizzato', 'Dimensioni a scelta (100–8000 px)', [800, 600], [210, 160]),
];

/** Unknown types are treated as placemats. */
export const printEditorDocumentType = (type: string) =>
  PRINT_EDITOR_DOCUMENT_TYPES.find((row) => row.type === type) ?? PLACEMAT;

export interface Size {
  width: number;
  height: number;
}

type Sized = Pick<PrintProject, 'templateType' | 'widthPx' | 'heightPx'>;

/**
 * For these types the project's own pixels count. For the others they are ignored in favour of the
 * table.
 */
const hasOwnSize = (type: string) => type === 'PLACEMAT' || type === 'CUSTOM';

export function projectCanvasSize(project: Sized): Size {
  const { widthPx, heightPx } = hasOwnSize(project.templateType)
    ? project
    : printEditorDocumentType(project.templateType);
  return { width: widthPx, height: heightPx };
}

interface PixelsPerMm {
  x: number;
  y: number;
}

/**
 * Both sides must match exactly, so a format with its sides swapped is found only if it is listed
 * that way too.
 */
const placematByPx = ({ width, height }: Size) =>
  formatsOf('PLACEMAT').find(({ widthPx, heightPx }) => widthPx === width && heightPx === height);

/**
 * The axes differ slightly because the pixels in the table are whole numbers: an A5 menu has 559 /
 * 148 = 3.777 across and 794 / 210 = 3.781 down.
 */
export function pixelsPerMm(size: Size, type: string): PixelsPerMm {
  if (type === 'CUSTOM') return { x: PX_PER_MM, y: PX_PER_MM };
  const { widthMm, heightMm } = (type === 'PLACEMAT' && placematByPx(size)) || printEditorDocumentType(type);
  return { x: size.width / widthMm, y: size.height / heightMm };
}

/** Returns the paper size for printing. If a placemat has no known format, its pixels determine the size. */
export function sheetInMm(project: Sized): Size {
  const size = projectCanvasSize(project);
  // Without this, an unlisted placemat would be measured against the default 420 × 297 mm and any
  // such sheet would seem to have that size.
  const isOdd = project.templateType === 'PLACEMAT' && !placematByPx(size);
  const { x, y } = pixelsPerMm(size, isOdd ? 'CUSTOM' : project.templateType);
  return { width: size.width / x, height: size.height / y };
}

// ── Units ───────────────────────────────────────────────────────────────────────────────────────────

export const GEOMETRY_UNITS = ['px', 'mm', 'cm'] as const;
export type GeometryUnit = (typeof GEOMETRY_UNITS)[number];

export const UNIT_DECIMALS: Record<GeometryUnit, number> = { px: 0, mm: 1, cm: 2 };
/**
 * No step is finer than the decimals above, or rounding would swallow it.
 */
const STEPS: Record<GeometryUnit, number> = { px: 1, mm: 0.5, cm: 0.1 };
export const geometryUnitStep = (unit: GeometryUnit) => STEPS[unit];

/** Returns how many pixels one unit has. */
const pixelsIn = (unit: GeometryUnit, perMm: number) =>
  unit === 'px' ? 1 : unit === 'mm' ? perMm : perMm * 10;

/**
 * With 3.78 pixels per millimetre, 100 pixels become 26.5 mm or 2.65 cm.
 */
export function pxToGeometryUnit(px: number, unit: GeometryUnit, perMm: number): number {
  const factor = 10 ** UNIT_DECIMALS[unit];
  return Math.round((px / pixelsIn(unit, perMm)) * factor) / factor;
}

export interface ObjectGeometry {
  left: number;
  top: number;
  width: number;
  height: number;
  isCircle: boolean;
}

export type GeometryPatch = Partial<Omit<ObjectGeometry, 'isCircle'>>;

/** Converts to unrounded pixels, because one is a quarter of a millimetre. Minimum: 1 for sizes, 0 for positions. */
export function geometryPatchToPx(
  patch: GeometryPatch,
  unit: GeometryUnit,
  perMm: PixelsPerMm,
): GeometryPatch {
  return Object.fromEntries(
    Object.entries(patch).map(([name, value]) => {
      const isAcross = name === 'left' || name === 'width';
      // `|| 0` catches NaN, for example from a missing value. The next line then raises it to 1 if
      // it is a size.
      const px = value * pixelsIn(unit, isAcross ? perMm.x : perMm.y) || 0;
      return [name, Math.max(name === 'left' || name === 'top' ? 0 : 1, px)];
    }),
  );
}
