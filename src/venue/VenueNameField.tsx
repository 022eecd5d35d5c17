import type { ComponentProps } from 'react';
import { TextField } from '../ui/fields/Field';
import { useRestaurantMe } from './restaurantApi';

/** Explains, once the name is changed, that it must be corrected by hand in the site's own texts. */
export function VenueNameField(input: Omit<ComponentProps<typeof TextField>, 'label'> & { value: string }) {
  const { data: venue } = useRestaurantMe();
  const isNew = venue && input.value.trim() !== venue.name;
  return (
    <TextField
      label="Nome"
      {...input}
      hint={
        isNew &&
        'I testi del sito in cui hai scritto il nome di prima restano come sono: dopo il salvataggio correggili in «Sito». QR e indirizzo del sito non cambiano.'
      }
    />
  );
}
