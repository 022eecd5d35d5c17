/*
 * Shows a card for each group, with its text fields and a checkbox for each existing number. The
 * groups belong to the parent, and each edit or click hands it a complete new list. One map from
 * number to group, built on each render, tells all cards which boxes are ticked and which numbers
 * are held elsewhere. As the boxes can run into thousands, they are memoized in two layers, which
 * relies on a click handler that stays the same between renders.
 */
import { memo, useCallback, useState, type ReactNode } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { TextField } from '../../ui/fields/Field';
import { toggleInGroup } from './numberedRowsModel';

export interface NumberGroupsTexts {
  hint: string;
  add: string;
  none: string;
  remove: string;
  /** Shown while there are no numbers to assign. */
  needsNumbers: string;
  held: string;
  /**
   * The tooltip of a number that another group holds. Its box can still be clicked.
   */
  heldElsewhere: string;
}

interface GroupField<Group> {
  key: keyof Group & string;
  label: string;
  placeholder: string;
  inputMode?: 'numeric';
  /**
   * Gets the whole group, since a field may only be wrong in view of others, such as a blank label
   * with numbers ticked.
   */
  error?: (group: Group) => string | false;
}

interface NumberGroupsProps<Key extends string, Value, Group> {
  texts: NumberGroupsTexts;
  fields: readonly GroupField<Group>[];
  groups: Group[];
  onChange: (groups: Group[]) => void;
  newGroup: () => Group;
  /** The field in which a group keeps its numbers. `numbers` are all that exist. */
  numbersField: Key;
  numbers: readonly Value[];
  disabled: boolean;
}

/** A card for each dining room, floor or row of umbrellas, with the numbers that belong to it. */
export function NumberGroups<
  Key extends string,
  Value extends string | number,
  Group extends { id: string } & Record<Key, Value[]>,
>(props: NumberGroupsProps<Key, Value, Group>) {
  const { texts, fields, groups, onChange, newGroup, numbersField, numbers, disabled } = props;
  // Groups a with 1 and 2, and b with 3, give 1 → a, 2 → a, 3 → b. A number listed in two groups
  // counts for the later one, as a `Map` keeps the last entry.
  const holders = new Map(groups.flatMap((group) => group[numbersField].map((number) => [number, group.id])));
  // Lets `toggle` read the current groups without depending on them.
  const latest = useLatestRef({ groups, numbersField, onChange });
  // Must keep its identity, otherwise each render would give all boxes a new prop and defeat their
  // memoization.
  const toggle = useCallback(
    (groupId: string, number: Value) => {
      // Read at the time of the click. Groups captured in an earlier render would bring back old
      // assignments and undo later edits.
      const now = latest.current;
      now.onChange(toggleInGroup(now.groups, now.numbersField, groupId, number));
    },
    [latest],
  );
  // Gives the focus to the first field of a card just added. Undefined at first, so cards already
  // there don't take it.
  const [addedId, setAddedId] = useState<string>();
  function add(): void {
    const group = newGroup();
    setAddedId(group.id);
    onChange([...groups, group]);
  }
  // Finds the group by identity, so `group` must come from the current `groups`. The others are
  // passed on as they are.
  const change = (group: Group, key: string, value: string) =>
    onChange(groups.map((other) => (other === group ? { ...group, [key]: value } : other)));

  return (
    <>
      <div className="structures__head">
        <p className="help">{texts.hint}</p>
        <button type="button" className="button button--line" disabled={disabled} onClick={add}>
          {texts.add}
        </button>
      </div>
      {groups.length === 0 && <p className="blank">{texts.none}</p>}
      {groups.map((group) => (
        <div key={group.id} className="structures__card">
          <div className="structures__fields">
            {fields.map(({ key, label, placeholder, inputMode, error }, place) => (
              <TextField
                key={key}
                label={label}
                placeholder={placeholder}
                inputMode={inputMode}
                autoComplete="off"
                // oxlint-disable-next-line jsx-a11y/no-autofocus -- the card was asked for just now
                autoFocus={group.id === addedId && place === 0}
                error={error?.(group)}
                disabled={disabled}
                value={String(group[key])}
                onChange={(value) => change(group, key, value)}
              />
            ))}
            <button
              type="button"
              className="button button--danger button--plain structures__remove"
              disabled={disabled}
              onClick={() => onChange(groups.filter((other) => other !== group))}
            >
              {texts.remove}
            </button>
          </div>
          {numbers.length === 0 ? (
            <p className="small soft">{texts.needsNumbers}</p>
          ) : (
            <NumberBoxes
              texts={texts}
              numbers={numbers}
              groupId={group.id}
              holders={holders}
              disabled={disabled}
              onToggle={toggle}
            />
          )}
        </div>
      ))}
    </>
  );
}

interface NumberBoxesProps<Value> extends Pick<
  NumberGroupsProps<string, Value, never>,
  'texts' | 'numbers' | 'disabled'
> {
  groupId: string;
  /** The group ID for each number that belongs to a group. */
  holders: ReadonlyMap<Value, string>;
  /**
   * Not part of the comparison below, so the boxes may hold on to the function from an earlier
   * render. It must still act on the current groups, as `toggle` does.
   */
  onToggle: (groupId: string, number: Value) => void;
}

/** Memoized, because a beach has hundreds of boxes on each card. They only render if a number changes its group. */
const NumberBoxes = memo(
  function NumberBoxes<Value extends string | number>(props: NumberBoxesProps<Value>) {
    const { texts, numbers, groupId, holders, disabled, onToggle } = props;
    // Disabling the fieldset disables all checkboxes in it, so the single boxes need no prop for
    // it.
    return (
      <fieldset className="structures__numbers" disabled={disabled}>
        <legend className="small">{texts.held}</legend>
        {numbers.map((number) => {
          // With 7 held by group a, its box is ticked on card a and marked as held elsewhere on
          // card b. A number without a holder is plain on all cards.
          const holder = holders.get(number);
          // The cast is sound because a box only ever passes back the number it was given, which
          // is a `Value`.
          return (
            <NumberBox
              key={number}
              number={number}
              isHeld={holder === groupId}
              heldElsewhere={holder === undefined || holder === groupId ? undefined : texts.heldElsewhere}
              groupId={groupId}
              onToggle={onToggle as NumberBoxProps['onToggle']}
            />
          );
        })}
      </fieldset>
    );
  },
  (before, now) =>
    before.disabled === now.disabled &&
    before.numbers.length === now.numbers.length &&
    now.numbers.every(
      (number, place) =>
        before.numbers[place] === number && before.holders.get(number) === now.holders.get(number),
    ),
) as <Value extends string | number>(props: NumberBoxesProps<Value>) => ReactNode;

interface NumberBoxProps {
  number: string | number;
  groupId: string;
  /**
   * Passed as a plain value instead of the map, which is new on each render. If 7 moves from a to
   * b, the boxes for 7 on those two cards change, while card c's stays equal and isn't rendered.
   */
  isHeld: boolean;
  /** Says that the number belongs to another group. Undefined if it doesn't. */
  heldElsewhere: string | undefined;
  onToggle: (groupId: string, number: string | number) => void;
}

/** Memoized, so that a click only renders the boxes of one number, and not thousands of others. */
const NumberBox = memo(({ number, groupId, isHeld, heldElsewhere, onToggle }: NumberBoxProps) => (
  <label
    className="structures__number num"
    data-held={isHeld || undefined}
    data-elsewhere={heldElsewhere ? true : undefined}
    title={heldElsewhere}
  >
    <input type="checkbox" checked={isHeld} onChange={() => onToggle(groupId, number)} />
    {number}
  </label>
));
