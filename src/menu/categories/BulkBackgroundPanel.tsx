/*
 * Offers one card per level that the member may edit, each with its own image, confirmation and
 * pair of writes. Picking an image only fills the card's state; the server is called after a
 * button is pressed and the dialog confirmed. Both writes refresh the catalogue queries, because
 * they replace the backgrounds of every record on that level.
 */
import { useState } from 'react';
import { toast } from '../../ui/notices';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { ConfirmDialog } from '../../ui/dialogs/ConfirmDialog';
import { useAction } from '../../ui/writing/useAction';
import { BackgroundImageField } from './BackgroundImageField';
import { categoriesApi, subCategoriesApi } from './categoriesApi';
import { catalogueKeys } from '../catalogueQueries';
import type { MenuStructure, StructureRights } from './menuStructure';

interface BulkBackgroundPanelProps extends StructureRights {
  structure: MenuStructure;
  /** True while the lists are loading. */
  disabled: boolean;
}

/** Sets one background image for all categories, or for all subcategories. */
export function BulkBackgroundPanel(props: BulkBackgroundPanelProps) {
  const { structure, disabled, canCategories, canSubCategories } = props;
  // A level that the member may not edit counts as zero, so the total matches the cards shown.
  // With 5 categories and 12 subcategories but no right to the latter, the panel says 5.
  const categories = canCategories ? structure.categories.length : 0;
  const subCategories = canSubCategories ? structure.subCategories.length : 0;
  const count = categories + subCategories;

  return (
    <AdminCollapsiblePanel
      title="Immagine di sfondo in massa"
      subtitle="Una foto per tutte le categorie o tutte le sottocategorie — chiudi questo pannello se non ti serve"
      count={count}
      countAriaLabel={`${count} voci su cui applicare lo sfondo`}
    >
      <p className="small soft">
        1) Carica o scegli un'immagine · 2) Controlla l'anteprima · 3) Premi <b>Applica a tutte</b> per
        salvarla. Sovrascrive gli sfondi già impostati una per una.
      </p>
      <div className="menu-backgrounds">
        {canCategories && <BulkBackground level={CATEGORIES} count={categories} disabled={disabled} />}
        {canSubCategories && (
          <BulkBackground level={SUB_CATEGORIES} count={subCategories} disabled={disabled} />
        )}
      </div>
    </AdminCollapsiblePanel>
  );
}

/**
 * What differs between the two cards. The noun is put into sentences such as "Applica a tutte le
 * …", so it must be a feminine plural. The slot has to keep its literal type, which is why the
 * object is const.
 */
const CATEGORIES = {
  noun: 'categorie',
  slot: 'menuCategoryButton',
  hint: 'Sfondo pulsante categoria — ancora non salvato finché non premi Applica',
  setAllBackgrounds: categoriesApi.setAllBackgrounds,
} as const;

const SUB_CATEGORIES = {
  noun: 'sottocategorie',
  slot: 'menuSubcategoryButton',
  hint: 'Sfondo pulsante sottocategoria — ancora non salvato finché non premi Applica',
  setAllBackgrounds: subCategoriesApi.setAllBackgrounds,
} as const;

interface BulkBackgroundProps {
  level: typeof CATEGORIES | typeof SUB_CATEGORIES;
  count: number;
  disabled: boolean;
}

function BulkBackground({ level, count, disabled }: BulkBackgroundProps) {
  const { noun, slot, hint, setAllBackgrounds } = level;
  // The image chosen but not yet applied. It starts empty, as the records may have different
  // backgrounds, and Apply stays disabled until there is one.
  const [image, setImage] = useState('');
  // Which confirmation is open; undefined means that no dialog is shown.
  const [question, setQuestion] = useState<'apply' | 'remove'>();

  // The image stays in the field after saving, so it can be applied again.
  const applying = useAction(() => setAllBackgrounds(image), {
    refresh: catalogueKeys,
    failed: 'Salvataggio non riuscito.',
    onDone: (updated) => toast.success(`Immagine salvata su ${updated} ${noun}.`),
  });
  const removing = useAction(() => setAllBackgrounds(''), {
    refresh: catalogueKeys,
    failed: 'Rimozione non riuscita.',
    // The preview is cleared only once the removal has succeeded. After a failure, the chosen
    // image is still there.
    onDone: (updated) => {
      setImage('');
      toast.success(`Sfondo rimosso da ${updated} ${noun}.`);
    },
  });
  // Either write locks both buttons, so applying and removing can't overlap within a card.
  const busy = applying.busy || removing.busy;
  // Removing needs no chosen image, so only Apply checks for one in addition to this.
  const isLocked = disabled || busy || count === 0;

  // Closing the dialog first doesn't lose the choice: question keeps this render's value until the
  // component renders again.
  function confirm(): void {
    setQuestion(undefined);
    void (question === 'apply' ? applying : removing).run();
  }

  return (
    <div className="card" aria-busy={busy}>
      <BackgroundImageField
        label={`Tutte le ${noun} (${count})`}
        hint={hint}
        slot={slot}
        value={image}
        onChange={setImage}
      />
      <div className="catalogue-tools">
        <button
          type="button"
          className="button"
          disabled={isLocked || !image}
          onClick={() => setQuestion('apply')}
        >
          {busy ? 'Salvataggio…' : `Applica a tutte le ${noun}`}
        </button>
        <button
          type="button"
          className="button button--danger"
          disabled={isLocked}
          onClick={() => setQuestion('remove')}
        >
          Rimuovi da tutte
        </button>
      </div>
      {question && (
        <ConfirmDialog
          title={
            question === 'apply'
              ? `Applicare questa immagine a tutte le ${count} ${noun}?`
              : `Rimuovere l'immagine di sfondo da tutte le ${count} ${noun}?`
          }
          confirm={question === 'apply' ? 'Applica a tutte' : 'Rimuovi da tutte'}
          onConfirm={confirm}
          onClose={() => setQuestion(undefined)}
        >
          {question === 'apply' && 'Sovrascrive gli sfondi già impostati.'}
        </ConfirmDialog>
      )}
    </div>
  );
}
