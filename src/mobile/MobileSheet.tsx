import { useId, useRef, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { useDialogFocus } from '../ui/dialogs/useDialogFocus';
import { useInertPage } from '../ui/dialogs/ModalPortal';
import { breakable } from '../ui/breakable';
import { useCloseQuestion } from '../ui/dialogs/useCloseQuestion';
import '../styles/mobile/mobile-sheet.css';

interface MobileSheetProps {
  open: boolean;
  onClose: () => void;
  title: string;
  hideTitle?: boolean;
  /** True while the sheet is saving. It can't be closed then, because `onDone` would close the next sheet. */
  busy?: boolean;
  footer?: ReactNode;
  /** True if typed text is still there when the sheet is opened again, so that closing it needs no question. */
  keepsText?: boolean;
  children: ReactNode;
}

/** The phone's dialog. It opens at the bottom, where the thumb is. */
export function MobileSheet({ open, ...sheet }: MobileSheetProps) {
  return open ? createPortal(<OpenSheet {...sheet} />, document.body) : null;
}

function OpenSheet(props: Omit<MobileSheetProps, 'open'>) {
  const { onClose, title, hideTitle = false, busy = false, footer, keepsText, children } = props;
  const titleId = useId();
  const panel = useRef<HTMLDivElement>(null);
  const { question, onInput, ...asking } = useCloseQuestion(onClose, keepsText);
  const close = () => {
    if (!busy) asking.close();
  };
  useInertPage();
  useDialogFocus(panel, close, busy);

  return (
    <div className="m-sheet">
      <div className="m-sheet__scrim" aria-hidden="true" onClick={close} />
      <div
        ref={panel}
        className="m-sheet__panel"
        role="dialog"
        aria-modal="true"
        aria-label={hideTitle ? title : undefined}
        aria-labelledby={hideTitle ? undefined : titleId}
        tabIndex={-1}
        onInput={onInput}
      >
        <span className="m-sheet__grip" aria-hidden="true" />
        <header className="m-sheet__head">
          {!hideTitle && <h2 id={titleId}>{breakable(title)}</h2>}
          <button type="button" className="button button--quiet" disabled={busy} onClick={close}>
            Chiudi
          </button>
        </header>
        <div className="m-sheet__body">{children}</div>
        {(question || footer) && <footer className="m-sheet__foot">{question || footer}</footer>}
      </div>
    </div>
  );
}
