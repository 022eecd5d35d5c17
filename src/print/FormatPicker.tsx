/*
 * Shows the paper formats for one template type as radio buttons, grouped under the titles and
 * notes of PRINT_FORMATS. The caller owns the selection: value decides which button is checked,
 * and a click only reports an id. The list scrolls to the selected format once, before the first
 * paint, and later choices don't move it.
 */
import { useId, useLayoutEffect, useRef } from 'react';
import type { PrintStudioAiChatConfig } from './chatConfigs';
import { PRINT_FORMATS, type PrintFormatGroup } from './printFormats';
import '../styles/print/print.css';
import '../styles/ui/choices.css';

interface FormatPickerProps {
  config: PrintStudioAiChatConfig;
  value: string;
  onChange: (id: string) => void;
  disabled?: boolean;
}

/** The paper formats of a product. */
export function FormatPicker({ config, value, onChange, disabled }: FormatPickerProps) {
  // Radio buttons with the same name form one group, so each picker on a page needs a name of its
  // own.
  const name = useId();
  const box = useRef<HTMLDivElement>(null);
  // The list is longer than its box, so scroll to the selected format.
  useLayoutEffect(() => {
    // The parent is the whole label, not just the small button. If value matches no format,
    // nothing is checked and the list stays at the top.
    const chosen = box.current?.querySelector('input:checked')?.parentElement;
    if (!box.current || !chosen) return;
    const { top, bottom } = chosen.getBoundingClientRect();
    const frame = box.current.getBoundingClientRect();
    // Puts the format a third of the way down the box, if there is enough left to scroll. With a
    // box from 100 to 400 and a label at 700, scrollTop grows by 700 - 100 - 100 = 500, which
    // brings the label to 200.
    if (bottom > frame.bottom) box.current.scrollTop += top - frame.top - frame.height / 3;
  }, []);
  const groups: readonly PrintFormatGroup[] = PRINT_FORMATS[config.templateType];
  return (
    <div ref={box} className="print-formats" role="radiogroup" aria-label={config.formatLabel}>
      {groups.map(({ title = '', note, formats }) => (
        <div key={title} className="print-formats__group">
          {title && <p className="print-formats__title">{title}</p>}
          {note && <p className="help">{note}</p>}
          {formats.map(({ id, description, hint }) => (
            <label key={id} className="choice">
              <input
                type="radio"
                name={name}
                checked={id === value}
                disabled={disabled}
                onChange={() => onChange(id)}
              />
              <span className="choice__label">{description}</span>
              {hint && <span className="choice__detail">{hint}</span>}
            </label>
          ))}
        </div>
      ))}
    </div>
  );
}
