import { useState } from 'react';
import { toast } from '../notices';
import { exportCroppedImage } from './exportCroppedImage';
import type { Size } from './imageCrop';
import {
  CROP_RATIO_PRESETS,
  initialFormat,
  typedFileSize,
  typedRatio,
  type ImageCropSpec,
  type RatioPresetId,
  type TypedFormat,
} from './imageCropSlots';
import { uploadAdminImage } from './uploadImage';
import { alwaysFallback, useAction } from '../writing/useAction';
import { useCropLayout } from './useCropLayout';
import { useObjectUrl } from './useObjectUrl';

export interface ImageFormatEditorOptions {
  file: File;
  /** Called with the URL of the stored picture. */
  onUploaded: (url: string) => void;
  /** Called with the error message, which is then not shown as a notice. */
  onUploadError?: (message: string) => void;
  cropSpec?: ImageCropSpec;
  /** True for logos, which keep their transparency. */
  logo?: boolean;
}

const FAILED = 'Errore nel caricamento immagine';

/** Saved as a PNG, a phone's photo becomes eight times as large, and would be refused at full size. */
const LOGO_MAX_EDGE = 1200;

/** Prepares a picture for its place: its aspect ratio, the part to keep, and the upload. */
export function useImageFormatEditor(options: ImageFormatEditorOptions) {
  const { file, cropSpec, logo = false, onUploaded, onUploadError = toast.error } = options;
  const isFixed = cropSpec !== undefined && !cropSpec.freeAspect;
  const address = useObjectUrl(file);
  const [natural, setNatural] = useState<Size>();
  const [isUnreadable, setIsUnreadable] = useState(false);
  const [preset, setPreset] = useState<RatioPresetId>(cropSpec?.freeAspect ? 'landscape' : 'original');
  const [format, setFormat] = useState(() => initialFormat(cropSpec));

  const ownRatio = natural ? natural.width / natural.height : (cropSpec?.aspectRatio ?? 1);
  const isRatioMissing = preset === 'custom' && typedRatio(format) === undefined;
  const crop = useCropLayout(natural, isFixed ? cropSpec.aspectRatio : chosenRatio());

  function chosenRatio(): number {
    const [width, height] = CROP_RATIO_PRESETS.find(({ id }) => id === preset)?.pair ?? [];
    if (width && height) return width / height;
    return (preset === 'custom' && typedRatio(format)) || ownRatio;
  }

  function choosePreset(id: RatioPresetId): void {
    const pair = CROP_RATIO_PRESETS.find((candidate) => candidate.id === id)?.pair;
    setPreset(id);
    setFormat((now) => ({
      ...now,
      ratioText: id === 'custom' ? now.ratioText : '',
      ...(pair && { ratioWidth: String(pair[0]), ratioHeight: String(pair[1]) }),
    }));
  }

  async function store(): Promise<string> {
    if (!crop.layout || !natural || !address) throw new Error('the picture is not there yet');
    const { recommendedWidth = 0, recommendedHeight = 0 } = cropSpec ?? {};
    const bounds = {
      targetSize: preset === 'custom' ? typedFileSize(format) : undefined,
      targetMaxEdge: Math.max(recommendedWidth, recommendedHeight) || (logo ? LOGO_MAX_EDGE : 0),
    };
    const type = logo ? 'image/png' : 'image/jpeg';
    const cropped = await exportCroppedImage(address, crop.layout, natural, bounds, type);
    return uploadAdminImage(new File([cropped], croppedFileName(file.name, logo), { type }), { logo });
  }

  const upload = useAction(store, {
    failed: FAILED,
    ifUnconfirmed: false,
    onDone: onUploaded,
    describe: alwaysFallback,
    // Without `onUploadError`, the action shows its own notice, which disappears on the next attempt.
    onFailed: options.onUploadError,
  });

  function startUpload(): void {
    if (isRatioMissing) onUploadError('Inserisci un rapporto valido (es. 3:2 o larghezza e altezza)');
    else void upload.run();
  }

  return {
    address,
    crop,
    setNatural,
    isUnreadable,
    refuseUnreadable: () => {
      setIsUnreadable(true);
      onUploadError(FAILED);
    },
    isFixed,
    preset,
    choosePreset,
    format,
    changeFormat: (fields: Partial<TypedFormat>) => setFormat((now) => ({ ...now, ...fields })),
    isRatioMissing,
    isReady: crop.layout !== undefined && !isRatioMissing,
    upload: startUpload,
    busy: upload.busy,
  };
}

/** "foto.heic" becomes "foto.jpg". */
export function croppedFileName(name: string, logo: boolean): string {
  return `${name.replace(/\.[^./]*$/, '') || 'immagine'}.${logo ? 'png' : 'jpg'}`;
}
