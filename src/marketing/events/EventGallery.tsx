/*
 * Shows one photo at a time, with step buttons and thumbnails when there are several, and a
 * full-screen dialog on request. One index drives the inline photo, the thumbnails and the dialog,
 * so closing the dialog leaves the gallery at the photo last viewed. Stepping wraps around at both
 * ends.
 */
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { twoDigits } from '../../core/text/dates';
import { ModalPortal } from '../../ui/dialogs/ModalPortal';
import { useDialogFocus } from '../../ui/dialogs/useDialogFocus';
import { Tabs } from '../../ui/Tabs';

/**
 * Other keys yield undefined, which the key handler treats as nothing to do.
 */
const ARROW_STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

export function EventGallery({
  urls,
  eventTitle = 'Evento',
}: {
  /**
   * Must hold at least one address: with none, the index becomes NaN and no photo is found.
   */
  urls: readonly string[];
  eventTitle?: string;
}) {
  const [stored, setIndex] = useState(0);
  const [enlarged, setEnlarged] = useState(false);
  const count = urls.length;
  // Keeps the index valid if the list gets shorter: a stored 4 with 3 photos left shows index 1.
  const index = stored % count;
  const labelOf = (photo: number) => `${eventTitle} — foto ${photo + 1}`;
  // Adding the count keeps the result from going negative: from 0 back among 5 photos, (0 - 1 + 5)
  // % 5 is 4, whereas -1 % 5 would stay -1.
  const onStep = count > 1 ? (step: number) => setIndex((index + step + count) % count) : undefined;
  // The key makes React create a new image element for each photo, so the previous picture does
  // not linger while the next one loads. The same element is used inline and in the dialog.
  const photo = <img key={index} src={platformFile(urls[index])} alt={labelOf(index)} draggable={false} />;

  return (
    <div className="event-gallery">
      <button
        type="button"
        className="event-gallery__photo"
        aria-label={`Apri ${labelOf(index)} a schermo intero`}
        onClick={() => setEnlarged(true)}
      >
        {photo}
        <span className="state event-gallery__hint">Ingrandisci</span>
      </button>
      {onStep && (
        <>
          <Steps onStep={onStep} position={`${twoDigits(index + 1)} / ${twoDigits(count)}`} />
          <Tabs
            role="tablist"
            className="event-gallery__thumbnails"
            label="Anteprime galleria"
            options={urls.map((url, id) => ({
              id,
              name: labelOf(id),
              label: <img src={platformFile(url)} alt="" loading="lazy" draggable={false} />,
            }))}
            value={index}
            onChange={setIndex}
          />
        </>
      )}
      <ModalPortal open={enlarged}>
        <FullScreen
          onStep={onStep}
          onClose={() => setEnlarged(false)}
          caption={`${labelOf(index)} · ${index + 1} di ${count}`}
        >
          {photo}
        </FullScreen>
      </ModalPortal>
    </div>
  );
}

/**
 * The position is a polite live region, so screen readers announce the new photo after a step.
 */
const Steps = ({ onStep, position }: { onStep: (step: number) => void; position: string }) => (
  <div className="event-gallery__steps">
    <button
      type="button"
      className="button button--line button--icon"
      aria-label="Foto precedente"
      onClick={() => onStep(-1)}
    >
      ←
    </button>
    <span className="small num" aria-live="polite">
      {position}
    </span>
    <button
      type="button"
      className="button button--line button--icon"
      aria-label="Foto successiva"
      onClick={() => onStep(1)}
    >
      →
    </button>
  </div>
);

interface FullScreenProps {
  children: ReactNode;
  caption: string;
  /** Undefined if there is only one photo. */
  onStep: ((step: number) => void) | undefined;
  onClose: () => void;
}

function FullScreen({ children, caption, onStep, onClose }: FullScreenProps) {
  const dialog = useRef<HTMLDivElement>(null);
  useDialogFocus(dialog, onClose);
  // Reads the current onStep although the listener is registered once. A plain closure would keep
  // the first render's index, and pressing the right arrow repeatedly would stop at the same
  // photo.
  const onKeyDown = useEffectEvent(
    ({ key }: KeyboardEvent) => ARROW_STEPS[key] && onStep?.(ARROW_STEPS[key]),
  );
  // Listens on the document, so the arrows work wherever the focus is, and the cleanup stops them
  // once the dialog is unmounted.
  useEffect(() => {
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, []);

  // The negative tab index lets scripts focus the dialog without adding it to the tab order. A
  // click on the ground behind the photo closes it, like the button.
  return (
    <div
      ref={dialog}
      className="event-gallery__full"
      role="dialog"
      aria-modal="true"
      aria-label="Galleria a schermo intero"
      tabIndex={-1}
    >
      <div className="event-gallery__ground" role="presentation" onClick={onClose} />
      <button
        type="button"
        className="button button--line button--icon event-gallery__close"
        aria-label="Chiudi galleria"
        onClick={onClose}
      >
        ✕
      </button>
      {children}
      {onStep && <Steps onStep={onStep} position={caption} />}
    </div>
  );
}
