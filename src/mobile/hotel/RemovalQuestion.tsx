/*
 * Asks for confirmation in place before something is removed: the first press only swaps the
 * button for a question, and the caller's onRemove runs on the second.
 */
import { useState, type ReactNode } from 'react';
import { scrollAndFocus } from '../../ui/scrollAndFocus';
import { MobileButton } from '../MobileButton';

interface RemovalQuestionProps {
  label: string;
  question: ReactNode;
  busy?: boolean;
  onRemove: () => void;
}

/**
 * Defined outside the component so that the ref keeps its identity: React then calls it when the
 * question appears and, with null, when it goes, not on each render, which would steal the focus
 * again.
 */
const showQuestion = (question: HTMLElement | null) => void (question && scrollAndFocus(question, 'nearest'));

/** A button at the end of a sheet that turns into its own question. */
export function RemovalQuestion({ label, question, busy = false, onRemove }: RemovalQuestionProps) {
  const [isAsking, setIsAsking] = useState(false);
  if (!isAsking)
    return (
      <MobileButton variant="danger" className="button--plain" onClick={() => setIsAsking(true)}>
        {label}
      </MobileButton>
    );
  return (
    <div ref={showQuestion} className="stack" role="group" aria-label={label} tabIndex={-1}>
      <p>{question}</p>
      <div className="m-pair">
        <MobileButton variant="secondary" onClick={() => setIsAsking(false)}>
          Annulla
        </MobileButton>
        <MobileButton variant="danger" disabled={busy} onClick={onRemove}>
          {busy ? 'Eliminazione…' : 'Sì, elimina'}
        </MobileButton>
      </div>
    </div>
  );
}
