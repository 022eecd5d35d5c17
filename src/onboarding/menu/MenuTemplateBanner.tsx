/*
 * Offers ready-made structures of menus and categories, with the one that suits the venue's type
 * up front and the others as small buttons. Each of them leads to `use`, which replaces the rows
 * in the form, after a question if named rows are at stake. Two further buttons leave the editor
 * for an import by switching the wizard's mode.
 */
import { useConfirm } from '../../ui/dialogs/useConfirm';
import type { StepProps } from '../steps/stepProps';
import { isNamed } from './menuRows';
import { MENU_TEMPLATES, menuTemplateFor, rowsOfTemplate, type MenuTemplate } from './menuTemplates';

/** Menu templates, starting with the one for this type of venue. */
export function MenuTemplateBanner({ form, change, wizard }: StepProps<'MENU'>) {
  const confirm = useConfirm();
  // Comes from the form of the welcome step, which may not be there. Without a type the texts drop
  // the recommendation, but the main button still offers the template that `menuTemplateFor`
  // returns.
  const kinds = (wizard.records.WELCOME.form?.businessType ?? '').trim();
  // The list of other templates leaves this one out by identity. It must therefore be the same
  // object as in `MENU_TEMPLATES`, or it would be offered twice.
  const recommended = menuTemplateFor(kinds);
  const { label, menus, categories } = recommended;

  function use(template: MenuTemplate): void {
    // The current form is passed along because the result depends on it: as the question says,
    // rows that already contain dishes stay.
    const apply = () => change(rowsOfTemplate(template, form));
    const rows = [...form.menus, ...form.categories, ...form.subcategories];
    // Rows without a name hold nothing worth asking about. A form with one blank menu is replaced
    // at once, while a single named subcategory is enough to bring up the question.
    if (!rows.some(isNamed)) return apply();
    confirm(
      {
        title: `Usare il template «${template.label}»?`,
        text: 'Le schede, le categorie e le sottocategorie che vedi qui sotto lasciano il posto a quelle del template. Restano quelle che contengono già dei piatti.',
        confirm: 'Usa il template',
      },
      apply,
    );
  }

  return (
    <section className="menu-setup__templates">
      <div className="menu-setup__head">
        <h3>
          <span aria-hidden="true">📋 </span>Parti da un template?
        </h3>
        <span
          className="num soft"
          role="img"
          aria-label={`${categories.length} categorie nel template consigliato`}
        >
          {categories.length}
        </span>
      </div>
      <p className="help">
        {kinds
          ? `Per ${kinds} consigliamo «${label}» — ${menus.length} schede, ${categories.length} categorie`
          : 'Scegli una struttura pronta oppure compila i campi sotto'}
      </p>
      <button type="button" className="button button--line" onClick={() => use(recommended)}>
        Usa template — {label}
        {kinds && ' (consigliato)'}
      </button>
      <div className="cluster" role="group" aria-label="Altri template menu">
        <span className="small soft">Altri template</span>
        {MENU_TEMPLATES.filter((template) => template !== recommended).map((template) => (
          <button
            key={template.key}
            type="button"
            className="chip"
            title={`${template.menus.length} schede · ${template.categories.length} categorie`}
            onClick={() => use(template)}
          >
            {template.label}
          </button>
        ))}
      </div>
      <div className="cluster">
        <span className="small soft">Oppure</span>
        <button
          type="button"
          className="button button--quiet button--small"
          onClick={() => wizard.setMenuCreationMode('photo')}
        >
          📸 Importa da foto o PDF
        </button>
        <button
          type="button"
          className="button button--quiet button--small"
          onClick={() => wizard.setMenuCreationMode('csv')}
        >
          📄 Importa da CSV o Excel
        </button>
      </div>
      <p className="help">oppure inizia da zero → modifica i campi sotto</p>
    </section>
  );
}
