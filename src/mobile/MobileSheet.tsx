import { useId, useRef, type ReactNode } from 'react';
import { createPortal } from 'react-dom';
import { useDialogFocus } from '../ui/dialogs/useDialogFocus';
import { useInertPage } from '../ui/dialogs/ModalPortal';
import { useTypedText } from '../ui/dialogs/useTypedText';
import '../styles/mobile/mobile-sheet.css';

interface MobileSheetProps {
  open: boolean;
  onClose: () => void;
  title: string;
  hideTitle?: boolean;
  footer?: ReactNode;
  children: ReactNode;
}

/** The phone's dialog: it rises from the bottom, where the thumb is. */
export function MobileSheet({ open, ...sheet }: MobileSheetProps) {
  return open ? createPortal(<OpenSheet {...sheet} />, document.body) : null;
}

function OpenSheet({ onClose, title, hideTitle = false, footer, children }: Omit<MobileSheetProps, 'open'>) {
  const titleId = useId();
  const panel = useRef<HTMLDivElement>(null);
  const { isTyped, noteTyping } = useTypedText();
  useInertPage();
  useDialogFocus(panel, onClose);

  return (
    <div className="m-sheet">
      <div className="m-sheet__scrim" aria-hidden="true" onClick={() => isTyped.current || onClose()} />
      <div
        ref={panel}
        className="m-sheet__panel"
        role="dialog"
        aria-modal="true"
        aria-label={hideTitle ? title : undefined}
        aria-labelledby={hideTitle ? undefined : titleId}
        tabIndex={-1}
        onInput={noteTyping}
      >
        <span className="m-sheet__grip" aria-hidden="true" />
        <header className="m-sheet__head">
          {!hideTitle && <h2 id={titleId}>{title}</h2>}
          <button type="button" className="button button--quiet" onClick={onClose}>
            Chiudi
          </button>
        </header>
        <div className="m-sheet__body">{children}</div>
        {footer && <footer className="m-sheet__foot">{footer}</footer>}
      </div>
    </div>
  );
}
