/*
 * Draws whatever the view state of `useAnonymousNote` asks for: nothing, an invitation, a note
 * form or a thank-you. The hook owns the state and its timers, while the components here render it
 * and call back. Opening the invitation leads to the form. Closing leads back to the small cook if
 * a note has been started, and to nothing otherwise. A successful send replaces the form with the
 * thanks, which the hook takes away after 6 seconds.
 */
import '../../styles/ordering/note-assistant.css';
import { useOverlay } from '../../ui/dialogs/useOverlay';
import { TextAreaField } from '../../ui/fields/Field';
import { FieldError } from '../../ui/fields/FieldError';
import { takeFocus } from '../../ui/takeFocus';
import { AnonymousNoteMascot } from './AnonymousNoteMascot';
import type { TableLink } from '../tableLink';
import { ANON_NOTE_MAX_LENGTH, useAnonymousNote } from './useAnonymousNote';

interface AnonymousNoteAssistantProps {
  link: TableLink;
  /**
   * Starts the wait of 4 seconds before the bubble. While this is false, no invitation is
   * scheduled.
   */
  orderPlaced: boolean;
  /** True if there is something in the cart. The invitation is then hidden. */
  isOrdering?: boolean;
}

/** A small cook in the corner who asks guests for a suggestion that only the venue will read. */
export default function AnonymousNoteAssistant({
  link,
  orderPlaced,
  isOrdering = false,
}: AnonymousNoteAssistantProps) {
  // Called here and not in `NotePanel`, so that the typed text outlives the panel, which unmounts
  // whenever the view changes.
  const assistant = useAnonymousNote(link, orderPlaced, isOrdering);
  switch (assistant.view) {
    case 'hidden':
      return null;
    case 'bubble':
    case 'mascot':
      // The view itself stays as it is, so the invitation comes back when the cart is empty again.
      // An open panel ignores `isOrdering`, so a note in progress isn't interrupted.
      return isOrdering ? null : (
        <Invitation isSmall={assistant.view === 'mascot'} onOpen={assistant.open} onHide={assistant.hide} />
      );
    case 'panel':
      return <NotePanel assistant={assistant} />;
    case 'thanks':
      return (
        <div className="note-assistant note-assistant--aside" role="status">
          <p className="note-assistant__bubble">
            Grazie! Il tuo consiglio è arrivato al locale. <span aria-hidden="true">💚</span>
          </p>
          <AnonymousNoteMascot />
        </div>
      );
  }
}

interface InvitationProps {
  /** True once the speech bubble is gone, and only the cook is left. */
  isSmall: boolean;
  onOpen: () => void;
  /**
   * Can only be called while the bubble is shown, because the small cook has no close button.
   */
  onHide: () => void;
}

function Invitation({ isSmall, onOpen, onHide }: InvitationProps) {
  return (
    <div className={`note-assistant note-assistant--aside${isSmall ? ' note-assistant--small' : ''}`}>
      {!isSmall && (
        <>
          <button
            type="button"
            className="note-assistant__close"
            aria-label="Nascondi assistente"
            onClick={onHide}
          >
            ×
          </button>
          <button type="button" className="note-assistant__bubble" onClick={onOpen}>
            Ti va di lasciare un consiglio al locale? È anonimo e non sarà visibile pubblicamente.
          </button>
        </>
      )}
      <button
        type="button"
        className="note-assistant__mascot"
        aria-label="Lascia un consiglio anonimo al locale"
        onClick={onOpen}
      >
        <AnonymousNoteMascot />
      </button>
    </div>
  );
}

function NotePanel({ assistant }: { assistant: ReturnType<typeof useAnonymousNote> }) {
  const { note, setNote, problem, refusal, busy, send, hide } = assistant;
  // The overlay gets the same `hide` as the two buttons. So a started note is kept either way:
  // with text the view becomes `mascot`, and with nothing but spaces `hidden`.
  useOverlay(hide);
  return (
    <div className="note-assistant note-panel" role="dialog" aria-labelledby="note-panel-title">
      <header className="note-panel__head">
        <AnonymousNoteMascot />
        <h2 id="note-panel-title">Un consiglio per il locale</h2>
        <button
          type="button"
          className="button button--quiet button--icon"
          aria-label="Chiudi l'assistente"
          onClick={hide}
        >
          ×
        </button>
      </header>
      <TextAreaField
        ref={takeFocus}
        label="Cosa miglioreresti? Scrivilo qui: lo legge solo il locale."
        error={problem}
        rows={4}
        maxLength={ANON_NOTE_MAX_LENGTH}
        placeholder="Es. la musica era un po' alta, il piatto del giorno…"
        disabled={busy}
        value={note}
        onChange={setNote}
      />
      <p className="note-panel__facts soft xs">
        <span>Non salviamo nome, tavolo o contatti.</span>
        <span className="num">
          {note.length}/{ANON_NOTE_MAX_LENGTH}
        </span>
      </p>
      <FieldError>{refusal}</FieldError>
      <footer className="note-panel__foot">
        <button type="button" className="button" disabled={busy} onClick={hide}>
          Chiudi
        </button>
        <button type="button" className="button button--main" disabled={busy} onClick={send}>
          {busy ? 'Invio…' : 'Invia'}
        </button>
      </footer>
    </div>
  );
}
