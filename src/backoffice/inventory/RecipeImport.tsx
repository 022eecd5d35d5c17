/*
 * Lets the user pick a recipe and shows how its ingredients map to stock articles, as a draft bill
 * of materials. The chosen id belongs to the parent: `onChoose` reports a new choice, the id comes
 * back as a prop, and the proposal query follows it. `proposedComponents` turns the proposal's
 * lines into components, and `onApply` hands them to the parent, which decides what to do with
 * them.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { AsyncView } from '../../ui/reading/AsyncView';
import { DataTable } from '../../ui/DataTable';
import { DropdownField } from '../../ui/fields/Field';
import { proposedComponents } from './billOfMaterials';
import { bomProposalQuery, inventoryErrorMessage, recipeOptionsQuery } from './inventoryApi';
import { withUnit, type BomProposal, type BomProposalLine, type DishComponent } from './inventoryModel';

interface RecipeImportProps {
  recipeId: number | undefined;
  /**
   * Gets `undefined` when the empty option is picked: its value '' becomes 0 through `Number`, and
   * `|| undefined` turns that into no choice.
   */
  onChoose: (recipeId: number | undefined) => void;
  onApply: (components: DishComponent[]) => void;
}

/** Proposes a dish's bill of materials, based on one of the venue's recipes. Saves nothing. */
export function RecipeImport({ recipeId, onChoose, onApply }: RecipeImportProps) {
  const recipes = useQuery(recipeOptionsQuery);
  // The query options need a number even when no recipe is chosen, so 0 fills the key. `skipToken`
  // must be spread after them: it replaces their `queryFn`, and no request goes out for that 0.
  // With a recipe chosen, the second spread is `false` and adds nothing.
  const proposal = useQuery({
    ...bomProposalQuery(recipeId ?? 0),
    ...(!recipeId && { queryFn: skipToken }),
  });
  return (
    <section className="card" aria-label="Importa da ricetta">
      <AsyncView query={recipes} what="le ricette">
        {(options) => (
          <DropdownField
            label="Importa la distinta base da una ricetta (proposta, niente viene salvato)"
            hint={options.length === 0 && 'Nessuna ricetta nel locale: creala prima nella pagina «Ricette».'}
            value={recipeId ?? ''}
            onChange={(id) => onChoose(Number(id) || undefined)}
          >
            <option value="">Scegli una ricetta…</option>
            {options.map(({ id, name, servings }) => (
              <option key={id} value={id}>
                {name}
                {(servings ?? 0) > 1 && ` (${servings} porzioni)`}
              </option>
            ))}
          </DropdownField>
        )}
      </AsyncView>
      {recipeId && proposal.error && (
        <p className="notice notice--danger" role="alert">
          ⚠️ {inventoryErrorMessage(proposal.error)}
        </p>
      )}
      {recipeId && proposal.data && <Proposal {...proposal.data} onApply={onApply} />}
    </section>
  );
}

/**
 * Tells two gaps apart. An article without a quantity reads "da compilare", since the user can
 * still fill it in; an ingredient without an article gets a dash. A quantity of 0 counts as
 * missing, just like null.
 */
function proposedQuantity({ inventoryItemId, qtyPerPortion, itemUnit }: BomProposalLine): string {
  if (qtyPerPortion) return withUnit(qtyPerPortion, itemUnit);
  return inventoryItemId ? 'da compilare' : '—';
}

/**
 * The table lists all lines of the proposal, but the button applies `components`, so the two can
 * differ in length. Missing servings count as 0, which leaves out the sentence about dividing by
 * portions.
 */
function Proposal({ servings, lines, onApply }: BomProposal & Pick<RecipeImportProps, 'onApply'>) {
  const components = proposedComponents(lines);
  // With 5 components of which 3 have a quantity above 0, the button says "3 righe" and the text
  // beside it "2 righe". The click still passes on all 5, and the button is disabled only when
  // there are no components, not when none is ready.
  const ready = components.filter(({ qtyPerPortion }) => qtyPerPortion > 0).length;
  const open = components.length - ready;
  return (
    <>
      <DataTable
        label="Proposta"
        columns={[
          'Ingrediente ricetta',
          'Quantità in ricetta',
          'Articolo di magazzino',
          { amount: 'Proposta qtà/porzione' },
        ]}
      >
        {lines.map((line, index) => (
          <tr key={`${line.ingredientName}-${index}`}>
            <th scope="row">{line.ingredientName}</th>
            <td>{line.rawQuantity || '—'}</td>
            <td>{line.itemName ?? <span className="soft">nessun articolo corrispondente</span>}</td>
            <td className="amount">{proposedQuantity(line)}</td>
          </tr>
        ))}
      </DataTable>
      {(servings ?? 0) > 1 && (
        <p className="help">Le quantità della ricetta sono state divise per {servings} porzioni.</p>
      )}
      <div className="cluster">
        <button
          type="button"
          className="button button--main"
          disabled={components.length === 0}
          onClick={() => onApply(components)}
        >
          Applica proposta ({ready} {ready === 1 ? 'riga' : 'righe'})
        </button>
        {open > 0 && (
          <span className="small">
            ⚠️ {open} {open === 1 ? 'riga' : 'righe'} da completare a mano
          </span>
        )}
      </div>
      <p className="help">
        L'applicazione sostituisce le righe correnti dell'editor: controlla le quantità e poi conferma con
        «Salva distinta base».
      </p>
    </>
  );
}
