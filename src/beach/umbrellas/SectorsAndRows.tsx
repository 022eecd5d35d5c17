/*
 * Lets staff add, order and delete the names of rows and sectors. One component serves both lists,
 * and its `list` key selects the texts, the part of the layout to check and the target of each
 * request. Its three actions write through `layoutApi` and refresh the layout query, and the new
 * entries then return as props. The component itself stores just the name being typed.
 */
import { useQueryClient, type UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { swapOrderIds } from '../../menu/categories/categoriesModel';
import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { AsyncView } from '../../ui/reading/AsyncView';
import { TextField } from '../../ui/fields/Field';
import { Form } from '../../ui/fields/Form';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { FoldingCard } from '../../ui/page/FoldingCard';
import { useAction } from '../../ui/writing/useAction';
import { layoutApi, layoutQuery, type LayoutList } from '../beachApi';
import type { BeachLayout, BeachRow } from '../beachModel';

/**
 * The keys are the same as the layout's own field names, so one key finds both the texts and the
 * entries. The arrows for rows speak of the sea because the first row is the one in front of it.
 */
const TEXTS = {
  rows: {
    title: 'File',
    example: 'Es. A',
    add: 'Aggiungi fila',
    none: 'Nessuna fila',
    up: 'Sposta verso il mare',
    down: "Sposta verso l'ingresso",
    notSaved: 'Errore nel salvataggio della fila',
    notRemoved: 'Errore nell’eliminazione della fila',
  },
  sectors: {
    title: 'Settori',
    example: 'Es. Fronte mare',
    add: 'Aggiungi settore',
    none: 'Nessun settore',
    up: 'Mostra prima',
    down: 'Mostra dopo',
    notSaved: 'Errore nel salvataggio del settore',
    notRemoved: 'Errore nell’eliminazione del settore',
  },
};

/**
 * A failed read also counts as `needed`, because its error is shown inside the card.
 */
export function SectorsAndRows({ layout, needed }: { layout: UseQueryResult<BeachLayout>; needed: boolean }) {
  return (
    <FoldingCard title="Settori e file" needed={needed || layout.isError} className="beach-forms__names">
      <div className="stack">
        <p className="help">
          Crea qui i settori e le file: poi li <strong>selezioni</strong> dai menu a tendina quando aggiungi
          gli ombrelloni (singoli o in blocco), senza riscriverli ogni volta. Con le frecce ‹↑›/‹↓› ordini
          file e settori: la <strong>prima fila è quella fronte-mare</strong> e la planimetria li disegna in
          questo ordine.
        </p>
        <AsyncView query={layout} what="i settori e le file">
          {({ rows, sectors }) => (
            <div className="form-grid">
              <NameList list="rows" entries={rows} />
              <NameList list="sectors" entries={sectors} />
            </div>
          )}
        </AsyncView>
      </div>
    </FoldingCard>
  );
}

function NameList({ list, entries }: { list: LayoutList; entries: BeachRow[] }) {
  const texts = TEXTS[list];
  const client = useQueryClient();
  const [name, setName] = useState('');
  // A name of only spaces counts as empty. The same trimming is used for the request and for the
  // check after it: " A " is sent as "A" and looked up as "A".
  const { errors, check } = useFieldErrors({ name: !name.trim() && 'Scrivi il nome.' });
  const refresh = [layoutQuery.queryKey];
  // A new entry's ID isn't known here, so the check looks for its name.
  const adding = useAction(() => layoutApi.add(list, name.trim()), {
    failed: texts.notSaved,
    isDone: confirmedBy(layoutQuery, (layout) => layout[list].some((entry) => entry.name === name.trim())),
    refresh,
    // Clears the field only when the entry has been added, so staff don't have to type the name
    // again after a failure.
    onDone: () => setName(''),
  });
  const removing = useAction((id: number) => layoutApi.remove(list, id), {
    failed: texts.notRemoved,
    // Takes the ID from the call itself, because this one action serves every entry in the list.
    isDone: (client, id) =>
      confirmedBy(layoutQuery, (layout) => !layout[list].some((entry) => entry.id === id))(client),
    refresh,
  });
  /** Moves an entry within the latest list, so that changes by colleagues are kept. */
  async function move(id: number, step: -1 | 1): Promise<void> {
    // The new order is built from a fresh read and not from `entries`, which may be older. If no
    // swap results, nothing is sent and the action still ends normally.
    const ids = swapOrderIds((await fetchNow(client, layoutQuery))[list], id, step);
    if (ids) await layoutApi.reorder(list, ids);
  }
  // A step is relative to the entry's current place, so running it twice isn't the same as running
  // it once. No `isDone` check is given here.
  const moving = useAction(move, { failed: 'Errore nel riordino', refresh });
  // Deleting and moving block each other for the whole list, since both change the order that the
  // next step starts from. Adding is not included and disables only its own button.
  const busy = removing.busy || moving.busy;

  return (
    <div className="stack">
      <Form className="beach-names__add" onSubmit={() => check() && adding.run()}>
        <TextField
          label={texts.title}
          placeholder={texts.example}
          error={errors.name}
          value={name}
          onChange={setName}
        />
        <button type="submit" className="button button--line" disabled={adding.busy}>
          {texts.add}
        </button>
      </Form>
      <ul className="beach-names" aria-label={`${texts.title} in ordine`}>
        {entries.map((entry, place) => (
          <li key={entry.id} className="beach-names__chip">
            <strong>{entry.name}</strong>
            <MoveButtons
              name={entry.name}
              place={place}
              count={entries.length}
              up={`${texts.up}: ${entry.name}`}
              down={`${texts.down}: ${entry.name}`}
              held={busy}
              className="button--quiet button--small"
              onMove={(step) => void moving.run(entry.id, step)}
            />
            <button
              type="button"
              className="button button--quiet button--small"
              title="Elimina"
              aria-label={`Elimina: ${entry.name}`}
              disabled={busy}
              onClick={() => removing.run(entry.id)}
            >
              ×
            </button>
          </li>
        ))}
        {entries.length === 0 && <li className="soft small">{texts.none}</li>}
      </ul>
    </div>
  );
}
