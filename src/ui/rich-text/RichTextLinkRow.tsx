/*
 * Edits a link address in a one-line field and applies it to the editor. What was typed is
 * trimmed, completed to a full address and checked by the editor before the document changes.
 * Applying, removing and Escape all end in one helper, which runs the prepared chain, returns the
 * focus to the text and closes the row. A refused address keeps the row open and shows an error.
 */
import type { Editor } from '@tiptap/react';
import { useState } from 'react';
import { telHref } from '../../core/page/contactLinks';
import { isEmailAddress } from '../../core/text/values';
import { FieldError } from '../fields/FieldError';

/** Edits the link of the selected text. Without a selection, inserts the address itself. */
export function RichTextLinkRow({ editor, onClose }: { editor: Editor; onClose: () => void }) {
  // Read once, when the row opens. It stays the same if the selection moves later, and it also
  // decides whether the button for removing the link is shown.
  const [current] = useState(String(editor.getAttributes('link').href ?? ''));
  const [typed, setTyped] = useState(current);
  const [isRefused, setIsRefused] = useState(false);
  const text = typed.trim();

  // Without an argument, as on Escape, the chain only returns the focus, and the text stays
  // unchanged.
  const finish = (change = editor.chain()) => {
    change.focus().run();
    onClose();
  };
  // Widens the selection to the whole link, so a cursor somewhere inside it is enough.
  const remove = () => finish(editor.chain().extendMarkRange('link').unsetLink());

  function apply(): void {
    const href = completeAddress(text);
    // Clearing the field removes the link. This comes before the check below, which would
    // otherwise judge an address completed from nothing.
    if (!text) remove();
    else if (!editor.can().setLink({ href })) setIsRefused(true);
    else if (editor.state.selection.empty && !current)
      finish(
        editor.chain().insertContent({ type: 'text', text, marks: [{ type: 'link', attrs: { href } }] }),
      );
    else finish(editor.chain().extendMarkRange('link').setLink({ href }));
  }

  return (
    <div className="rich-editor__row">
      <input
        className="input"
        inputMode="url"
        aria-label="Indirizzo del link"
        aria-invalid={isRefused || undefined}
        placeholder="www.esempio.it"
        // oxlint-disable-next-line jsx-a11y/no-autofocus
        autoFocus
        value={typed}
        onChange={({ target }) => setTyped(target.value)}
        onKeyDown={(event) => {
          if (event.key !== 'Enter' && event.key !== 'Escape') return;
          // Enter must not submit the form around the text, and Escape must not close its dialog.
          event.preventDefault();
          if (event.key === 'Enter') apply();
          else finish();
        }}
      />
      <button type="button" className="button button--line" onClick={apply}>
        Applica
      </button>
      {current && (
        <button type="button" className="button button--quiet" onClick={remove}>
          Togli il link
        </button>
      )}
      {isRefused && <FieldError>Questo indirizzo non può diventare un link.</FieldError>}
    </div>
  );
}

/** Completes what people type as a link: "www.esempio.it", "info@esempio.it" or "+39 0541 123456". */
function completeAddress(text: string): string {
  // A scheme that was typed is kept, so "tel:0541555" stays as it is.
  if (/^[a-z][a-z\d+.-]*:/i.test(text)) return text;
  if (isEmailAddress(text)) return `mailto:${text}`;
  return /^\+?[\d\s()./-]+$/.test(text) ? telHref(text) : `https://${text}`;
}
