import { Mark, type Editor } from '@tiptap/react';
import StarterKit from '@tiptap/starter-kit';

/** The formats that texts in the administration can have. All others are removed from pasted text. */

export const TEXT_SIZES = { Piccolo: '0.85em', Grande: '1.25em', Enorme: '1.6em' };

/** Fixed colours, because they are stored with the text and shown on the background of the venue's own menu. */
export const TEXT_COLOURS = {
  Rosso: 'rgb(180, 35, 24)',
  Arancio: 'rgb(181, 71, 8)',
  Marrone: 'rgb(122, 75, 34)',
  Oliva: 'rgb(98, 104, 28)',
  Verde: 'rgb(31, 122, 74)',
  Petrolio: 'rgb(15, 110, 117)',
  Blu: 'rgb(29, 95, 168)',
  Viola: 'rgb(107, 70, 176)',
  Rosa: 'rgb(180, 35, 99)',
  Grigio: 'rgb(95, 99, 104)',
  Bianco: 'rgb(255, 255, 255)',
};

/** A text style, read from any element that has it. */
const styleMark = (name: string, property: string, isAccepted: (value: string) => boolean) =>
  Mark.create({
    name,
    addAttributes: () => ({ value: { rendered: false } }),
    parseHTML: () => [
      { style: property, getAttrs: (value: string) => (isAccepted(value) ? { value } : false) },
    ],
    renderHTML: ({ mark }) => ['span', { style: `${property}: ${mark.attrs.value}` }, 0],
  });

export const richTextFormats = [
  StarterKit.configure({
    heading: { levels: [1, 2, 3] },
    link: {
      // Off, because "acqua.in bottiglia" lacks a space and isn't an address.
      autolink: false,
      openOnClick: false,
      HTMLAttributes: { target: '_blank', rel: 'noopener noreferrer' },
    },
    blockquote: false,
    code: false,
    codeBlock: false,
    horizontalRule: false,
    gapcursor: false,
    // Off, because it would add an empty line whenever a text that ends with a list is opened.
    trailingNode: false,
  }),
  styleMark('textColor', 'color', (value) => CSS.supports('color', value)),
  styleMark('textSize', 'font-size', (value) => Object.values(TEXT_SIZES).includes(value)),
];

export const writtenHtml = (editor: Editor) => (editor.isEmpty ? '' : editor.getHTML());
