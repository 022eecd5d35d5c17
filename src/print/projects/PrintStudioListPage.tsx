/*
 * Loads the print projects once and shows them in one panel per product, from which they can be
 * opened, deleted or created. The page keeps the config of the product being created, and a
 * panel's button sets it, which opens the form; closing the form clears it. Deleting happens in
 * each project's own card and names the same query for refreshing, so the panels, their counts and
 * the hint for an empty list follow from one source.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { platformFile } from '../../core/page/platformFile';
import { formatShortDateTime } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { AsyncView } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { FormDialog } from '../../ui/forms/FormDialog';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useAction } from '../../ui/writing/useAction';
import { PRINT_TEMPLATE_CONFIGS } from '../chatConfigs';
import { deletePrintProject, printProjectsQuery, type PrintProject } from '../printApi';
import { NewPrintProjectForm } from './NewPrintProjectForm';
import {
  CANVAS_SHEETS,
  canvasPath,
  describeProject,
  groupByProduct,
  hasCanvas,
  hasChat,
  type PrintProductConfig,
} from './printProducts';
import { useNewPrintDraft } from './useNewPrintProject';
import '../../styles/print/print.css';

export default function PrintStudioListPage() {
  // Doubles as the open state of the dialog: undefined means closed, and a config both opens it
  // and says which product to create.
  const [creating, setCreating] = useState<PrintProductConfig>();
  // Has to be called here rather than within the `creating` branch below, which unmounts the form
  // on closing and would lose the typed text.
  const draft = useNewPrintDraft();
  // `useQuery` is called within the JSX, but still on each render and outside any condition or
  // callback, as React requires of hooks. With no projects at all the panels stay, and the
  // shortcuts of `FirstProject` are added below them.
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Grafica stampa"
        title="Print Studio AI"
        subtitle="Tovagliette, tovaglie, sotto bicchieri, display e menu foglio (A4/A3) con chat AI."
      />
      <div className="stack">
        <p className="soft">
          Un pannello per tipo di prodotto. Apri una sezione per vedere i progetti o crearne uno nuovo.
        </p>
        <AsyncView query={useQuery(printProjectsQuery)} failed="Impossibile caricare i progetti.">
          {(projects) => (
            <>
              {groupByProduct(projects).map((group) => (
                <Product
                  key={group.config.sectionTitle}
                  {...group}
                  onCreate={() => setCreating(group.config)}
                />
              ))}
              {projects.length === 0 && <FirstProject onCreate={setCreating} />}
            </>
          )}
        </AsyncView>
      </div>
      {creating && (
        <NewPrintProjectForm
          frame={FormDialog}
          config={creating}
          draft={draft}
          failed="Errore durante la creazione del progetto."
          inPlace
          onClose={() => setCreating(undefined)}
        />
      )}
    </AdminPageShell>
  );
}

interface ProductProps {
  config: PrintProductConfig;
  /**
   * Just this product's projects. The list may be empty, and the panel is still shown with its
   * button.
   */
  projects: PrintProject[];
  /**
   * Takes no argument, because the page has already bound this panel's config to it.
   */
  onCreate: () => void;
}

/**
 * Shows the hint for an empty product twice: as the subtitle and in the body. Once there are
 * projects, the subtitle becomes their number and the body their list.
 */
function Product({ config, projects, onCreate }: ProductProps) {
  return (
    <AdminCollapsiblePanel
      title={config.sectionTitle}
      subtitle={projects.length === 0 ? config.emptyHint : pluralize(projects.length, 'progetto', 'progetti')}
      count={projects.length}
      countAriaLabel={`${projects.length} progetti ${config.sectionTitle}`}
    >
      <div className="stack">
        <p>
          <button type="button" className="button button--main" onClick={onCreate}>
            {config.createButtonLabel}
          </button>
        </p>
        <p>{config.sectionDescription}</p>
        {projects.length === 0 ? (
          <p className="soft">{config.emptyHint}</p>
        ) : (
          <ul className="print-projects">
            {projects.map((project) => (
              <Project key={project.id} project={project} />
            ))}
          </ul>
        )}
      </div>
    </AdminCollapsiblePanel>
  );
}

/**
 * Each project has its own component because the deletion uses hooks, which can't be called in a
 * loop. It also gives each card its own busy state, so deleting one project doesn't disable the
 * buttons of the others.
 */
function Project({ project }: { project: PrintProject }) {
  const { id, name, thumbnailUrl, updatedAt } = project;
  const confirm = useConfirm();
  // `isDone` recognizes a completed deletion by the project's absence from the list. `every` is
  // true for an empty list, so this also works for the last project.
  const deleting = useAction(deletePrintProject, {
    failed: 'Eliminazione non riuscita.',
    refresh: [printProjectsQuery.queryKey],
    isDone: confirmedBy(printProjectsQuery, (projects) => projects.every((other) => other.id !== id)),
  });
  // The links depend on the product: a placemat has both, other products with a chat only have the
  // chat, and the remaining sheets only have the editor. The delete button passes the deletion to
  // `confirm` as a callback instead of starting it on the click.
  return (
    <li className="card print-project">
      {thumbnailUrl && <img src={platformFile(thumbnailUrl)} alt="" loading="lazy" />}
      <h3>{name}</h3>
      <p className="soft">{describeProject(project)}</p>
      <p className="small soft">Aggiornato {formatShortDateTime(updatedAt)}</p>
      <div className="cluster">
        {hasChat(project) && (
          <Link className="button button--line button--small" to={`/admin/print-studio/${id}`}>
            Apri chat
          </Link>
        )}
        {hasCanvas(project) && (
          <Link className="button button--line button--small" to={canvasPath(id)}>
            Apri foglio
          </Link>
        )}
        <button
          type="button"
          className="button button--danger button--plain button--small"
          disabled={deleting.busy}
          onClick={() =>
            confirm({ title: `Eliminare "${name}"?`, confirm: 'Elimina' }, () => deleting.run(id))
          }
        >
          Elimina
        </button>
      </div>
    </li>
  );
}

/**
 * Offers the chat products and then the sheets for composing by hand, with only the first button
 * emphasized. `onCreate` receives the config itself, so the page can pass its state setter
 * directly; this works because a config is an object, whereas React would call a function as an
 * updater.
 */
const FirstProject = ({ onCreate }: { onCreate: (config: PrintProductConfig) => void }) => (
  <div className="card form-section">
    <p>Nessun progetto ancora. Scegli un prodotto e inizia.</p>
    <div className="cluster">
      {[...PRINT_TEMPLATE_CONFIGS, CANVAS_SHEETS].map((config, index) => (
        <button
          key={config.sectionTitle}
          type="button"
          className={index === 0 ? 'button button--main' : 'button button--line'}
          onClick={() => onCreate(config)}
        >
          {config.createButtonLabel}
        </button>
      ))}
    </div>
  </div>
);
