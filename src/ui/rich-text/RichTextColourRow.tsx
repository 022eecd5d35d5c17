import { TEXT_COLOURS } from './richTextFormats';

interface RichTextColourRowProps {
  chosen: string;
  /** The empty text takes the colour away. */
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
          // The chosen words stay marked.
          onMouseDown={(event) => event.preventDefault()}
          onClick={() => onChoose(value)}
        />
      ))}
    </div>
  );
}
