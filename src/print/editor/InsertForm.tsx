/*
 * Chooses between two insert forms by the editor's open dialog and shows them in a frame supplied
 * by the caller. Each form has a hook that holds its values and works on the sheet. The frame
 * receives that hook's result for saving, and the fields inside receive the same one for editing,
 * so both see the same state.
 */
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { DropdownField } from '../../ui/fields/Field';
import type { FormFrame } from '../../ui/forms/FormDialog';
import { AsyncView } from '../../ui/reading/AsyncView';
import { MenuSourcePicker } from '../MenuSourcePicker';
import { QrTableSelect } from '../QrTableSelect';
import { usePrintMenuImport, type MenuImport } from './usePrintMenuImport';
import { usePrintQrInsert, type QrInsert } from './usePrintQrInsert';
import type { PrintEditor } from './usePrintStudioEditor';

interface InsertFormProps {
  editor: PrintEditor;
  /**
   * The component that surrounds the form and receives its title, labels and save state.
   * PrintEditorView passes FormDialog; another container can be used without changing the forms.
   */
  frame: FormFrame;
  /**
   * Runs after the dialog has been closed by an insertion, but not when the user just closes it.
   */
  onInserted?: () => void;
}

/** The dialog for inserting a QR code or a price list, depending on the button that was pressed. */
export function InsertForm({ editor, frame, onInserted }: InsertFormProps) {
  // Passed to the form hooks as their completion callback. The dialog is closed first, then the
  // caller is told.
  function onDone(): void {
    editor.closeDialog();
    onInserted?.();
  }
  // A form is mounted only while its dialog is open, so its hook starts afresh at each opening.
  // Other dialog values show nothing.
  if (editor.dialog === 'qr') return <QrForm editor={editor} frame={frame} onDone={onDone} />;
  if (editor.dialog === 'menu') return <MenuForm editor={editor} frame={frame} onDone={onDone} />;
  return null;
}

interface OpenFormProps extends Pick<InsertFormProps, 'editor' | 'frame'> {
  onDone: () => void;
}

/**
 * The prop is renamed to "Frame" because JSX treats a lowercase name as an HTML tag.
 */
function QrForm({ editor, frame: Frame, onDone }: OpenFormProps) {
  // Called here and not in QrFields, because the frame needs the same object to save what the
  // fields have changed.
  const qr = usePrintQrInsert(editor.sheet, onDone);
  // The form counts as incomplete until the QR options have loaded, since there is nothing to
  // choose from before that.
  return (
    <Frame
      title="Aggiungi QR code"
      form={qr}
      saveLabel="Inserisci"
      busyLabel="Generazione…"
      isIncomplete={!qr.options.data}
      onClose={editor.closeDialog}
    >
      <QrFields qr={qr} />
    </Frame>
  );
}

/**
 * Built like QrForm, but it waits for the menu snapshot instead of the QR options.
 */
function MenuForm({ editor, frame: Frame, onDone }: OpenFormProps) {
  const menu = usePrintMenuImport(editor.sheet, onDone);
  return (
    <Frame
      title="Importa dal menù digitale"
      form={menu}
      saveLabel="Importa"
      busyLabel="Importazione…"
      isIncomplete={!menu.snapshot.data}
      onClose={editor.closeDialog}
    >
      <MenuFields menu={menu} />
    </Frame>
  );
}

/**
 * Without tables, the table choice is disabled and the site pages remain available. Each field
 * passes only its own value to change. The hint shows the target address of the chosen page, and
 * is absent if the path matches no page.
 */
function QrFields({ qr }: { qr: QrInsert }) {
  return (
    <AsyncView query={qr.options} failed="Impossibile caricare le opzioni QR.">
      {({ tables, sitePages }) => (
        <>
          <ChoiceGroup
            label="Tipo"
            options={[
              { value: 'table', label: 'Tavolo (ordine al tavolo)', disabled: tables.length === 0 },
              { value: 'site', label: 'Pagina del sito' },
            ]}
            value={qr.kind}
            onChange={(kind) => qr.change({ kind })}
          />
          {qr.kind === 'table' ? (
            <QrTableSelect
              tables={tables}
              error={qr.errors.table}
              value={qr.tableId ?? null}
              onChange={(tableId) => qr.change({ tableId })}
            />
          ) : (
            <DropdownField
              label="Destinazione"
              hint={sitePages.find(({ path }) => path === qr.sitePath)?.targetUrl}
              value={qr.sitePath ?? ''}
              onChange={(sitePath) => qr.change({ sitePath })}
            >
              {sitePages.map(({ path, title }) => (
                <option key={path} value={path}>
                  {title}
                </option>
              ))}
            </DropdownField>
          )}
          <p className="help">
            Stesso QR generato in Tavoli e in Dashboard. Puoi spostarlo e ridimensionarlo sul foglio.
          </p>
        </>
      )}
    </AsyncView>
  );
}

/**
 * The keys are the values of importMode, which MenuFields uses to look up the text.
 */
const MENU_HINTS = {
  menu: 'Stesso aspetto della pagina menu del sito (render fedele). Il risultato è un layer unico che puoi spostare e ridimensionare.',
  categories:
    'Le categorie e sottocategorie selezionate vengono impaginate come un menù, con lo stesso aspetto della pagina menu del sito. Il risultato è un layer unico che puoi spostare e ridimensionare.',
};

/**
 * The picker is controlled: the selection lives in the hook, not here. The note about missing
 * categories appears only in "categories" mode, because a whole menu is chosen without them.
 */
function MenuFields({ menu }: { menu: MenuImport }) {
  return (
    <AsyncView query={menu.snapshot} failed="Impossibile caricare i menù.">
      {(snapshot) => (
        <>
          <MenuSourcePicker
            snapshot={snapshot}
            source={menu.importMode}
            onSource={menu.setImportMode}
            errors={menu.errors}
            menuId={menu.menuId}
            menuCategoryIds={menu.menuCategoryIds}
            menuSubCategoryIds={menu.menuSubCategoryIds}
            onChange={menu.change}
          />
          {menu.importMode === 'categories' && snapshot.categoryOptions.length === 0 && (
            <p className="help">Nessuna categoria attiva da stampare. Crea prima categorie e piatti.</p>
          )}
          <p className="help">{MENU_HINTS[menu.importMode]}</p>
        </>
      )}
    </AsyncView>
  );
}
