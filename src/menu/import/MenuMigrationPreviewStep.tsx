/*
 * Lets staff correct the rows read from a menu, choose which kinds to import, and start the
 * import. Rows and choices live in the flow's draft, so each edit goes up through `editRow` or
 * `choose` and returns as new props. Rows are addressed by their position in the draft, which
 * filtering and paging must not change. The import needs at least one chosen kind and sends the
 * rows as CSV text.
 */
import { memo } from 'react';
import { pluralize } from '../../core/text/values';
import { CheckField } from '../../ui/fields/Field';
import { PagedList } from '../../ui/reading/PagedList';
import { Options } from '../../ui/fields/Options';
import {
  countMenuCsvRows,
  isLiveRow,
  isYesWord,
  MENU_CSV_STATE_OPTIONS,
  menuCsvRowKind,
  serializeMenuCsv,
  type MenuCsvColumn,
  type MenuCsvRow,
} from './menuCsv';
import type { MenuAnalyzeResult } from './menuImportApi';
import { Waiting } from './MenuMigrationUploadStep';
import type { MenuImport } from './useMenuImport';

/**
 * The order must match MENU_PREVIEW_HEADERS from its second entry on, because a cell finds its
 * header by position: `prezzo` is at 6 here and takes header 7, "Prezzo".
 */
const TEXT_COLUMNS = [
  'categoria',
  'sottocategoria',
  'nome',
  'descrizione',
  'ingredienti',
  'allergeni',
  'prezzo',
] as const;
/**
 * Twelve headers, followed by an unnamed column for the delete button. Each row must fill all 13:
 * the type, seven text cells, four details and the button.
 */
const MENU_PREVIEW_HEADERS = [
  'Tipo',
  'Categoria',
  'Sottocategoria',
  'Nome',
  'Descrizione',
  'Ingredienti',
  'Allergeni',
  'Prezzo',
  'Materie prime',
  'Stato',
  'In evidenza',
  'Lingue',
];
/**
 * The keys are the row kinds, and the values complete a CSS class: a dish gets `state--violet`.
 */
const BADGES = { category: 'info', subcategory: 'success', dish: 'violet' };

/**
 * `index` is the position in the draft's full list, not in the filtered list or on the current
 * page.
 */
type Edit = (index: number, fields: Partial<MenuCsvRow>) => void;

export function MenuMigrationPreviewStep({
  flow,
  analysis,
}: {
  flow: MenuImport;
  /**
   * Supplies only the document name and the AI notice. The rows come from the draft, which holds
   * the user's corrections.
   */
  analysis: MenuAnalyzeResult;
}) {
  // `editRow` goes to the memoized rows as it is. If it were a new function on each render, typing
  // in one field would render all rows of the page again.
  const { choose, importing, restart, editRow } = flow;
  // `rows` includes those that the table hides, and the import button passes this full list to
  // serializeMenuCsv.
  const { rows, choices, isSent } = flow.draft;
  // The index is attached before filtering. If the second of three rows is hidden, the others keep
  // 0 and 2, so an edit to the last one still reaches the right row, and React keys stay stable
  // after a deletion.
  const live = rows.map((row, index) => ({ row, index })).filter(({ row }) => isLiveRow(row));
  // Counts the live rows of all pages, so the figures drop as soon as a row is deleted.
  const { categoryCount, subcategoryCount, dishCount } = countMenuCsvRows(live.map(({ row }) => row));

  // `isSent` keeps the waiting card up even when the action is no longer busy, so that the rows
  // can't be edited or sent again from here.
  if (importing.busy || isSent)
    return <Waiting title="⏳ Importazione in corso…" text="Creazione categorie, sottocategorie e piatti…" />;
  return (
    <>
      <h2>2. Anteprima — {live.length} righe rilevate</h2>
      <p className="help">
        Il CSV è stato salvato come <strong>«{analysis.csvDocumentName}»</strong> in Gestione Documenti
      </p>
      <p className="cluster">
        {categoryCount > 0 && (
          <span className="state">{pluralize(categoryCount, 'categoria', 'categorie')}</span>
        )}
        {subcategoryCount > 0 && (
          <span className="state">{pluralize(subcategoryCount, 'sottocategoria', 'sottocategorie')}</span>
        )}
        {dishCount > 0 && <span className="state">{pluralize(dishCount, 'piatto', 'piatti')}</span>}
      </p>
      {analysis.rebuiltWithAi && (
        <div className="notice">
          <p>
            🤖 <strong>L'AI ha letto il file e ricostruito il menu.</strong> Controlla le righe prima di
            importare, soprattutto prezzi e allergeni. {analysis.aiNote}
          </p>
        </div>
      )}
      {/* Paged, because typing would lag with thousands of fields. */}
      <PagedList items={live} size={100}>
        {(shown) => (
          <div className="data-table menu-import-table">
            <table>
              <thead>
                <tr>
                  {MENU_PREVIEW_HEADERS.map((header) => (
                    <th key={header}>{header}</th>
                  ))}
                  <th aria-label="Azioni" />
                </tr>
              </thead>
              <tbody>
                {shown.map(({ row, index }) => (
                  <PreviewRow key={index} row={row} index={index} edit={editRow} />
                ))}
              </tbody>
            </table>
          </div>
        )}
      </PagedList>
      <section className="card form-section">
        <h2>3. Cosa vuoi importare?</h2>
        <div>
          <CheckField
            label={`Categorie (${categoryCount})`}
            hint="Le categorie rilevate saranno create se non esistono già"
            checked={choices.importCategories}
            onChange={(importCategories) => choose({ importCategories })}
          />
          <CheckField
            label={`Sottocategorie (${subcategoryCount})`}
            hint="Richiede che le categorie padre esistano o vengano importate"
            checked={choices.importSubcategories}
            onChange={(importSubcategories) => choose({ importSubcategories })}
          />
          <CheckField
            label={`Piatti (${dishCount})`}
            hint="I piatti saranno aggiunti alle rispettive categorie. Le immagini si aggiungono in seguito dal Listino"
            checked={choices.importDishes}
            onChange={(importDishes) => choose({ importDishes })}
          />
        </div>
      </section>
      <div className="save-bar">
        <button type="button" className="button" onClick={restart}>
          Ricomincia
        </button>
        <button
          type="button"
          className="button button--main"
          disabled={!Object.values(choices).includes(true)}
          onClick={() => void importing.run(serializeMenuCsv(rows))}
        >
          Importa nel menu
        </button>
      </div>
    </>
  );
}

