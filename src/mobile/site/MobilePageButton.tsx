import type { ComponentProps } from 'react';
import { PageSlugField } from '../../site/editor/PageSlugField';
import { TextField } from '../../ui/fields/Field';

interface MobilePageButtonProps {
  number: 1 | 2;
  text: Omit<ComponentProps<typeof TextField>, 'label'>;
  link: { value: string; onChange: (slug: string) => void };
}

/** Edits one of a section's two buttons: its text, and the page to which it leads. */
export const MobilePageButton = ({ number, text, link }: MobilePageButtonProps) => (
  <>
    <TextField label={`Pulsante ${number} — testo${number === 2 ? ' (facoltativo)' : ''}`} {...text} />
    <PageSlugField
      label={`Pulsante ${number} — pagina di destinazione`}
      placeholder={number === 1 ? 'es. prenotazioni' : 'es. menu'}
      {...link}
    />
  </>
);
