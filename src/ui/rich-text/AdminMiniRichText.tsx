import { EditorContent, useEditor, useEditorState } from '@tiptap/react';
import { useId, useLayoutEffect, useMemo, useRef, type CSSProperties } from 'react';
import { formatBulletTextDecoded } from '../../core/text/description';
import type { FieldTexts } from '../fields/Field';
import { richTextFormats, writtenHtml } from './richTextFormats';
import { RichTextToolbar } from './RichTextToolbar';
import '../../styles/ui/rich-text-editor.css';

interface AdminMiniRichTextProps extends Omit<FieldTexts, 'error'> {
  /** Markup, or the plain lines of an older text. */
  value: string;
  /** Told of what the person changes, as markup; the empty text when nothing is left. */
  onChange: (html: string) => void;
  placeholder?: string;
  /** The colour on which guests will read the text. */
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
      // Tab leaves the field, also from within a list.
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

  // A text that comes from elsewhere replaces this one. Before the next key is pressed, or it would be lost.
  useLayoutEffect(() => {
    if (value === reported.current) return;
    reported.current = value;
    editor.commands.setContent(formatBulletTextDecoded(value), { emitUpdate: false });
  }, [editor, value]);

  useLayoutEffect(() => editor.setEditable(!disabled, false), [editor, disabled]);

  // A list of one empty line is no empty text: the placeholder would lie over its dot.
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
