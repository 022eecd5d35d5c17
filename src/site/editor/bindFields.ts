export type FieldOf<Content, Value> = {
  [Field in keyof Content]-?: NonNullable<Content[Field]> extends Value ? Field : never;
}[keyof Content];

/**
 * Binds controls to a record: `<TextField label="Titolo" {...bind.text('heroTitle')} />`. Each change passes a new copy
 * of the record to `onChange`.
 */
export function bindFields<Content>(content: Content, onChange: (content: Content) => void) {
  const setter = (field: keyof Content) => (value: unknown) => onChange({ ...content, [field]: value });
  return {
    text: (field: FieldOf<Content, string>) => ({
      value: String(content[field] ?? ''),
      onChange: setter(field) as (text: string) => void,
    }),
    toggle: (field: FieldOf<Content, boolean>) => ({
      checked: Boolean(content[field]),
      onChange: setter(field) as (checked: boolean) => void,
    }),
  };
}
