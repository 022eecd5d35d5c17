/*
 * Shows the pickup times as a group of toggle buttons, of which the one equal to `value` is
 * pressed. The parent owns the choice and learns of a click through `onChange`. While loading, or
 * without any slots, a line of text takes the place of the buttons.
 */
import { useId, type ReactNode } from 'react';
import '../../styles/ordering/takeaway.css';
import type { TakeawaySlot } from './takeawayOrderModel';

interface TakeawaySlotGridProps {
  slots: readonly TakeawaySlot[];
  /** The `dateTime` of the chosen slot. Empty for as soon as possible. */
  value: string;
  onChange: (value: string) => void;
  loading?: boolean;
  disabled?: boolean;
  allowAsap?: boolean;
  label?: string;
}

/**
 * `full` wins over any number. Otherwise 1 gives "1 posto", 3 gives "3 posti", and a missing or
 * null limit gives "Disponibile".
 */
function placesText({ full, remaining }: TakeawaySlot): string {
  if (full) return 'Al completo';
  if (remaining == null) return 'Disponibile';
  return `${remaining} ${remaining === 1 ? 'posto' : 'posti'}`;
}

/** Asks for the time of a pickup or delivery. Full slots stay visible, so that nobody looks for them. */
export function TakeawaySlotGrid(props: TakeawaySlotGridProps) {
  const { slots, value, onChange, loading, disabled, allowAsap = true, label = 'Orario di ritiro' } = props;
  const labelId = useId();
  if (loading)
    return (
      <p className="soft" role="status">
        Caricamento degli orari…
      </p>
    );
  // This also leaves out "Subito", even where `allowAsap` is true.
  if (slots.length === 0) return <p>Per oggi non ci sono più orari di ritiro disponibili.</p>;

  // Draws one button for both kinds of choice. An empty `time` stands for as soon as possible and
  // selects the special style.
  const choice = (time: string, name: string, detail: ReactNode, full = false) => (
    <button
      key={time}
      type="button"
      className={`slots__slot${time ? '' : ' slots__slot--asap'}`}
      aria-pressed={time === value}
      disabled={disabled || full}
      data-full={full || undefined}
      onClick={() => onChange(time)}
    >
      <span className="slots__time num">{name}</span> <span className="slots__places">{detail}</span>
    </button>
  );
  return (
    <div className="slots">
      <p id={labelId} className="slots__label">
        {label}
      </p>
      <div className="slots__grid" role="group" aria-labelledby={labelId}>
        {allowAsap && choice('', 'Subito', 'Prima possibile')}
        {slots.map((slot) => choice(slot.dateTime, slot.time, placesText(slot), slot.full))}
      </div>
    </div>
  );
}
