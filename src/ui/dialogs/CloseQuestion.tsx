/*
 * Asks whether to drop typed text, as an alert with two buttons. It keeps no state and closes
 * nothing itself: each button only calls its callback, and the one that loses nothing carries the
 * `takeFocus` ref.
 */
import { takeFocus } from '../takeFocus';
import '../../styles/ui/notices.css';

interface CloseQuestionProps {
  onContinue: () => void;
  onClose: (() => void) | undefined;
}

/** Replaces the buttons at the foot of a dialog. */
export default function CloseQuestion({ onContinue, onClose }: CloseQuestionProps) {
  return (
    <div className="notice notice--warning" role="alert">
      <p>Quello che hai scritto non è stato salvato.</p>
      <div className="cluster">
        <button ref={takeFocus} type="button" className="button" onClick={onContinue}>
          Continua a scrivere
        </button>
        <button type="button" className="button button--danger" onClick={onClose}>
          Chiudi senza salvare
        </button>
      </div>
    </div>
  );
}
