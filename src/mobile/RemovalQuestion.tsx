import { useState, type ReactNode } from 'react';
import { scrollAndFocus } from '../ui/scrollAndFocus';
import { MobileButton } from './MobileButton';

interface RemovalProps {
  question: ReactNode;
  busy?: boolean;
  onRemove: () => void;
}

/** Asks before a deletion. This is part of the sheet, because phones don't stack dialogs. */
export function RemovalPrompt({
  question,
  busy,
  onRemove,
  onCancel,
}: RemovalProps & { onCancel: () => void }) {
  return (
    <>
      <p>{question}</p>
      <div className="m-pair">
        <MobileButton variant="secondary" disabled={busy} onClick={onCancel}>
          Annulla
        </MobileButton>
        <MobileButton variant="danger" disabled={busy} onClick={onRemove}>
          {busy ? 'Eliminazione…' : 'Sì, elimina'}
        </MobileButton>
      </div>
    </>
  );
}

const showQuestion = (question: HTMLElement | null) => void (question && scrollAndFocus(question, 'nearest'));

/** A delete button for the end of a sheet. A press replaces it with the question. */
export function RemovalQuestion({ label, ...removal }: RemovalProps & { label: string }) {
  const [isAsking, setIsAsking] = useState(false);
  if (!isAsking)
    return (
      <MobileButton variant="danger" className="button--plain" onClick={() => setIsAsking(true)}>
        {label}
      </MobileButton>
    );
  return (
    <div ref={showQuestion} className="stack" role="group" aria-label={label} tabIndex={-1}>
      <RemovalPrompt {...removal} onCancel={() => setIsAsking(false)} />
    </div>
  );
}
