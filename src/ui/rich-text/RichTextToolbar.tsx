/*
 * Shows the formatting controls of a text editor and turns their use into editor commands. The
 * editor owns the formats: a selector reads those at the selection, and the controls display that
 * result instead of keeping a copy. Local state only records which extra row, for links or
 * colours, is open below the toolbar. The commands started here focus the text first and run as
 * one chain. Focus and arrow keys work on the controls found in the DOM, so their order there is
 * the order of movement.
 */
import { useEditorState, type Editor } from '@tiptap/react';
import { useId, useState, type KeyboardEvent, type ReactNode } from 'react';
import { OvtIcon } from '../OvtIcon';
import { RichTextColourRow } from './RichTextColourRow';
import { TEXT_SIZES } from './richTextFormats';
import { RichTextLinkRow } from './RichTextLinkRow';

interface RichTextToolbarProps {
  editor: Editor;
  /**
   * Passed to the fieldset, which disables the controls inside it, including those of an open row.
   */
  disabled: boolean;
}

/** The formatting buttons. They are a single tab stop, and the arrow keys move between them. */
export function RichTextToolbar({ editor, disabled }: RichTextToolbarProps) {
  // Connects the two opening buttons with the container of the rows. The container stays in the
  // page while it is hidden, so aria-controls has a target even when no row is open.
  const rowId = useId();
  const [row, setRow] = useState<'colour' | 'link'>();
  // There is one value for both rows, so opening one closes the other. Pressing the button of the
  // open row closes it.
  const toggleRow = (name: 'colour' | 'link') => setRow((open) => (open === name ? undefined : name));
  const closeRow = () => setRow(undefined);

  // The toolbar renders again when this result changes. A format read from the editor outside the
  // selector could show an outdated state.
  const look = useEditorState({
    editor,
    // Where a format is absent, the heading falls back to 0 and the size to an empty text, which
    // select "Testo normale" and "Normale".
    selector: () => ({
      heading: Number(editor.getAttributes('heading').level ?? 0),
      size: String(editor.getAttributes('textSize').value ?? ''),
      colour: String(editor.getAttributes('textColor').value ?? ''),
      isOn: Object.fromEntries(
        ['bold', 'italic', 'underline', 'strike', 'orderedList', 'bulletList', 'link'].map((name) => [
          name,
          editor.isActive(name),
        ]),
      ),
    }),
  });
  /** Focuses the text first, so that the user can continue typing. */
  const change = () => editor.chain().focus();

  // The name must be in the list of `isOn` above. Otherwise the pressed state is undefined and the
  // button isn't announced as a toggle.
  const toggle = (name: string, label: string, face: ReactNode, run: () => unknown) => (
    <Tool label={label} pressed={look.isOn[name]} onPress={run}>
      {face}
    </Tool>
  );

  return (
    <fieldset className="rich-editor__lock" disabled={disabled}>
      {/* The buttons inside get the focus, one at a time. */}
      {/* oxlint-disable-next-line jsx-a11y/interactive-supports-focus */}
      <div
        className="rich-editor__toolbar"
        role="toolbar"
        aria-label="Aspetto del testo"
        onKeyDown={moveAlong}
        onFocus={({ currentTarget, target }) => {
          // The focused control becomes the tab stop, and the others leave the tab order. Before
          // the first focus, the heading list is the stop, because it is the only control that
          // doesn't start with -1. Later renders keep these values, since the tabIndex props don't
          // change.
          for (const tool of toolsOf(currentTarget)) tool.tabIndex = tool === target ? 0 : -1;
        }}
      >
        <select
          className="rich-editor__choice"
          aria-label="Titolo"
          title="Titolo"
          value={look.heading}
          onChange={({ target }) => {
            // The option's value arrives as text. "2" sets a heading of level 2, while "0" becomes
            // 0, which is falsy and turns the block into a paragraph.
            const level = Number(target.value) as 0 | 1 | 2 | 3;
            if (level) change().setHeading({ level }).run();
            else change().setParagraph().run();
          }}
        >
          <option value={1}>Titolo 1</option>
          <option value={2}>Titolo 2</option>
          <option value={3}>Titolo 3</option>
          <option value={0}>Testo normale</option>
        </select>
        {toggle('bold', 'Grassetto', <b>G</b>, () => change().toggleBold().run())}
        {toggle('italic', 'Corsivo', <i>C</i>, () => change().toggleItalic().run())}
        {toggle('underline', 'Sottolineato', <u>S</u>, () => change().toggleUnderline().run())}
        {toggle('strike', 'Barrato', <s>B</s>, () => change().toggleStrike().run())}
        <Tool
          label="Colore del testo"
          opens={rowId}
          open={row === 'colour'}
          onPress={() => toggleRow('colour')}
        >
          <span className="rich-editor__ink" style={{ borderColor: look.colour || undefined }}>
            A
          </span>
        </Tool>
        <select
          className="rich-editor__choice"
          aria-label="Dimensione"
          title="Dimensione"
          tabIndex={-1}
          value={look.size}
          onChange={({ target: { value } }) =>
            value ? change().setMark('textSize', { value }).run() : change().unsetMark('textSize').run()
          }
        >
          <option value={TEXT_SIZES.Piccolo}>Piccolo</option>
          <option value="">Normale</option>
          <option value={TEXT_SIZES.Grande}>Grande</option>
          <option value={TEXT_SIZES.Enorme}>Enorme</option>
        </select>
        {toggle('orderedList', 'Elenco numerato', <OvtIcon name="listNumbers" size={20} />, () =>
          change().toggleOrderedList().run(),
        )}
        {toggle('bulletList', 'Elenco puntato', <OvtIcon name="listBullets" size={20} />, () =>
          change().toggleBulletList().run(),
        )}
        <Tool
          label="Link"
          pressed={look.isOn.link}
          opens={rowId}
          open={row === 'link'}
          onPress={() => toggleRow('link')}
        >
          <OvtIcon name="link" size={20} />
        </Tool>
        <Tool
          label="Togli la formattazione"
          onPress={() => change().unsetAllMarks().clearNodes().command(forgetNextLook).run()}
        >
          <OvtIcon name="plainText" size={20} />
        </Tool>
      </div>
      <div id={rowId} hidden={!row}>
        {row === 'link' && <RichTextLinkRow editor={editor} onClose={closeRow} />}
        {row === 'colour' && (
          <RichTextColourRow
            chosen={look.colour}
            onChoose={(value) => {
              // The swatch for the normal colour passes an empty text, which removes the mark
              // instead of storing an empty colour.
              if (value) change().setMark('textColor', { value }).run();
              else change().unsetMark('textColor').run();
              closeRow();
            }}
          />
        )}
      </div>
    </fieldset>
  );
}

