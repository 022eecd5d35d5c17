import { useState } from 'react';
import { cropWindow, fitImage, type CropLayout, type Size } from './imageCrop';

type Change = (layout: CropLayout) => CropLayout;

export interface Crop {
  /** Undefined until the sizes of both the picture and the stage are known. */
  layout: CropLayout | undefined;
  change: (change: Change) => void;
  fit: () => void;
  /** Sets the size of the stage on the screen. */
  setBox: (box: Size) => void;
}

/** The picture's position behind its crop window. A new aspect ratio fits it again, but a new screen size doesn't. */
export function useCropLayout(natural: Size | undefined, proportion: number): Crop {
  const [box, setBox] = useState<Size>();
  const [placed, setPlaced] = useState<{ layout: CropLayout; natural: Size; proportion: number }>();

  const window = box && cropWindow(box, proportion);
  const fit = () => {
    if (window && natural) setPlaced({ layout: fitImage(window, natural), natural, proportion });
  };
  if (window && natural && (placed?.natural !== natural || placed.proportion !== proportion)) fit();

  return {
    layout: window && placed && { ...placed.layout, ...window },
    change: (change) =>
      setPlaced((now) => now && window && { ...now, layout: change({ ...now.layout, ...window }) }),
    fit,
    setBox,
  };
}
