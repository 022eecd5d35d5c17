/*
 * Lays out the manual editor: templates, language, menus, categories with their subcategories, the
 * fixed price, the allergen filter and the subcategories without a category. All parts read the
 * same form and report their edits through the same `change`, so a template or a removal shows up
 * everywhere at once. The fieldset disables every control inside it while the wizard is loading,
 * which is why the parts get no `disabled` of their own.
 */
import { useState } from 'react';
import type { StepProps } from '../steps/stepProps';
import { AllergenFilterFields, AycePriceFields } from './menuOptions';
import { MenuCategoryCard } from './MenuCategoryCard';
import { MenuLanguageSelect } from './MenuLanguageSelect';
import { changeRow, namedRow, type MenuRows } from './menuRows';
import { MenuTemplateBanner } from './MenuTemplateBanner';
import { NameRow } from './NameRow';
import { SubcategoryOrphans } from './SubcategoryOrphans';
import { useRowRemoval } from './useRowRemoval';
import '../../styles/onboarding/menu-structure.css';

/** The form for entering the menus and categories by hand, with the fixed price and the allergen filter. */
export function WizardMenuEditor({ form, change, wizard }: StepProps<'MENU'>) {
  // One id is enough for both lists, because only the row added last should take the focus.
  // Subcategories are tracked separately in each category's card.
  const [added, setAdded] = useState('');
  // Menus are removed through this hook rather than by filtering the list here. Categories use the
  // same hook, but from within their own cards.
  const { removeMenu } = useRowRemoval({ form, change });

  /** New rows come first, and get the focus. */
  function add(list: 'menus' | 'categories'): void {
    // The row is made first because its id is needed twice: to mark it as new and to put it in the
    // list. Both updates happen in the same event, so the row is already marked when it first
    // appears.
    const row = namedRow();
    setAdded(row.id);
    // With [A, B] the list becomes [new, A, B], and the other list isn't touched. The cast is
    // needed because TypeScript widens a computed key of a union type to a plain string.
    change({ [list]: [row, ...form[list]] } as Partial<MenuRows>);
  }

  return (
    <fieldset className="menu-setup" disabled={wizard.isLoading}>
      <MenuTemplateBanner form={form} change={change} wizard={wizard} />
      <MenuLanguageSelect form={form} change={change} />
      <section className="stack">
        <div className="menu-setup__head">
          <h3>Schede menu (obbligatorio: almeno un nome)</h3>
          <button type="button" className="button button--line" onClick={() => add('menus')}>
            + Aggiungi scheda
          </button>
        </div>
        {form.menus.length === 0 && (
          <p className="help">
            Nessuna scheda: usa «Aggiungi scheda» per inserire es. Menu pranzo, Menu cena, Bar.
          </p>
        )}
        {form.menus.map((row) => (
          <NameRow
            key={row.id}
            placeholder="Nome scheda menu"
            isNew={row.id === added}
            name={row.name}
            onRename={(name) => change({ menus: changeRow(form.menus, row.id, { name }) })}
            onRemove={() => removeMenu(row)}
          />
        ))}
      </section>
      <section className="stack">
        <div className="menu-setup__head">
          <h3>Categorie (obbligatorio: almeno un nome)</h3>
          <button type="button" className="button button--line" onClick={() => add('categories')}>
            + Aggiungi categoria
          </button>
        </div>
        {form.categories.length === 0 && (
          <p className="help">Nessuna categoria: usa «Aggiungi categoria» per es. Antipasti, Primi, Dolci.</p>
        )}
        {form.categories.map((row) => (
          <MenuCategoryCard key={row.id} row={row} isNew={row.id === added} form={form} change={change} />
        ))}
      </section>
      <AycePriceFields form={form} change={change} />
      <AllergenFilterFields form={form} change={change} />
      <section className="stack">
        <h3>Sottocategorie e categorie</h3>
        <p className="help">
          Ogni sottocategoria è sotto la propria categoria (bordo blu). Usa ↑ e ↓ per l'ordine di categorie e
          sottocategorie nel menu pubblico. Con molte voci usa «Nascondi elenco» per comprimere la lista;
          «Mostra elenco» la riapre. «+ Sottocategoria» aggiunge sempre nella categoria del riquadro.
        </p>
        <SubcategoryOrphans form={form} change={change} />
      </section>
    </fieldset>
  );
}