interface ToolProps {
  label: string;
  onPress: () => unknown;
  children: ReactNode;
  /**
   * Left out for buttons that only open something or act once, so that they get no aria-pressed.
   */
  pressed?: boolean;
  /** The ID of the row below the toolbar that the button opens. */
  opens?: string;
  open?: boolean;
}

const Tool = ({ label, onPress, children, pressed, opens, open }: ToolProps) => (
  <button
    type="button"
    className="rich-editor__tool"
    tabIndex={-1}
    aria-label={label}
    title={label}
    aria-pressed={pressed}
    aria-controls={opens}
    aria-expanded={open}
    // Keep the text selected.
    onMouseDown={(event) => event.preventDefault()}
    onClick={onPress}
  >
    {children}
  </button>
);

/** Without a selection, the text typed next is plain as well. */
const forgetNextLook = ({ tr }: { tr: Editor['state']['tr'] }) => Boolean(tr.setStoredMarks([]));

/**
 * Queried anew on each use, in document order. The rows lie outside the toolbar element, so their
 * buttons are not included.
 */
const toolsOf = (toolbar: HTMLElement) => [...toolbar.querySelectorAll<HTMLElement>('select, button')];

/**
 * Moves the focus with the left and right arrows, Home and End, and handles the vertical arrows on
 * the lists.
 */
function moveAlong(event: KeyboardEvent<HTMLElement>): void {
  const tools = toolsOf(event.currentTarget);
  const at = tools.indexOf(event.target as HTMLElement);
  // Positions may run past either end. From the first control, ArrowLeft gives -1, which `at`
  // reads as the last one. From the last of 11 controls, ArrowRight gives 11, where `at` finds
  // nothing and the first one is used. Other keys give undefined.
  const to = { ArrowRight: at + 1, ArrowLeft: at - 1, Home: 0, End: -1 }[event.key];
  if (to !== undefined) {
    // Without this, a focused list could also change its option.
    event.preventDefault();
    (tools.at(to) ?? tools[0])?.focus();
  } else if (event.key.startsWith('Arrow') && event.target instanceof HTMLSelectElement) {
    // Open the list first: in a closed one, the key would choose the next option at once, and the focus would move.
    event.preventDefault();
    // Browsers without showPicker skip the call, and the key then has no effect.
    event.target.showPicker?.();
  }
}
