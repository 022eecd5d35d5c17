/*
 * Mounts the toaster, a form with nested dialogs, a rich text editor, two themed paragraphs and a
 * late article under one query client and hash router. Code that drives the page reaches into it
 * through `window`: it loads and reads the editor's text, ends a pending save and calls the text
 * formatters directly. `finishSaving` exists only once a save has started, whereas `readText` and
 * `savedText` are there from the first render.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { lazy, Suspense, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { HashRouter, useLocation } from 'react-router';
import { useScrollPosition } from '../../src/app/useScrollPosition';
import { formatBulletText, formatBulletTextDecoded, toFormattedHtml } from '../../src/core/text/description';
import { AdminMiniRichText } from '../../src/ui/rich-text/AdminMiniRichText';
import { AppToaster } from '../../src/ui/AppToaster';
import { ConfirmDialog } from '../../src/ui/dialogs/ConfirmDialog';
import { Dialog } from '../../src/ui/dialogs/Dialog';
import { TextField } from '../../src/ui/fields/Field';
import { guardDoubleClicks } from '../../src/ui/writing/doubleClickGuard';
import { useAction } from '../../src/ui/writing/useAction';
import { useThemeVars } from '../../src/ui/useThemeVars';

/** A page with nothing but shared components, to test what only a real browser can show. */
function Blocks() {
  useScrollPosition(useLocation());
  return (
    <>
      <AppToaster />
      <DishForm />
      <Description />
      <Themed accent="#2e7d5b" />
      <Themed accent="red; } body { display: none" />
      <Suspense>
        <LateArticle />
      </Suspense>
    </>
  );
}

/** A dialog with a form, and a confirmation dialog on top of it. */
function DishForm() {
  // Both values are truthy, so the form stays mounted under the question; `undefined` closes
  // everything. `name` lives here and not in the dialog, so typed text outlasts closing it.
  const [open, setOpen] = useState<'form' | 'question'>();
  const [name, setName] = useState('');
  // The save stays pending until the page calls `window.finishSaving()`, which is the promise's
  // own resolve function. Each run replaces it, so an earlier unfinished save can no longer be
  // ended that way.
  const save = useAction(() => new Promise((finishSaving) => Object.assign(window, { finishSaving })), {
    failed: '',
    done: 'Salvato',
  });
  const back = () => setOpen('form');
  return (
    <>
      <button type="button" onClick={back}>
        Nuovo piatto
      </button>
      {open && (
        <Dialog
          title="Piatto"
          busy={save.busy}
          onClose={() => setOpen(undefined)}
          onSubmit={() => void save.run()}
          actions={<button type="submit">Salva</button>}
        >
          <TextField label="Nome" value={name} onChange={setName} />
          <button type="button" onClick={() => setOpen('question')}>
            Svuota
          </button>
        </Dialog>
      )}
      {open === 'question' && (
        <ConfirmDialog title="Svuotare?" confirm="Svuota tutto" onConfirm={back} onClose={back} />
      )}
    </>
  );
}

/** The text editor, with functions to load a text and to read what a form would save. */
function Description() {
  const [text, setText] = useState('');
  // Runs on every render, so `savedText` always closes over the current text. Without `flushSync`,
  // `readText` could return before that render, and a `savedText` called right after it would
  // still format the old text.
  Object.assign(window, {
    readText: (stored: string) => flushSync(() => setText(stored)),
    savedText: () => toFormattedHtml(text),
  });
  return <AdminMiniRichText label="Descrizione" value={text} onChange={setText} />;
}

function Themed({ accent }: { accent: string }) {
  const element = useRef<HTMLParagraphElement>(null);
  useThemeVars(element, { 'live-accent': accent });
  return (
    <p ref={element} className="themed" style={{ color: 'var(--live-accent, black)' }}>
      Tema
    </p>
  );
}

const LateArticle = lazy(async () => {
  // Until this delay ends, `Suspense` shows nothing and the page is short; then it grows by over
  // 6000 pixels, 3000 above and 3000 below the collapsed question.
  await new Promise((resolve) => setTimeout(resolve, 200));
  return {
    default: () => (
      <article style={{ paddingBlock: '3000px' }}>
        <details>
          <summary>Domande</summary>
          <h2 id="perché">Perché?</h2>
        </details>
      </article>
    ),
  };
});

// Callers can only pick a formatter by its position, so keep this order.
Object.assign(window, { formats: [toFormattedHtml, formatBulletText, formatBulletTextDecoded] });
guardDoubleClicks();
createRoot(document.getElementById('root') as HTMLElement).render(
  <QueryClientProvider client={new QueryClient()}>
    <HashRouter>
      <Blocks />
    </HashRouter>
  </QueryClientProvider>,
);
