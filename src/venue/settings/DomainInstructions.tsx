import type { ReactNode } from 'react';
import { domainAnswer, type WizardMessage } from './setupConversation';

interface DomainInstructionsProps {
  title: string;
  /** The set-up conversation in which the owner asked for the domain. */
  messages: readonly WizardMessage[];
  children?: ReactNode;
}

/** Shows where the domain must point, in the server's words. */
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
