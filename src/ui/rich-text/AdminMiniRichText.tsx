import { EditorContent, useEditor, useEditorState } from '@tiptap/react';
import { useId, useLayoutEffect, useMemo, useRef, type CSSProperties } from 'react';
import { formatBulletTextDecoded } from '../../core/text/description';
import type { FieldTexts } from '../fields/Field';
import { richTextFormats, writtenHtml } from './richTextFormats';
import { RichTextToolbar } from './RichTextToolbar';
import '../../styles/ui/rich-text-editor.css';

interface AdminMiniRichTextProps extends Omit<FieldTexts, 'error'> {
  /** HTML, or the plain lines of an older text. */
  value: string;
  /** Called with the edited text as HTML, or with an empty text if nothing is left. */
  onChange: (html: string) => void;
  placeholder?: string;
  /** The background colour on which guests will read the text. */
  backgroundColor?: string;
  disabled?: boolean;
}

/** A field for a short text with headings, lists, links and colours. */
export function AdminMiniRichText(props: AdminMiniRichTextProps) {
  const { label, hint, value, onChange, placeholder = '', backgroundColor, disabled = false } = props;
  const id = useId();
  const reported = useRef(value);

  const editorProps = useMemo(
    () => ({
      attributes: {
        class: 'rich-editor__text',
        role: 'textbox',
        'aria-multiline': 'true',
        'aria-labelledby': id,
        'aria-describedby': `${id}-hint`,
        'aria-placeholder': placeholder,
      },
      // Tab must leave the field, even from within a list.
      handleDOMEvents: { keydown: (_: unknown, event: KeyboardEvent) => event.key === 'Tab' },
    }),
    [id, placeholder],
  );
  const editor = useEditor({
    extensions: richTextFormats,
    content: formatBulletTextDecoded(value),
    editorProps,
    injectCSS: false,
    onUpdate: ({ editor: changed }) => {
      reported.current = writtenHtml(changed);
      onChange(reported.current);
    },
  });

  // Replace the content if the value changes elsewhere. A later effect would lose the next key press.
  useLayoutEffect(() => {
    if (value === reported.current) return;
    reported.current = value;
    editor.commands.setContent(formatBulletTextDecoded(value), { emitUpdate: false });
  }, [editor, value]);

  useLayoutEffect(() => editor.setEditable(!disabled, false), [editor, disabled]);

  // A list with one empty line doesn't count as empty, because the placeholder would cover its bullet.
  const isEmpty = useEditorState({ editor, selector: () => editor.state.doc.content.size === 2 });

  return (
    <div className="field">
      <span id={id} className="field__label">
        {label}
      </span>
      <div
        className={`rich-editor${isEmpty ? ' rich-editor--empty' : ''}`}
        style={{ '--admin-richtext-bg': backgroundColor || undefined } as CSSProperties}
      >
        <RichTextToolbar editor={editor} disabled={disabled} />
        <EditorContent editor={editor} />
      </div>
      {hint && (
        <p id={`${id}-hint`} className="field__hint">
          {hint}
        </p>
      )}
    </div>
  );
}
