/*
 * Edits which stock articles go into one portion of a dish and in what quantity, and shows the
 * resulting figures below the rows. useRecordForm loads the components and turns them into form
 * rows. Each edit passes through setRows, which rebuilds the whole list, and saving sends what
 * validComponents makes of it. FoodCostPanel gets that same result, so its figures follow edits
 * that aren't saved yet. Rows are identified by their position alone, so replacing or removing
 * rows also raises a counter that is part of their keys.
 */
import { useQuery } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import type { Dish } from '../../menu/dishes/dishesModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { Form } from '../../ui/fields/Form';
import { NumberInput, QUANTITY_DECIMALS } from '../../ui/fields/NumberField';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useRecordForm } from '../../ui/forms/useRecordForm';
import {
  componentProblem,
  EMPTY_COMPONENT,
  toBomRows,
  validComponents,
  type BomRow,
} from './billOfMaterials';
import { FoodCostPanel } from './FoodCostPanel';
import { dishComponentsQuery, inventoryApi, stockItemsQuery } from './inventoryApi';
import { unitSymbol, type DishComponent, type StockItem } from './inventoryModel';
import { useStockErrors, useStockWrite } from './stockWrites';

interface EditorProps {
  dish: Dish;
  /** Renders content above the rows, which may replace them. */
  above: (replaceRows: (components: DishComponent[]) => void) => ReactNode;
}

/** Edits the bill of materials of a dish. Unsaved rows are kept when the data is refreshed. */
export function DishComponentsEditor({ dish, above }: EditorProps) {
  const { tell } = useStockErrors();
  const { refresh, failed } = useStockWrite();
  const items = useQuery(stockItemsQuery);
  /** Increases when rows move, so that their fields are created again with the right numbers. */
  const [order, setOrder] = useState(0);
  // The refresh list adds the usage of articles to the usual stock queries, because ItemUsageModal
  // shows quantities that a save here can change.
  const { read, form, change, dirty, save, busy, error } = useRecordForm({
    query: dishComponentsQuery(dish.id),
    toForm: (components) => ({ rows: toBomRows(components) }),
    // Sends the complete list for the dish, not the single changes. The answer is awaited but
    // dropped, so the callback resolves to nothing.
    save: async ({ rows }) => void (await inventoryApi.replaceDishComponents(dish.id, validComponents(rows))),
    failed,
    refresh: [...refresh, ['inventory-usage']],
    inPlace: true,
  });
  // Empty until the form has loaded. The hooks below must run in every render, so the component
  // can't return early here.
  const rows = form?.rows ?? [];
  // Problems are stored under the row's index, and each row looks up its own with errors[index].
  // Rows and errors therefore have to come from the same list in the same order.
  const { errors, check } = useFieldErrors(
    Object.fromEntries(rows.map((row, index) => [index, componentProblem(row)])),
  );
  // Leaves the order counter alone, so the rows keep their keys and a field keeps its focus and
  // typed text while the user edits it. Use it only where the existing rows stay in their places.
  const setRows = (components: readonly DishComponent[]) => change({ rows: toBomRows(components) });

  // For changes that put other rows at existing positions. With rows A, B and C under the keys
  // 0-0, 0-1 and 0-2, removing B gives A and C the keys 1-0 and 1-1. C is then mounted again and
  // doesn't inherit the text or the error message of B's fields.
  function replaceRows(components: readonly DishComponent[]): void {
    setRows(components);
    setOrder(order + 1);
  }

  // The content from above receives replaceRows and not setRows, because it may swap the whole
  // list. Submitting runs check first, and save is called only if that returns true.
  return (
    <AsyncView query={read} what="la distinta base">
      {() => (
        // Wait for the articles, because the rows show their names.
        <AsyncView query={items} what="gli articoli">
          {(articles) => (
            <>
              {above(replaceRows)}
              <Form
                className="card inventory-bom"
                aria-label={`Distinta base di ${dish.name}`}
                onSubmit={() => check() && save(() => tell(''))}
              >
                {rows.map((row, index) => (
                  <ComponentRow
                    key={`${order}-${index}`}
                    row={row}
                    items={articles}
                    error={errors[index]}
                    onChange={(fields) => setRows(rows.with(index, { ...row, ...fields }))}
                    onRemove={() => replaceRows(rows.toSpliced(index, 1))}
                  />
                ))}
                <div className="cluster">
                  <button
                    type="button"
                    className="button button--line"
                    onClick={() => setRows([...rows, EMPTY_COMPONENT])}
                  >
                    + Aggiungi articolo
                  </button>
                  <button type="submit" className="button button--main" disabled={!dirty || busy}>
                    {busy ? 'Salvataggio…' : 'Salva distinta base'}
                  </button>
                </div>
                <FailureLine>{error}</FailureLine>
                {articles.every(({ active }) => !active) && (
                  <p className="help">Prima crea gli articoli nella tab «Articoli».</p>
                )}
              </Form>
              <FoodCostPanel components={validComponents(rows)} items={articles} price={dish.price} />
            </>
          )}
        </AsyncView>
      )}
    </AsyncView>
  );
}

