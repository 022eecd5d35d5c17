/*
 * Shows a row of toggle buttons, one for each item, and leaves it to the caller to work out and
 * store the new choice.
 */
import type { IdChoice } from './menuPageContent';
import { isChosen } from './visibleItems';
import '../../styles/site/editor.css';

interface CategoryChipsProps {
  label: string;
  items: { id: number; name: string }[];
  choice: IdChoice;
  onToggle: (id: number) => void;
}

/**
 * An empty list renders nothing, legend included. The tick is hidden from screen readers because
 * aria-pressed already tells them the state.
 */
export const CategoryChips = ({ label, items, choice, onToggle }: CategoryChipsProps) =>
  items.length > 0 && (
    <fieldset className="site-editor__group">
      <legend>{label}</legend>
      <div className="cluster">
        {items.map(({ id, name }) => (
          <button
            key={id}
            type="button"
            className="chip"
            aria-pressed={isChosen(choice, id)}
            onClick={() => onToggle(id)}
          >
            {isChosen(choice, id) && <span aria-hidden="true">✓</span>} {name}
          </button>
        ))}
      </div>
    </fieldset>
  );
