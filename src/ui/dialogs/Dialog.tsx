import { useId, useRef, type ReactNode, type SubmitEvent } from 'react';
import { ModalPortal } from './ModalPortal';
import { useDialogFocus } from './useDialogFocus';
import { useCloseQuestion } from './useCloseQuestion';

interface DialogProps {
  title: ReactNode;
  /** Without it only the dialog's own buttons close it: no cross, no Escape, no tap outside. */
  onClose?: () => void;
  /** What is typed here is still there when the dialog is opened again: closing it needs no question. */
  keepsText?: boolean;
  /** For a dialog over a form: a tap beside it is meant for the form, and must not cost the typed text. */
  staysOnTapOutside?: boolean;
  children?: ReactNode;
  /** The buttons at the foot, the main one last. */
  actions?: ReactNode;
  /** What went wrong with the last attempt. It stands where the person is looking. */
  error?: string;
  /** Something is being saved: nothing can be pressed, and the dialog stays. */
  busy?: boolean;
  /** Makes the dialog a form. Its main button is then of the type "submit". */
  onSubmit?: () => void;
  wide?: boolean;
  /** The first field has the focus, where one types on a keyboard. */
  startsInField?: boolean;
}

/** A question or a form over the page, which is inert behind it. Mount it to open it. */
export function Dialog(props: DialogProps) {
  const { title, onClose, children, actions, error, busy = false, onSubmit, wide } = props;
  const { staysOnTapOutside, keepsText, startsInField } = props;
  const titleId = useId();
  const dialog = useRef<HTMLDivElement>(null);
  const isPressedOutside = useRef(false);
  const { question, onInput, ...asking } = useCloseQuestion(onClose, keepsText);
  const close = () => {
    if (!busy) asking.close();
  };
  useDialogFocus(dialog, close, busy, startsInField);

  const content = (
    <>
      <header className="dialog__head">
        <h2 id={titleId}>{title}</h2>
        {onClose && (
          <button
            type="button"
            className="button button--quiet button--icon"
            aria-label="Chiudi"
            onClick={close}
          >
            ✕
          </button>
        )}
      </header>
      <div className="dialog__body">
        {children}
        {error && (
          <p className="dialog__error" role="alert">
            {error}
          </p>
        )}
      </div>
      {question || (actions && <footer className="dialog__foot">{actions}</footer>)}
    </>
  );

  function submit(event: SubmitEvent): void {
    event.preventDefault();
    // React hands events through portals: the form of the page behind must not get this one's.
    event.stopPropagation();
    if (!busy) onSubmit?.();
  }

  return (
    <ModalPortal>
      {/* The keyboard closes with Escape; the backdrop is the same for the mouse. */}
      {/* oxlint-disable-next-line jsx-a11y/no-static-element-interactions, jsx-a11y/click-events-have-key-events */}
      <div
        className="dialog-backdrop"
        onMouseDown={({ target, currentTarget }) => {
          // Who marks a text and lets go beside the dialog doesn't mean to close it.
          isPressedOutside.current = target === currentTarget;
        }}
        onClick={({ target, currentTarget }) =>
          !staysOnTapOutside && isPressedOutside.current && target === currentTarget && close()
        }
      >
        <div
          ref={dialog}
          className={`dialog${wide ? ' dialog--wide' : ''}`}
          role="dialog"
          aria-modal="true"
          aria-labelledby={titleId}
          tabIndex={-1}
          onInput={onInput}
        >
          <fieldset className="dialog__lock" disabled={busy} aria-busy={busy}>
            {onSubmit ? <form onSubmit={submit}>{content}</form> : content}
          </fieldset>
        </div>
      </div>
    </ModalPortal>
  );
}
