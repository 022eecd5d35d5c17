/*
 * Joins the chat window, its toggle button and the dialog for a new chat. `useAiChat` supplies the
 * conversation and whether the window is open, while the unsent text is kept here. Typed messages
 * and clicked answers take the same path through `send`; examples only fill the field through
 * `write`, so the member can edit them first.
 */
import { useRef, useState } from 'react';
import { AssistantMark } from '../../ui/AssistantMark';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import '../../styles/admin/assistant.css';
import { AiChatInput } from './AiChatInput';
import { AiChatMessages } from './AiChatMessages';
import { useAiChat } from './useAiChat';

interface AiChatPanelProps {
  /** Undefined until the member's record is loaded. */
  restaurantId?: number;
}

/** The AI assistant for staff, in the corner of every page of the web panel. */
export function AiChatPanel({ restaurantId }: AiChatPanelProps) {
  const chat = useAiChat(restaurantId);
  // Kept in the panel because the input is unmounted when the window closes; the draft is still
  // there when it opens again.
  const [input, setInput] = useState('');
  const [leaving, setLeaving] = useState(false);
  // Used as the input's `key`: a new number makes React discard the old field and mount another.
  const [field, setField] = useState(0);
  const toggle = useRef<HTMLButtonElement>(null);

  // The clicked button disappears together with the window, so the focus is moved to the toggle,
  // which stays on the page. Otherwise keyboard users would lose their place.
  function close(): void {
    chat.setOpen(false);
    toggle.current?.focus();
  }

  // Also used for suggested answers, so clicking one discards whatever was typed in the field.
  function send(text: string): void {
    setInput('');
    chat.send(text);
  }

  /** Puts the text into a new field, because a new field takes the focus. */
  function write(text: string): void {
    setInput(text);
    // Going from 0 to 1 remounts the field, and its focus effect runs on mount. Changing the text
    // alone would not run it, as that effect depends on the lock.
    setField(field + 1);
  }

  // Runs after the member confirms. The dialog closes, the draft is emptied and the field is
  // renewed, besides the conversation being started again.
  function startAgain(): void {
    setLeaving(false);
    write('');
    chat.startAgain();
  }

  // `choiceOnly` compares with `false` explicitly: without a pending question the value is
  // undefined, and a plain negation would lock the field. A new chat is offered once there are
  // messages, and its button is disabled while an answer is in progress.
  return (
    <div className="assistant">
      {chat.open && (
        <section className="assistant__window" aria-label="Assistente Orvetta">
          <header className="assistant__head">
            <AssistantMark size={18} />
            <h2>Assistente Orvetta</h2>
            {chat.messages.length > 0 && (
              <button
                type="button"
                className="button button--quiet"
                title="Chiudi questa conversazione e aprine una nuova"
                disabled={chat.busy}
                onClick={() => setLeaving(true)}
              >
                Nuova chat
              </button>
            )}
            <button
              type="button"
              className="button button--quiet button--icon"
              aria-label="Riduci a icona"
              title="Riduci a icona (la conversazione resta)"
              onClick={close}
            >
              ×
            </button>
          </header>
          <p className="assistant__notice">
            Assistente automatico: le risposte sono generate dall'intelligenza artificiale e possono contenere
            errori. Controlla le modifiche importanti.
          </p>
          <AiChatMessages chat={chat} onExample={write} onAnswer={send} />
          <AiChatInput
            key={field}
            value={input}
            onChange={setInput}
            onSend={send}
            busy={chat.busy}
            choiceOnly={chat.pendingAsk?.rispostaLibera === false}
          />
        </section>
      )}
      <button
        ref={toggle}
        type="button"
        className="assistant__toggle"
        aria-label={chat.open ? 'Chiudi assistente AI' : 'Apri assistente AI'}
        aria-expanded={chat.open}
        onClick={() => chat.setOpen(!chat.open)}
      >
        {chat.open ? '×' : <AssistantMark size={22} />}
      </button>
      {leaving && (
        <ConfirmDialog
          title="Iniziare una nuova chat?"
          confirm="Nuova chat"
          onConfirm={startAgain}
          onClose={() => setLeaving(false)}
        >
          <p>
            Chiudere questa conversazione e iniziarne una nuova? Il testo scambiato finora non sarà più
            recuperabile.
          </p>
        </ConfirmDialog>
      )}
    </div>
  );
}
