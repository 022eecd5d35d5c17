import type { PropsWithChildren } from 'react';
import { CheckField } from '../../ui/fields/Field';
import '../../styles/site/editor.css';

/** Shows its fields only while the switch is on. Hidden fields keep their values. */
export const OptionalSection = ({
  label = 'Mostra',
  children,
  ...toggle
}: PropsWithChildren<{ label?: string; checked: boolean; onChange: (checked: boolean) => void }>) => (
  <>
    <CheckField label={label} {...toggle} />
    {toggle.checked && children}
  </>
);
