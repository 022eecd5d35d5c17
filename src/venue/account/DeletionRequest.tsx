import { useState, type ReactNode } from 'react';
import { TextField } from '../../ui/fields/Field';
import { takeFocus } from '../../ui/takeFocus';
import type { AccountDeletion } from './useAccountDeletion';

interface DeletionRequestProps {
  deletion: AccountDeletion;
  /** Button labels: `ask` opens the form, `confirm` sends it (then reads `sending`), `back` closes it. */
  words: Record<'ask' | 'confirm' | 'sending' | 'back', string>;
  reasonLabel: string;
  reasonPlaceholder?: string;
  /** Explains what will be lost. */
  children: ReactNode;
}

/** A button that is replaced by the deletion form when it is pressed. */
export function DeletionRequest(props: DeletionRequestProps) {
  const { deletion, words, reasonLabel, reasonPlaceholder, children } = props;
  const [wasOpen, setWasOpen] = useState(false);
  if (deletion.asking && !wasOpen) setWasOpen(true);
  if (!deletion.asking)
    return (
      <button
        type="button"
        className="button button--danger"
        ref={wasOpen ? takeFocus : undefined}
        onClick={() => deletion.setAsking(true)}
      >
        {words.ask}
      </button>
    );

  return (
    <div className="account-block" ref={takeFocus} tabIndex={-1}>
      {children}
      <TextField
        label={reasonLabel}
        placeholder={reasonPlaceholder}
        maxLength={255}
        value={deletion.reason}
        onChange={deletion.setReason}
      />
      <div className="account-buttons">
        <button type="button" className="button button--danger" onClick={() => deletion.request()}>
          {deletion.busy ? words.sending : words.confirm}
        </button>
        <button type="button" className="button button--plain" onClick={deletion.dismiss}>
          {words.back}
        </button>
      </div>
    </div>
  );
}
