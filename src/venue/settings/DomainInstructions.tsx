import type { ReactNode } from 'react';
import { domainAnswer, type WizardMessage } from './setupConversation';

interface DomainInstructionsProps {
  title: string;
  /** The conversation in which the owner has asked for his domain. */
  messages: readonly WizardMessage[];
  children?: ReactNode;
}

/** Where the domain must point, as the server has told it. */
export function DomainInstructions({ title, messages, children }: DomainInstructionsProps) {
  const answer = domainAnswer(messages);
  return (
    answer.length > 0 && (
      <div className="notice">
        <div>
          <strong>{title}</strong>
          {answer.map((paragraph) => (
            <p key={paragraph}>{paragraph}</p>
          ))}
          {children}
        </div>
      </div>
    )
  );
}
