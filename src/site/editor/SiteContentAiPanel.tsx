/*
 * Shows a dialogue with the AI inside a collapsible panel: the style choice, the optional
 * checklist slots, the recent turns, the message field and the buttons. The turns, the message,
 * the mode and the errors all live in `dialogue`, and the controls call its setters, `send` and
 * `clear`. The panel itself only derives labels and disabled states from them.
 */
import type { ReactNode } from 'react';
import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import { AiMessageField, AiTurns } from '../../ui/ai/AiMessages';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { SiteContentAiBehavior } from './SiteContentAiBehavior';
import type { AiDialogue } from './useAiDialogue';

export interface SiteContentAiPanelProps {
  /**
   * These four fields aren't destructured below: they reach the collapsible panel through the
   * `panel` rest.
   */
  title: string;
  subtitle: string;
  count: number;
  countAriaLabel: string;
  intro: string;
  dialogue: AiDialogue;
  sectionChecklist?: ReactNode;
  afterChecklist?: ReactNode;
  /** A note about the last answer. */
  afterDialogue?: ReactNode;
  messageLabel?: string;
  messagePlaceholder?: string;
  /** The label of the button, before and after the first message. */
  sendLabel?: string;
  refineLabel?: string;
  footerHint?: string;
  /** True while another AI request is running. */
  sendDisabled?: boolean;
  /** The length of the instructions that are sent before the message. It reduces the message's limit. */
  instructionsPrefixLength?: number;
}

/** Lets the owner tell the AI what a page should say. */
export function SiteContentAiPanel({
  intro,
  dialogue,
  sectionChecklist,
  afterChecklist,
  afterDialogue,
  messageLabel = "Messaggio per l'AI",
  messagePlaceholder = 'Descrivi il locale e il tono; nei messaggi successivi chiedi modifiche.',
  sendLabel = 'Genera bozza',
  refineLabel = 'Invia (affinamento)',
  footerHint,
  sendDisabled = false,
  instructionsPrefixLength = 0,
  ...panel
}: SiteContentAiPanelProps) {
  const { turns, message } = dialogue;
  // Either source locks the message field and both buttons, so this dialogue can't start a request
  // while another one is running elsewhere in the editor.
  const busy = dialogue.busy || sendDisabled;
  // Before the first turn, the history, `afterDialogue` and the clear button are all left out.
  const hasBegun = turns.length > 0;
  const label = hasBegun ? refineLabel : sendLabel;
  // The message's limit is what the instructions leave over, and never less than 0: a prefix of
  // 200 characters leaves `AI_MESSAGE_MAX_CHARS` - 200, and a prefix longer than the maximum
  // leaves 0. A request error takes precedence over a message error.
  return (
    <AdminCollapsiblePanel {...panel} variant="created">
      <div className="stack">
        <p className="help">{intro}</p>
        <SiteContentAiBehavior value={dialogue.aiMode} onChange={dialogue.setAiMode} />
        {sectionChecklist}
        {afterChecklist}
        {hasBegun && (
          <div className="stack small">
            <h3>Dialogo recente</h3>
            <AiTurns turns={turns} />
            {afterDialogue}
          </div>
        )}
        <AiMessageField
          label={messageLabel}
          rows={4}
          placeholder={messagePlaceholder}
          maxLength={Math.max(0, AI_MESSAGE_MAX_CHARS - instructionsPrefixLength)}
          disabled={busy}
          error={dialogue.error || dialogue.messageError}
          value={message}
          onChange={dialogue.setMessage}
        />
        <div className="cluster">
          <button type="button" className="button button--line" disabled={busy} onClick={dialogue.send}>
            {busy ? 'Attendere…' : label}
          </button>
          {hasBegun && (
            <button type="button" className="button button--plain" disabled={busy} onClick={dialogue.clear}>
              Svuota dialogo
            </button>
          )}
        </div>
        {footerHint && <p className="help">{footerHint}</p>}
      </div>
    </AdminCollapsiblePanel>
  );
}
