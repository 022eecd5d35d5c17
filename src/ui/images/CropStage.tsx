/*
 * Shows a picture behind a crop window and turns wheel, button, pointer and key input into changes
 * of the layout held by `crop`. The stage reports its own size and the picture's natural size
 * upwards, and draws the layout that comes back. Until there is one, the picture stays hidden and
 * a waiting text is shown. Wheel and scale buttons go through `scaleImage`, and dragging and arrow
 * keys through `useCropGestures`.
 */
import { useEffect, useRef, type RefObject } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { scaleImage, type Edge, type Size } from './imageCrop';
import { useCropGestures } from './useCropGestures';
import type { Crop } from './useCropLayout';

interface CropStageProps {
  /**
   * While undefined, no image element is rendered, so neither load callback runs.
   */
  address: string | undefined;
  crop: Crop;
  disabled: boolean;
  /** Shown while there is no picture. */
  waiting: string;
  /**
   * Gets at least 1 for each side, even when the browser reports 0 for a picture without a size of
   * its own, so ratios never divide by zero.
   */
  onLoad: (natural: Size) => void;
  onLoadFailed: () => void;
}

const EDGES: [Edge, string][] = [
  ['left', 'Bordo sinistro'],
  ['right', 'Bordo destro'],
  ['top', 'Bordo superiore'],
  ['bottom', 'Bordo inferiore'],
];

/**
 * The factors aren't exact opposites: 0.92 × 1.08 = 0.9936, so a step down and a step up leave the
 * picture slightly smaller.
 */
const SCALES: [label: string, sign: string, factor: number][] = [
  ['Rimpicciolisci', '−', 0.92],
  ['Ingrandisci', '+', 1.08],
];

/** The picture behind its crop window. It can be moved, scaled and stretched with a mouse, fingers or arrow keys. */
export function CropStage(props: CropStageProps) {
  const { address, crop, disabled, waiting, onLoad, onLoadFailed } = props;
  const { layout, change, fit } = crop;
  const stage = useRef<HTMLDivElement>(null);
  // `setBox` has to keep its identity between renders, because a new function makes the effect
  // rebuild its observer.
  useBoxSize(stage, crop.setBox);
  // Using the step as an exponent lets fractions add up: ten steps of 0.1 scale by 1.06, just like
  // one whole notch. A notch towards the user gives 1.06 ** -1, about 0.94. While disabled, the
  // wheel still doesn't scroll the page.
  useWheelSteps(stage, (steps) => {
    if (!disabled) change((now) => scaleImage(now, 1.06 ** steps));
  });

  // Called without an edge it returns the handlers for the whole picture, and with one those for
  // that edge.
  const gestures = useCropGestures(crop);

  // The percentages refer to the element's own size, so the offsets apply to its centre: with an
  // offset of 30 and a width of 200, it shifts by 30 − 100 = −70 pixels. The edge handles share
  // this style, which keeps them on the picture's borders.
  const image = layout && {
    width: layout.displayW,
    height: layout.displayH,
    translate: `calc(${layout.offsetX}px - 50%) calc(${layout.offsetY}px - 50%)`,
  };

  return (
    <div className="crop-stage" ref={stage}>
      <button
        type="button"
        className="crop-stage__image"
        aria-label="Immagine: spostala con le frecce"
        disabled={disabled}
        {...gestures()}
      >
        {address && (
          <img
            src={address}
            alt=""
            draggable={false}
            style={image}
            hidden={!layout}
            onLoad={({ currentTarget: { naturalWidth, naturalHeight } }) =>
              onLoad({ width: Math.max(1, naturalWidth), height: Math.max(1, naturalHeight) })
            }
            onError={onLoadFailed}
          />
        )}
      </button>
      {layout ? (
        <>
          <div className="crop-stage__window" style={{ width: layout.cropW, height: layout.cropH }} />
          <div className="crop-stage__edges" style={image}>
            {EDGES.map(([edge, label]) => (
              <button
                key={edge}
                type="button"
                className={`crop-stage__edge crop-stage__edge--${edge}`}
                aria-label={`${label}: spostalo con le frecce`}
                disabled={disabled}
                {...gestures(edge)}
              />
            ))}
          </div>
        </>
      ) : (
        <p className="crop-stage__wait" role="status">
          {waiting}
        </p>
      )}
      <button type="button" className="button crop-stage__fit" disabled={disabled} onClick={fit}>
        Adatta al riquadro
      </button>
      <div className="crop-stage__scale">
        {SCALES.map(([label, sign, factor]) => (
          <button
            key={sign}
            type="button"
            className="button button--icon"
            aria-label={label}
            disabled={disabled}
            onClick={() => change((now) => scaleImage(now, factor))}
          >
            {sign}
          </button>
        ))}
      </div>
    </div>
  );
}

function useBoxSize(element: RefObject<HTMLElement | null>, onSize: (size: Size) => void): void {
  useEffect(() => {
    if (!element.current) return;
    const observer = new ResizeObserver(([entry]) => {
      if (entry) onSize({ width: entry.contentRect.width, height: entry.contentRect.height });
    });
    // Observing also reports the current size once, so the first measurement needs no separate
    // call.
    observer.observe(element.current);
    return () => observer.disconnect();
  }, [element, onSize]);
}

/** One notch of a mouse wheel, as browsers report it: in pixels, or in lines. */
const NOTCH = [100, 3];

/** Handles the mouse wheel instead of the page, in notches away from the user. Trackpads send fractions of one. */
function useWheelSteps(element: RefObject<HTMLElement | null>, onSteps: (steps: number) => void): void {
  // Lets the listener stay attached across renders while it calls the newest handler, which knows
  // the current `disabled`.
  const latest = useLatestRef(onSteps);
  useEffect(() => {
    const target = element.current;
    function onWheel(event: WheelEvent): void {
      event.preventDefault();
      // 100 pixels or 3 lines make one notch. The remaining mode, pages, has no entry, so one page
      // counts as one notch.
      const notches = event.deltaY / (NOTCH[event.deltaMode] ?? 1);
      // Scrolling away from the user has a negative `deltaY`, hence the minus. A fast spin is
      // capped: a `deltaY` of 300 pixels is 3 notches but counts as −1.
      latest.current(-Math.max(-1, Math.min(1, notches)));
    }
    // React's wheel listener is passive, so it can't prevent scrolling.
    target?.addEventListener('wheel', onWheel, { passive: false });
    return () => target?.removeEventListener('wheel', onWheel);
  }, [element, latest]);
}
