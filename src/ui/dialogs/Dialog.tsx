import { useId, useRef, type ReactNode, type SubmitEvent } from 'react';
import { ModalPortal } from './ModalPortal';
import { useDialogFocus } from './useDialogFocus';
import { useCloseQuestion } from './useCloseQuestion';

interface DialogProps {
  title: ReactNode;
  /** If undefined, only the dialog's own buttons close it: no cross, no Escape, no tap outside. */
  onClose?: () => void;
  /** True if typed text is still there when the dialog is reopened, so that closing it needs no question. */
  keepsText?: boolean;
  /** For a dialog over a form: a tap outside is meant for the form, and must not discard the typed text. */
  staysOnTapOutside?: boolean;
  children?: ReactNode;
  /** The buttons at the foot, the main one last. */
  actions?: ReactNode;
  /** Why the last attempt failed. */
  error?: string;
  /** True while something is being saved. All controls are disabled, and the dialog can't be closed. */
  busy?: boolean;
  /** Turns the dialog into a form. Its main button must then have the type "submit". */
  onSubmit?: () => void;
  wide?: boolean;
  /** Focuses the first field when the dialog opens, if the device has a keyboard. */
  startsInField?: boolean;
}

/** A question or form over the page, which is inert in the meantime. Render it to open it. */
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
    // React events bubble through portals, so this would also submit a form in the page behind.
    event.stopPropagation();
    if (!busy) onSubmit?.();
  }

  return (
    <ModalPortal>
      {/* The backdrop is only for the mouse: keyboard users press Escape. */}
      {/* oxlint-disable-next-line jsx-a11y/no-static-element-interactions, jsx-a11y/click-events-have-key-events */}
      <div
        className="dialog-backdrop"
        onMouseDown={({ target, currentTarget }) => {
          // Selecting text and releasing the mouse outside the dialog must not close it.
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
