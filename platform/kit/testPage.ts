/*
 * Gives server-rendered pages one shared shell and a way to send the browser on. `draw` places the
 * caller's `html` fragment in a complete Italian document with inline styles, and `leadTo` answers
 * with a bare redirect.
 */
import { html } from 'hono/html';

/**
 * `html` escapes the strings put into it, so a quote, `&` or `>` added here would reach the
 * browser as an entity. The green button is chosen by position: it is the first child of its
 * parent.
 */
const STYLE = `
  :root { color-scheme: light dark; font: 1.0625rem/1.5 system-ui, sans-serif; }
  body { margin: 0; min-height: 100dvh; display: grid; place-content: center; padding: 1.5rem; }
  main { display: grid; gap: 1rem; width: min(24rem, calc(100vw - 3rem)); }
  h1 { margin: 0; font-size: 1.25rem; }
  p { margin: 0; }
  strong { font-size: 2.5rem; line-height: 1.1; font-variant-numeric: tabular-nums; }
  form { display: grid; gap: 0.5rem; }
  button { min-height: 3rem; padding: 0.5rem 1rem; border: 1px solid; border-radius: 0.75rem;
    background: none; color: inherit; font: inherit; cursor: pointer; }
  button:first-child { border-color: #2b6a47; background: #2b6a47; color: #fff; font-weight: 650; }
  [role=alert] { padding: 0.75rem 1rem; border-radius: 0.75rem; background: #b3261e; color: #fff; }
`;

/** Renders a page of an outside service that the platform simulates. It explains what would happen, and leads back. */
export const draw = (content: ReturnType<typeof html>, title = 'Pagamento di prova') =>
  html`<!doctype html>
    <html lang="it">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <meta name="referrer" content="no-referrer" />
        <title>${title}</title>
        <style>
          ${STYLE}
        </style>
      </head>
      <body>
        <main>${content}</main>
      </body>
    </html>`;

/**
 * 303 makes the browser fetch the target with GET, even when it has just posted a form.
 */
export const leadTo = (address: string) =>
  new Response(null, { status: 303, headers: { Location: address } });
