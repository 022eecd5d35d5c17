import { joinWithDots } from '../../core/text/values';
import { clampRatio } from './imageCrop';

/** The places where pictures appear, with the aspect ratios and sizes that they need. */

export interface ImageCropSpec {
  /** Width divided by height. */
  aspectRatio: number;
  /** In pixels. The larger one limits the size of the stored picture. */
  recommendedWidth?: number;
  recommendedHeight?: number;
  usageLabel?: string;
  /** True if staff may choose another aspect ratio. */
  freeAspect?: boolean;
}

function slot(
  usageLabel: string,
  recommendedWidth: number,
  recommendedHeight: number,
  aspectRatio = recommendedWidth / recommendedHeight,
): ImageCropSpec {
  return { aspectRatio, recommendedWidth, recommendedHeight, usageLabel };
}

const free = (spec: ImageCropSpec): ImageCropSpec => ({ ...spec, freeAspect: true });

export const IMAGE_CROP_SPECS = {
  menuCategoryButton: slot('Sfondo pulsante categoria', 1200, 280),
  menuSubcategoryButton: slot('Sfondo pulsante sottocategoria', 1000, 280),
  hero16x9: free(slot('Hero orizzontale', 1920, 1080)),
  hero3x2: free(slot('Foto hero', 1920, 1280)),
  card4x3: slot('Card con immagine', 1200, 900),
  portrait3x4: free(slot('Colonna immagine', 900, 1200)),
  parallaxWide: free(slot('Sfondo parallax', 2400, 1029, 21 / 9)),
  slideshowWide: slot('Slide carosello', 1920, 960),
  banner16x9: slot('Banner', 1600, 900),
  dishSquare: free(slot('Foto piatto', 800, 800)),
  ogShare: slot('Anteprima link social', 1200, 630),
} satisfies Record<string, ImageCropSpec>;

/** Aspect ratios with a name, each with its tolerance. The first match counts. */
const NAMED_RATIOS: [ratio: number, within: number, label: string][] = [
  [1, 0.02, '1:1'],
  [16 / 9, 0.05, '16:9'],
  [4 / 3, 0.05, '4:3'],
  [3 / 4, 0.05, '3:4'],
  [1000 / 280, 0.08, '3,5:1'],
  [1200 / 280, 0.08, '4,3:1'],
  [3 / 2, 0.05, '3:2'],
  [1200 / 630, 0.04, '1,91:1'],
  [2, 0.05, '2:1'],
  [21 / 9, 0.08, '21:9'],
];

export function aspectRatioLabel(aspectRatio: number): string {
  const named = NAMED_RATIOS.find(([ratio, within]) => Math.abs(aspectRatio - ratio) < within);
  return named?.[2] ?? `${aspectRatio.toFixed(2)}:1`;
}

/** Describes what a place needs: "Banner · 1600×900 px (~16:9)". */
export function cropSpecSummary(spec: ImageCropSpec): string {
  const { aspectRatio, recommendedWidth: width, recommendedHeight: height, usageLabel } = spec;
  const label = aspectRatioLabel(aspectRatio);
  const isExact = width && height && Math.abs(width / height - aspectRatio) < 0.05;
  const size =
    width && height ? `${width}×${height} px${isExact ? ` (~${label})` : ''}` : `rapporto ~${label}`;
  return joinWithDots(usageLabel, size);
}

// ── Chosen ratio ────────────────────────────────────────────────────────────────────────────────────

interface RatioPreset {
  id: 'original' | 'square' | 'portrait' | 'classic43' | 'photo32' | 'landscape' | 'custom';
  label: string;
  pair?: [width: number, height: number];
}

export const CROP_RATIO_PRESETS: RatioPreset[] = [
  { id: 'original', label: 'Originale' },
  { id: 'square', label: '1:1', pair: [1, 1] },
  { id: 'portrait', label: '4:5', pair: [4, 5] },
  { id: 'classic43', label: '4:3', pair: [4, 3] },
  { id: 'photo32', label: '3:2', pair: [3, 2] },
  { id: 'landscape', label: '16:9', pair: [16, 9] },
  { id: 'custom', label: 'Personalizzato' },
];

export type RatioPresetId = RatioPreset['id'];

/** The fields of the panel "Personalizzato", as typed. */
export interface TypedFormat {
  ratioWidth: string;
  ratioHeight: string;
  ratioText: string;
  fileWidth: string;
  fileHeight: string;
}

const greatestDivisor = (one: number, other: number): number =>
  other === 0 ? one : greatestDivisor(other, one % other);

/** Returns the fields with which the editor opens for a place. */
export function initialFormat(spec: ImageCropSpec | undefined): TypedFormat {
  const { recommendedWidth, recommendedHeight } = spec ?? {};
  const [width, height] =
    recommendedWidth && recommendedHeight
      ? [recommendedWidth, recommendedHeight]
      : [Math.round((spec?.aspectRatio ?? 1.5) * 100), 100];
  const divisor = greatestDivisor(width, height);
  return {
    ratioWidth: String(width / divisor),
    ratioHeight: String(height / divisor),
    ratioText: '',
    // An exact size may distort the picture, so it is only used if somebody has typed it.
    fileWidth: '',
    fileHeight: '',
  };
}

const positive = (value: number) => (Number.isFinite(value) && value > 0 ? value : undefined);

const readSide = (typed = '') => positive(Number(typed.replace(',', '.')));

function quotient(width?: string, height?: string): number | undefined {
  const [across, down] = [readSide(width), readSide(height)];
  return across && down && across / down;
}

/** Reads "16:9", "3,5" and "1.5". */
function readRatioText(text: string): number | undefined {
  const parts = text.split(':');
  return parts.length === 2 ? quotient(...parts) : readSide(text);
}

/** Returns the typed aspect ratio. Undefined if neither the text nor the two fields contain a valid one. */
export function typedRatio({ ratioText, ratioWidth, ratioHeight }: TypedFormat): number | undefined {
  const ratio = readRatioText(ratioText) ?? quotient(ratioWidth, ratioHeight);
  return ratio && clampRatio(ratio);
}

function readPixels(text: string): number | undefined {
  const pixels = Math.round(Number(text.trim()));
  return pixels >= 1 && pixels <= 16_000 ? pixels : undefined;
}

/** Returns the exact size of the file, if both fields are valid. */
export function typedFileSize({ fileWidth, fileHeight }: TypedFormat) {
  const [width, height] = [readPixels(fileWidth), readPixels(fileHeight)];
  return width && height ? { width, height } : undefined;
}
