import { Mark, type Editor } from '@tiptap/react';
import StarterKit from '@tiptap/starter-kit';

/** What a text of the administration can look like. Everything else of a pasted text is dropped. */

export const TEXT_SIZES = { Piccolo: '0.85em', Grande: '1.25em', Enorme: '1.6em' };

/** Fixed colours: they are stored with the text and stand on the colour of the venue's own menu. */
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

/** A style of some words, read from whatever element carries it. */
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
      // "acqua.in bottiglia" is a forgotten space, not an address.
      autolink: false,
      openOnClick: false,
      HTMLAttributes: { target: '_blank', rel: 'noopener noreferrer' },
    },
    blockquote: false,
    code: false,
    codeBlock: false,
    horizontalRule: false,
    gapcursor: false,
    // It would add an empty line to a text that ends with a list, with every opening.
    trailingNode: false,
  }),
  styleMark('textColor', 'color', (value) => CSS.supports('color', value)),
  styleMark('textSize', 'font-size', (value) => Object.values(TEXT_SIZES).includes(value)),
];

export const writtenHtml = (editor: Editor) => (editor.isEmpty ? '' : editor.getHTML());
