/*
 * Renders a row of colour swatches, reports the value of the clicked one and marks the chosen one
 * as pressed. It keeps no state, so the parent has to pass the new colour back in.
 */
import { TEXT_COLOURS } from './richTextFormats';

interface RichTextColourRowProps {
  /**
   * Compared as exact text with the swatch values, so the same colour in another notation marks
   * none of them.
   */
  chosen: string;
  /** Called with an empty text to remove the colour. */
  onChoose: (colour: string) => void;
}

export function RichTextColourRow({ chosen, onChoose }: RichTextColourRowProps) {
  return (
    <div className="rich-editor__row" role="group" aria-label="Colore del testo">
      {Object.entries({ 'Colore normale': '', ...TEXT_COLOURS }).map(([name, value]) => (
        <button
          key={name}
          type="button"
          className="rich-editor__colour"
          style={{ backgroundColor: value }}
          aria-label={name}
          title={name}
          aria-pressed={chosen === value}
          // Keep the text selected.
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => onChoose(value)}
        />
      ))}
    </div>
  );
}
