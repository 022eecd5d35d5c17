import { ColorField } from '../../ui/fields/ColorField';
import { TextField } from '../../ui/fields/Field';
import { bindFields } from '../editor/bindFields';
import { normalizeHexColor } from '../siteColors';
import type { MenuPageContent, OptionalTextKey } from './menuPageContent';
import '../../styles/site/menu-page.css';

export interface MenuSectionProps {
  value: MenuPageContent;
  onChange: (content: MenuPageContent) => void;
}

export interface StyleField {
  key: OptionalTextKey;
  label: string;
  placeholder?: string;
  /** Makes this a colour field, whose picker shows this colour while the field is blank. */
  standBy?: string;
}

interface StyleFieldsProps extends MenuSectionProps {
  fields: readonly StyleField[];
  /** For fields without a placeholder of their own. */
  placeholder?: string;
}

/** Optional colours, sizes and texts. Colours are stored with six digits, which all readers of the page support. */
export function StyleFields({ fields, placeholder, value, onChange }: StyleFieldsProps) {
  const { text } = bindFields(value, onChange);
  return (
    <div className="menu-page__fields">
      {fields.map(({ key, standBy, ...texts }) => {
        const field = { placeholder, ...texts, ...text(key) };
        return standBy ? (
          <ColorField
            key={key}
            {...field}
            standBy={standBy}
            clearable={false}
            transparency="none"
            onChange={(color) => field.onChange(normalizeHexColor(color, ''))}
          />
        ) : (
          <TextField key={key} {...field} />
        );
      })}
    </div>
  );
}
