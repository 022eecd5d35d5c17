/*
 * Draws the switch, title and text that sections of the home and vertical pages have in common.
 */
import type { ComponentProps } from 'react';
import { OptionalSection } from '../../site/editor/OptionalSection';
import { TextAreaField, TextField } from '../../ui/fields/Field';

/**
 * Matches what `text(...)` from `bindFields` returns, so callers pass that on as it is.
 */
type BoundText = { value: string; onChange: (text: string) => void; placeholder?: string };

/** A section with a switch, a title and a text. */
export const MobileTextBlock = (block: {
  /**
   * Spread after the default label, so a `label` given here would replace «Mostra sezione».
   */
  shown: ComponentProps<typeof OptionalSection>;
  title: BoundText;
  text: BoundText;
  /**
   * Height of the text field in lines, 6 if left out.
   */
  rows?: number;
}) => (
  <OptionalSection label="Mostra sezione" {...block.shown}>
    <TextField label="Titolo" {...block.title} />
    <TextAreaField label="Testo" rows={block.rows ?? 6} {...block.text} />
  </OptionalSection>
);
