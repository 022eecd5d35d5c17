import { AI_MESSAGE_MAX_CHARS } from '../../core/text/aiMessage';
import { TextAreaField } from '../../ui/fields/Field';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { SiteContentAiBehavior } from './SiteContentAiBehavior';
import type { AiDialogue } from './useAiDialogue';

interface SiteContentAiPanelProps {
  title: string;
  subtitle: string;
  count: number;
  countAriaLabel: string;
  intro: string;
  dialogue: AiDialogue;
  /** The button before the first turn, and after it. */
  sendLabel: string;
  refineLabel: string;
}

/** Where the owner tells the AI what a page should say. */
export function SiteContentAiPanel({
  intro,
  dialogue,
  sendLabel,
  refineLabel,
  ...panel
}: SiteContentAiPanelProps) {
  const { turns, busy } = dialogue;
  const hasBegun = turns.length > 0;
  const label = hasBegun ? refineLabel : sendLabel;
  return (
    <AdminCollapsiblePanel {...panel} variant="created">
      <div className="stack">
        <p className="help">{intro}</p>
        <SiteContentAiBehavior value={dialogue.aiMode} onChange={dialogue.setAiMode} />
        {hasBegun && (
          <div className="stack small" role="log">
            <h3>Dialogo recente</h3>
            {turns.map(({ role, content }, index) => (
              <p key={index}>
                <b>{role === 'user' ? 'Tu' : 'AI'}</b> {content}
              </p>
            ))}
          </div>
        )}
        <TextAreaField
          label="Messaggio per l'AI"
          rows={3}
          maxLength={AI_MESSAGE_MAX_CHARS}
          disabled={busy}
          error={dialogue.error}
          value={dialogue.message}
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
      </div>
    </AdminCollapsiblePanel>
  );
}
