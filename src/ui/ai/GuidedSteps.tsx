/*
 * Lays out a guided process without holding its position: the buttons only report a neighbour's
 * key through `onStep`, and the display moves once the caller passes that key back as `current`.
 * An effect then brings focus and scroll to the new step. StepDialogue is drawn separately, from
 * the turns and the message that useStepDialogue holds.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { AiMessageField, AiTurns } from './AiMessages';
import type { useStepDialogue } from './useStepDialogue';
import '../../styles/ui/guided-steps.css';

/** An AI-guided process: the list of steps at the side, the current step in the middle, and buttons below it. */

interface GuidedStep {
  key: string;
  title: string;
  hint: string;
}

interface GuidedStepsProps {
  steps: readonly GuidedStep[];
  /**
   * Must be the key of one of the steps, since the position, the heading and both buttons are
   * derived from it.
   */
  current: string;
  onStep: (key: string) => void;
  nextLabel?: string;
  busy: boolean;
  /** Shown below the list of steps. */
  aside?: ReactNode;
  children: ReactNode;
}

export function GuidedSteps(props: GuidedStepsProps) {
  const { steps, current, onStep, nextLabel = 'Avanti →', busy, aside, children } = props;
  // Counts from 0, and the texts add one: for the second of three steps it is 1, which reads
  // "Passo 2 di 3".
  const at = steps.findIndex(({ key }) => key === current);
  const step = steps[at];
  const main = useRef<HTMLElement>(null);
  // The step that the effect handled last. It starts as the first one shown, so mounting leaves
  // the focus alone.
  const shown = useRef(current);
  // Scroll to the top of a new step, and focus it, so that screen readers continue there.
  useEffect(() => {
    if (shown.current === current) return;
    shown.current = current;
    // Focusing would otherwise scroll by itself, before the next line can ask for the smallest
    // movement.
    main.current?.focus({ preventScroll: true });
    main.current?.scrollIntoView({ block: 'nearest' });
  }, [current]);
  const turn = (by: number) => {
    // Beyond either end this is undefined and `onStep` is not called: with three steps, going on
    // from index 2 reads `steps[3]`.
    const next = steps[at + by];
    if (next) onStep(next.key);
  };

  return (
    <div className="guided-steps">
      <aside className="card guided-steps__path">
        <h2>Percorso</h2>
        <ol>
          {steps.map(({ key, title }, index) => (
            <li key={key} aria-current={key === current ? 'step' : undefined}>
              {index + 1}. {title}
            </li>
          ))}
        </ol>
        {aside}
      </aside>
      <section
        ref={main}
        className="card guided-steps__main"
        aria-label={`Passo ${at + 1}: ${step?.title}`}
        tabIndex={-1}
      >
        <header>
          <p>
            Passo {at + 1} di {steps.length}: <strong>{step?.title}</strong>
          </p>
          <p className="help">{step?.hint}</p>
        </header>
        {children}
        <footer className="guided-steps__ways">
          <button type="button" className="button" disabled={busy || at === 0} onClick={() => turn(-1)}>
            ← Indietro
          </button>
          <button
            type="button"
            className="button button--line"
            disabled={busy || at === steps.length - 1}
            onClick={() => turn(1)}
          >
            {nextLabel}
          </button>
        </footer>
      </section>
    </div>
  );
}

interface StepDialogueProps {
  /**
   * The hook tracks neither errors nor waiting, so the caller adds both.
   */
  dialogue: Pick<ReturnType<typeof useStepDialogue>, 'turns' | 'message' | 'setMessage'> & {
    error: string | undefined;
    busy: boolean;
  };
  question: string;
  placeholder: string;
  maxLength?: number;
  children: ReactNode;
}

/** The messages of the current step, and the field for the next one. The buttons come from the screen. */
export function StepDialogue(props: StepDialogueProps) {
  const { dialogue, question, placeholder, maxLength, children } = props;
  const { turns, message, setMessage, error, busy } = dialogue;
  // Both `goTo` and `restart` empty the turns, which brings the question back as the label.
  const hasBegun = turns.length > 0;
  return (
    <>
      <AiTurns turns={turns} />
      <AiMessageField
        label={hasBegun ? 'Messaggio di affinamento (opzionale)' : question}
        rows={5}
        placeholder={placeholder}
        maxLength={maxLength}
        disabled={busy}
        error={error}
        value={message}
        onChange={setMessage}
      />
      {children}
    </>
  );
}

/**
 * The ellipsis is added to the limit: "Margherita" with length 4 becomes "Marg…", five characters,
 * while a text of exactly the limit stays whole.
 */
export const shortened = (text: string, length: number) =>
  text.length > length ? `${text.slice(0, length)}…` : text;
