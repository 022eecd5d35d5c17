import { useState } from 'react';
import type { StepProps } from '../wizard/stepProps';
import { AllergenFilterFields, AycePriceFields } from './menuOptions';
import { MenuCategoryCard } from './MenuCategoryCard';
import { MenuLanguageSelect } from './MenuLanguageSelect';
import { changeRow, namedRow, type MenuRows } from './menuRows';
import { MenuTemplateBanner } from './MenuTemplateBanner';
import { NameRow } from './NameRow';
import { SubcategoryOrphans } from './SubcategoryOrphans';
import { useRowRemoval } from './useRowRemoval';
import '../../styles/onboarding/menu-structure.css';

/** The skeleton of a new catalogue, typed by hand: its sheets, its categories, and what guests are offered in it. */
export function WizardMenuEditor({ form, change, wizard }: StepProps<'MENU'>) {
  const [added, setAdded] = useState('');
  const { removeSheet } = useRowRemoval({ form, change });

  /** A new row comes first, and is typed in at once. */
  function add(list: 'menuSheetRows' | 'menuCategoryRows'): void {
    const row = namedRow();
    setAdded(row.id);
    change({ [list]: [row, ...form[list]] } as Partial<MenuRows>);
  }

  return (
    <fieldset className="menu-setup" disabled={wizard.isLoading}>
      <MenuTemplateBanner form={form} change={change} wizard={wizard} />
      <MenuLanguageSelect form={form} change={change} />
      <section className="stack">
        <div className="menu-setup__head">
          <h3>Schede menu (obbligatorio: almeno un nome)</h3>
          <button type="button" className="button button--line" onClick={() => add('menuSheetRows')}>
            + Aggiungi scheda
          </button>
        </div>
        {form.menuSheetRows.length === 0 && (
          <p className="help">
            Nessuna scheda: usa «Aggiungi scheda» per inserire es. Menu pranzo, Menu cena, Bar.
          </p>
        )}
        {form.menuSheetRows.map((row) => (
          <NameRow
            key={row.id}
            placeholder="Nome scheda menu"
            isNew={row.id === added}
            name={row.name}
            onRename={(name) => change({ menuSheetRows: changeRow(form.menuSheetRows, row.id, { name }) })}
            onRemove={() => removeSheet(row)}
          />
        ))}
      </section>
      <section className="stack">
        <div className="menu-setup__head">
          <h3>Categorie (obbligatorio: almeno un nome)</h3>
          <button type="button" className="button button--line" onClick={() => add('menuCategoryRows')}>
            + Aggiungi categoria
          </button>
        </div>
        {form.menuCategoryRows.length === 0 && (
          <p className="help">Nessuna categoria: usa «Aggiungi categoria» per es. Antipasti, Primi, Dolci.</p>
        )}
        {form.menuCategoryRows.map((row) => (
          <MenuCategoryCard key={row.id} row={row} isNew={row.id === added} form={form} change={change} />
        ))}
      </section>
      <section className="stack">
        <h3>Sottocategorie e categorie</h3>
        <p className="help">
          Ogni sottocategoria è sotto la propria categoria (bordo blu). Usa ↑ e ↓ per l'ordine di categorie e
          sottocategorie nel menu pubblico. Con molte voci usa «Nascondi elenco» per comprimere la lista;
          «Mostra elenco» la riapre. «+ Sottocategoria» aggiunge sempre nella categoria del riquadro.
        </p>
        <SubcategoryOrphans form={form} change={change} />
      </section>
      <AycePriceFields form={form} change={change} />
      <AllergenFilterFields form={form} change={change} />
    </fieldset>
  );
}