/** Memoized, so that typing only renders one row again: a long menu has thousands of fields. */
const PreviewRow = memo(function PreviewRow({
  row,
  index,
  edit,
}: {
  /**
   * Compared by identity: an edit must replace the object of the changed row and keep those of the
   * others. Changing a row in place would leave the old text on the screen.
   */
  row: MenuCsvRow;
  index: number;
  edit: Edit;
}) {
  // The type has no input, so editing cells never turns a dish into a category. The kind decides
  // the badge, the row's class and whether the dish details are shown.
  const kind = menuCsvRowKind(row.tipo);
  // `column` is at once the key, the input's name and the field to change: typing in the price
  // cell calls `edit(index, { prezzo: '9,50' })`. An empty cell gets `data-empty`; a filled one
  // gets undefined rather than false, because React would write false out as text.
  const cell = (column: MenuCsvColumn, name: string) => (
    <td key={column} data-label={name} data-empty={!row[column] || undefined}>
      <input
        className="input"
        name={column}
        aria-label={`${name} di ${row.nome}`}
        value={row[column]}
        onChange={({ target }) => edit(index, { [column]: target.value })}
      />
    </td>
  );
  // Only dishes get the last four detail cells; other kinds span them with one empty cell, so the
  // delete button stays in its column. The checkbox writes "si" or an empty string, because the
  // CSV field is text.
  return (
    <tr className={`menu-import-table__${kind}`}>
      <td>
        <span className={`state state--${BADGES[kind]}`}>{row.tipo}</span>
      </td>
      {TEXT_COLUMNS.map((column, at) => cell(column, MENU_PREVIEW_HEADERS[at + 1] ?? column))}
      {kind === 'dish' ? (
        <>
          {cell('materie_prime', 'Materie prime')}
          <td>
            <select
              className="input"
              aria-label={`Stato di ${row.nome}`}
              value={row.stato}
              onChange={({ target }) => edit(index, { stato: target.value })}
            >
              <Options of={MENU_CSV_STATE_OPTIONS} />
            </select>
          </td>
          <td>
            <input
              type="checkbox"
              aria-label={`${row.nome} in evidenza`}
              checked={isYesWord(row.in_evidenza)}
              onChange={({ target }) => edit(index, { in_evidenza: target.checked ? 'si' : '' })}
            />
          </td>
          <td>{Object.keys(row.traduzioni).join(' ').toUpperCase()}</td>
        </>
      ) : (
        <td colSpan={4}>{null}</td>
      )}
      <td>
        <button
          type="button"
          className="button button--plain button--danger button--icon"
          aria-label="Elimina riga"
          onClick={() => edit(index, { _deleted: true })}
        >
          ×
        </button>
      </td>
    </tr>
  );
});