interface ComponentRowProps {
  row: BomRow;
  items: readonly StockItem[];
  /** Why the row can't be saved. */
  error: string | undefined;
  /**
   * Takes only the fields that changed. The editor merges them over the current row.
   */
  onChange: (fields: Partial<DishComponent>) => void;
  onRemove: () => void;
}

function ComponentRow({ row, items, error, onChange, onRemove }: ComponentRowProps) {
  // The message that the number field reports when the user leaves it. It lives in this row and is
  // lost when the row gets a new key.
  const [unreadable, setUnreadable] = useState('');
  // Undefined while the row still has the id 0 of the placeholder option, and also if the article
  // isn't in the list.
  const chosen = items.find(({ id }) => id === row.inventoryItemId);
  const name = chosen?.name ?? 'articolo da scegliere';
  // An empty string means that the number field reported nothing, and then the problem found by
  // the editor shows.
  const problem = unreadable || error;
  // Compares with false, so that a row without an article isn't taken for one with a disabled
  // article.
  const isOff = chosen?.active === false;
  // A problem marks the article list as invalid while no article is chosen, and the quantity
  // afterwards. A disabled article is offered only in a row that already uses it, so the select
  // can still show its current value.
  return (
    <div className="inventory-bom__row" role="group" aria-label={name}>
      <select
        className="input"
        aria-label="Articolo"
        aria-invalid={error && !chosen ? true : undefined}
        value={row.inventoryItemId}
        onChange={({ target }) => onChange({ inventoryItemId: Number(target.value) })}
      >
        <option value={0}>Articolo…</option>
        {items
          .filter((item) => item.active || item === chosen)
          .map((item) => (
            <option key={item.id} value={item.id}>
              {item.name}
              {!item.active && ' (disattivato)'}
            </option>
          ))}
      </select>
      <NumberInput
        aria-label={`Quantità per porzione, ${name}`}
        aria-invalid={problem && chosen ? true : undefined}
        placeholder={`qtà/porzione${chosen ? ` (${unitSymbol(chosen.unit)})` : ''}`}
        decimals={QUANTITY_DECIMALS}
        unit={unitSymbol(chosen?.unit)}
        min={0}
        value={row.qtyPerPortion || undefined}
        onLeave={setUnreadable}
        onChange={(qtyPerPortion = 0) => {
          // Clear the error now: if it only disappeared on blur, the save button would move away from under the click.
          setUnreadable('');
          // An emptied field arrives as undefined and is stored as 0. The value above turns 0 back
          // into undefined, so the field looks empty instead of showing a zero.
          onChange({ qtyPerPortion });
        }}
      />
      <span className="soft small">{unitSymbol(chosen?.unit)}</span>
      <label className="check" title="A scorte esaurite il piatto passa automaticamente a Esaurito.">
        <input
          type="checkbox"
          checked={row.auto86}
          onChange={({ target }) => onChange({ auto86: target.checked })}
        />
        auto-86
      </label>
      <button
        type="button"
        className="button button--icon button--plain button--danger"
        aria-label={`Togli ${name}`}
        onClick={onRemove}
      >
        ✕
      </button>
      {problem && <p className="field__error">{problem}</p>}
      {isOff && !problem && (
        <p className="inventory-bom__off">Disattivato: escluso da porzioni e food cost.</p>
      )}
    </div>
  );
}
