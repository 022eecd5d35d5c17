/*
 * Asks for a name and an optional kitchen station and creates a category from them. Saving first
 * checks the name, then sends the request through sendOnce, and finally hands the created category
 * to the caller.
 */
import { useState } from 'react';
import { TextField } from '../../ui/fields/Field';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { FormDialog } from '../../ui/forms/FormDialog';
import { useAction } from '../../ui/writing/useAction';
import { categoriesApi } from './categoriesApi';
import { newCategory, type Category } from './categoriesModel';
import { categoriesQuery, catalogueKeys } from '../catalogueQueries';
import { KitchenStationField } from './KitchenStationField';

interface NewCategoryModalProps {
  /** The existing categories. The new one comes after them. */
  categories: readonly Category[];
  /**
   * Receives the created category. The dialog doesn't close itself on success, so the caller has
   * to do that here.
   */
  onCreated: (category: Category) => void;
  onClose: () => void;
}

export function NewCategoryModal({ categories, onCreated, onClose }: NewCategoryModalProps) {
  const [name, setName] = useState('');
  const [station, setStation] = useState<string | null>(null);
  // The entry is false when the name is fine and a message otherwise. A name of three spaces is
  // trimmed to nothing and gets the message.
  const { errors, check } = useFieldErrors({ name: !name.trim() && 'Scrivi il nome della categoria.' });
  const sendOnce = useSendOnce();
  // The existing categories go along because the new one has to be placed after them.
  const create = () => categoriesApi.create(newCategory(name.trim(), station, categories));
  const creation = useAction(() => sendOnce(create, byName(categoriesQuery, name)), {
    refresh: catalogueKeys,
    done: 'Categoria creata.',
    failed: 'Non è stato possibile creare la categoria.',
    ifUnconfirmed: unknownWhether('la categoria è stata creata'),
    inPlace: true,
    onDone: onCreated,
  });

  // The save given here replaces any that comes with creation. It runs the action only if check
  // passes, so a blank name shows its error without a request being made.
  return (
    <FormDialog
      title="Nuova categoria"
      form={{ ...creation, save: () => check() && creation.run() }}
      saveLabel="Crea categoria"
      busyLabel="Creazione…"
      onClose={onClose}
    >
      <TextField
        label="Nome"
        placeholder="Es. Antipasti, Primi, Dolci"
        maxLength={255}
        error={errors.name}
        value={name}
        onChange={setName}
      />
      <KitchenStationField value={station} onChange={setStation} />
      <p className="small soft">
        Immagine, colore e traduzioni si impostano poi dalla scheda della categoria.
      </p>
    </FormDialog>
  );
}
