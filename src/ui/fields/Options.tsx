type Choices =
  | readonly { value: string | number; label: string }[]
  | readonly { id: number; name: string }[]
  | Readonly<Record<string, string>>;

function pairsOf(choices: Choices): (readonly [value: string | number, label: string])[] {
  if (!Array.isArray(choices)) return Object.entries(choices);
  return choices.map((choice) => ('id' in choice ? [choice.id, choice.name] : [choice.value, choice.label]));
}

/** The options of a `select`, from values with labels, records with names, or labels by value. */
export const Options = ({ of: choices = [] }: { of: Choices | undefined }) =>
  pairsOf(choices).map(([value, label]) => (
    <option key={value} value={value}>
      {label}
    </option>
  ));
