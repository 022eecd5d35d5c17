/*
 * Draws the conversation from the state it is given and reports clicks to the parent; it keeps no
 * state of its own. Without messages it shows examples to start from. Below the messages comes a
 * sign of activity while there is work, and then the pending question with its answers.
 */
import { useEffect, useRef } from 'react';
import { AI_CHAT_EXAMPLES, hasContent } from './aiChatModel';
import type { AiChatState } from './aiChatConversation';

interface AiChatMessagesProps {
  chat: AiChatState;
  /** Called to copy an example into the message field. */
  onExample: (text: string) => void;
  onAnswer: (text: string) => void;
}

/** Shows the messages, what the assistant is doing, and the suggested answers. */
export function AiChatMessages({ chat, onExample, onAnswer }: AiChatMessagesProps) {
  const { messages, busy, streamingIndex, toolBadge, pendingAsk } = chat;
  // Compared with undefined because index 0 is valid. The result is truthy once the streamed
  // message has some text.
  const written = streamingIndex !== undefined && messages[streamingIndex]?.content;
  const list = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const element = list.current;
    // Setting the full height scrolls to the bottom, as the browser limits the value. With no
    // messages, the welcome stays at its top. The dependencies are compared by reference, so new
    // text scrolls into view only if it comes in a new array.
    if (element && messages.length > 0) element.scrollTop = element.scrollHeight;
  }, [messages, toolBadge, pendingAsk]);

  // A running tool's label takes precedence. Otherwise the waiting sign shows from the start of
  // the work until the first text arrives. Skipped messages still count in the index, so the keys
  // of the others do not shift. The question itself is shown only if `mostraDomanda` asks for it,
  // and the options serve as keys, so they must differ.
  return (
    <div ref={list} className="assistant__messages" role="log" aria-busy={busy}>
      {messages.length === 0 && <Welcome onExample={onExample} />}
      {messages.map(
        (message, index) =>
          message.role !== 'tool' &&
          hasContent(message) && (
            <p key={index} className={`assistant__bubble assistant__bubble--${message.role}`}>
              {message.content}
            </p>
          ),
      )}
      {toolBadge ? (
        <p className="assistant__bubble assistant__bubble--working">⚙️ {toolBadge}...</p>
      ) : (
        busy && !written && <p className="assistant__bubble assistant__bubble--working">⏳ Elaborazione...</p>
      )}
      {pendingAsk && (
        <div className="assistant__ask">
          {pendingAsk.mostraDomanda && (
            <p className="assistant__bubble assistant__bubble--assistant">{pendingAsk.domanda}</p>
          )}
          {pendingAsk.opzioni.map((option) => (
            <button
              key={option}
              type="button"
              className="button button--line"
              disabled={busy}
              onClick={() => onAnswer(option)}
            >
              {option}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}

function Welcome({ onExample }: Pick<AiChatMessagesProps, 'onExample'>) {
  return (
    <div className="assistant__welcome">
      <p className="assistant__hello">👋 Ciao! Come posso aiutarti?</p>
      <p className="soft">Prova uno di questi esempi:</p>
      {AI_CHAT_EXAMPLES.map((example) => (
        <button
          key={example}
          type="button"
          className="button button--line"
          onClick={() => onExample(example)}
        >
          💬 {example}
        </button>
      ))}
    </div>
  );
}
