import type { ComponentProps } from 'react';
import { TextField } from '../ui/fields/Field';
import { useRestaurantMe } from './restaurantApi';

/** The venue's name stands in most headings by itself, but in the site's texts as it was written there. */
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
