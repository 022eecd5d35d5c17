import { useId, useState, type KeyboardEvent } from 'react';
import { TextField } from '../../ui/fields/Field';
import type { CuisineType } from '../../venue/cuisineTypes';
import { cuisineCodeFromText, cuisineSuggestions } from './publicSearchModel';

interface CuisineFieldProps {
  options: CuisineType[];
  loading: boolean;
  text: string;
  onChange: (text: string) => void;
}

const CLOSE_DELAY_MS = 150;
const NONE = -1;

export function CuisineField({ options, loading, text, onChange }: CuisineFieldProps) {
  const listId = useId();
  const [open, setOpen] = useState(false);
  const [active, setActive] = useState(NONE);
  const code = cuisineCodeFromText(text, options);
  const suggestions = open ? cuisineSuggestions(text, options) : [];
  const highlighted = suggestions[active];

  function write(next: string, keepsOpen: boolean): void {
    onChange(next);
    setOpen(keepsOpen);
    setActive(NONE);
  }

  function onKeyDown(event: KeyboardEvent): void {
    if (event.key === 'Escape') setOpen(false);
    else if (event.key === 'Enter' && highlighted) write(highlighted.label, false);
    else if (event.key === 'ArrowUp') setActive(Math.max(active - 1, NONE));
    else if (event.key === 'ArrowDown') {
      setOpen(true);
      setActive(Math.min(active + 1, suggestions.length - 1));
    } else return;
    event.preventDefault();
  }

  return (
    <div className="public-search__cuisine">
      <TextField
        label="Tipo cucina"
        hint={text.trim() && !code && 'Nessuna cucina con questo nome: il filtro non verrà applicato.'}
        placeholder={loading ? 'Carico…' : 'Scrivi una cucina (es. Pizza, Giapponese…)'}
        disabled={loading}
        autoComplete="off"
        role="combobox"
        aria-autocomplete="list"
        aria-expanded={suggestions.length > 0}
        aria-controls={listId}
        aria-activedescendant={highlighted && `${listId}-${highlighted.code}`}
        value={text}
        onChange={(typed) => write(typed, true)}
        onFocus={() => setOpen(true)}
        onBlur={({ target }) => setTimeout(() => setOpen(document.activeElement === target), CLOSE_DELAY_MS)}
        onKeyDown={onKeyDown}
      />
      {suggestions.length > 0 && (
        <div id={listId} className="geo-hits" role="listbox" aria-label="Cucine suggerite">
          {suggestions.map((cuisine) => (
            <button
              key={cuisine.code}
              id={`${listId}-${cuisine.code}`}
              type="button"
              role="option"
              tabIndex={-1}
              aria-selected={cuisine.code === (highlighted?.code ?? code)}
              onMouseDown={(event) => event.preventDefault()}
              onClick={() => write(cuisine.label, false)}
            >
              {cuisine.emoji} {cuisine.label}
            </button>
          ))}
        </div>
      )}
    </div>
  );
}
