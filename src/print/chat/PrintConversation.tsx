/*
 * Shows the selected sheet's messages as a list and keeps the newest one in view. One ref marks
 * the newest item, which is the progress line while a request runs and the last message otherwise.
 * One effect scrolls to it and another moves the focus to it; both depend on the message count and
 * on `busy`. An image calls the same scrolling again after loading, because it changes the height
 * of the list.
 */
import { useEffect, useRef, useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { scrollSoftly } from '../../ui/scrollAndFocus';
import { AiImageVerifyNote } from './AiImageVerifyNote';
import type { PrintChat } from './usePrintChat';

/** Scrolls to the newest message. When the page opens, it only does so if the message would be out of sight. */
function showNewest(message: HTMLElement | null, isAsOpened: boolean): void {
  // In a window 800 pixels high, a message that starts at 300 stays where it is on opening, and
  // one that starts at 500 is scrolled to.
  if (!message || (isAsOpened && message.getBoundingClientRect().top < window.innerHeight / 2)) return;
  scrollSoftly(message, 'nearest');
}

/** The user's requests, and the images that the AI has generated. */
export function PrintConversation({ chat }: { chat: PrintChat }) {
  const { messages, busy, refines, active, config } = chat;
  const newest = useRef<HTMLLIElement>(null);
  const count = messages.length;
  // Starts at the current count, so messages that are already there on opening do not take the
  // focus.
  const seen = useRef(count);
  // The state has no setter, so it keeps the values of the first render for comparison.
  const [opened] = useState({ count, active });
  // Turns false once a request runs, a message is added or another sheet is selected.
  const isAsOpened = !busy && count === opened.count && active === opened.active;
  useEffect(() => {
    if (count > 0 || busy) showNewest(newest.current, isAsOpened);
  }, [count, busy, active, isAsOpened]);
  useEffect(() => {
    // Leaves `seen` alone during a request, so messages that arrive meanwhile still count as new
    // when it ends.
    if (busy) return;
    const focused = document.activeElement;
    // The clicked button is disabled until something is typed, so it has lost the focus.
    const isFocusLost = focused === document.body || focused?.matches(':disabled');
    // The focus moves only if it is lost, so somebody who is typing elsewhere is not interrupted.
    // Scrolling is left to the other effect.
    if (count > seen.current && isFocusLost) newest.current?.focus({ preventScroll: true });
    seen.current = count;
  }, [busy, count]);
  return (
    <>
      <ol className="print-talk" aria-live="polite">
        {chat.isNewSheet && (
          <li className="print-talk__assistant">
            Foglio {active}: descrivi che cosa va su questo foglio (per esempio «secondi e dolci»). L’AI
            riprende colori, caratteri e impaginazione del foglio 1.
          </li>
        )}
        {messages.map(({ role, content, imageUrl, createdAt }, position) => (
          <li
            key={`${position} ${createdAt}`}
            ref={position === count - 1 && !busy ? newest : undefined}
            className={`print-talk__${role}`}
            tabIndex={-1}
          >
            {content}
            {imageUrl && (
              <>
                <img
                  src={platformFile(imageUrl)}
                  alt={config.imageAlt}
                  crossOrigin="anonymous"
                  loading="lazy"
                  // The image only takes up its space once it is loaded.
                  onLoad={() => position === count - 1 && showNewest(newest.current, isAsOpened)}
                />
                <AiImageVerifyNote />
                <button
                  type="button"
                  className="button button--line button--small"
                  disabled={chat.downloads.busy}
                  onClick={() => chat.downloads.saveImage(position + 1, imageUrl)}
                >
                  Scarica immagine
                </button>
              </>
            )}
          </li>
        ))}
        {busy && (
          <li ref={newest} className="print-talk__assistant">
            {refines ? 'Applicazione modifiche…' : 'Generazione immagine…'}
          </li>
        )}
      </ol>
      {config.templateType === 'MENU_SHEET' && !chat.design.includeMenu && !refines && (
        <p className="help">
          Piatti e prezzi compaiono sul foglio solo se accendi «Includi menù», tra le opzioni.
        </p>
      )}
    </>
  );
}
