/*
 * Opens the print editor for the project whose ID is in the address. The page loads the project
 * and, until it has the data, shows the loading state, an error or a note about an invalid ID.
 * ProjectEditor then chooses between the editor and the template gallery. From the gallery, the
 * user either starts blank, which only switches the view, or uses a template, which creates a
 * project on the server and goes on to that project's editor.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useParams } from 'react-router';
import { platformFile } from '../../core/page/platformFile';
import { Link } from '../../ui/Link';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { Tabs } from '../../ui/Tabs';
import { useAction } from '../../ui/writing/useAction';
import { useNextPage } from '../../ui/writing/useNextPage';
import { BackToProjects } from '../BackToProjects';
import {
  createFromTemplate,
  printProjectsQuery,
  printTemplatesQuery,
  type PrintProject,
  type PrintTemplate,
} from '../printApi';
import { PrintEditorView } from './PrintEditorView';
import { printDesignQuery } from './usePrintStudioEditor';
import '../../styles/print/editor.css';
import '../../styles/print/print.css';

export default function PrintStudioEditorPage() {
  // A missing or non-numeric ID becomes NaN and then 0, which the query below never requests.
  const id = Number(useParams().id) || 0;
  const project = useQuery({ ...printDesignQuery(id), enabled: id > 0 });
  // Tested before any error, so a failed reload in the background doesn't close an editor that
  // already has its data. The key gives each project its own state: without it, moving to another
  // project would keep the old choice between gallery and editor.
  if (project.data) return <ProjectEditor key={id} project={project.data} />;
  return (
    <AdminPageShell>
      <AdminPageHeader title="Grafica stampa" />
      {id > 0 ? (
        <AsyncView query={project} loading="Caricamento editor…" failed="Progetto non trovato.">
          {() => null}
        </AsyncView>
      ) : (
        <EmptyNote>Progetto non valido</EmptyNote>
      )}
      {(id === 0 || project.error) && <Link to="/admin/print-studio">← Torna ai progetti</Link>}
    </AdminPageShell>
  );
}

/** A sheet on which nothing was ever drawn starts with a choice of templates. */
function ProjectEditor({ project }: { project: PrintProject }) {
  // Read only on the first render. Later reloads of the project can't bring the gallery back over
  // a sheet that was started blank.
  const [showsGallery, setShowsGallery] = useState(!project.canvasJson?.trim());
  if (!showsGallery) return <PrintEditorView project={project} />;
  return <PrintTemplateGallery project={project} onStartBlank={() => setShowsGallery(false)} />;
}

function PrintTemplateGallery({
  project,
  onStartBlank,
}: {
  project: PrintProject;
  onStartBlank: () => void;
}) {
  const goOn = useNextPage();
  const templates = useQuery(printTemplatesQuery(project.templateType));
  // The template clicked last. It stays set after a failure, so it only counts while creating is
  // busy.
  const [used, setUsed] = useState<number>();
  const creating = useAction((template: PrintTemplate) => createFromTemplate(template.id, project), {
    failed: 'Il template non si è aperto.',
    ifUnconfirmed: unknownWhether('il progetto è stato creato', "l'elenco dei progetti"),
    refresh: [printProjectsQuery.queryKey],
    // Uses the ID the server returned. If it differs from the current one, the key in the page
    // starts ProjectEditor afresh with the new project.
    onDone: ({ id }) => goOn(`/admin/print-studio/${id}/editor`),
  });
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Grafica stampa"
        title="Scegli un template"
        subtitle="Parti da un modello predefinito oppure inizia da un foglio bianco nell'editor."
        actions={<BackToProjects />}
      />
      <div className="stack">
        <p>
          <button
            type="button"
            className="button button--main"
            disabled={creating.busy}
            onClick={onStartBlank}
          >
            Inizia da zero
          </button>
        </p>
        <AsyncView
          query={templates}
          loading="Caricamento template…"
          failed="Impossibile caricare i template."
          empty="Nessun template disponibile per questa categoria."
        >
          {(all) => (
            <Templates
              templates={all}
              busyWith={creating.busy ? used : undefined}
              onUse={(template) => {
                // Set before the run starts, so that the button clicked, and no other, shows the
                // opening label.
                setUsed(template.id);
                void creating.run(template);
              }}
            />
          )}
        </AsyncView>
      </div>
    </AdminPageShell>
  );
}

interface TemplatesProps {
  templates: PrintTemplate[];
  /**
   * The ID of the template being opened, or undefined if none is. Any ID disables all the buttons,
   * so a second project can't be started meanwhile.
   */
  busyWith: number | undefined;
  onUse: (template: PrintTemplate) => void;
}

function Templates({ templates, busyWith, onUse }: TemplatesProps) {
  // A Set keeps the order of first appearance: Menu, Poster, Menu gives Menu, Poster.
  const categories = [...new Set(templates.map(({ category }) => category))];
  // Starts on the first category, although the tab for all comes before it. An empty string stands
  // for all, both here and as that tab's ID, and is also the start value if there are no
  // templates.
  const [active, setActive] = useState(categories[0] ?? '');
  const shown = templates.filter(({ category }) => !active || category === active);
  return (
    <>
      {categories.length > 1 && (
        <Tabs
          label="Categoria template"
          options={[{ id: '', label: 'Tutti' }, ...categories.map((id) => ({ id, label: id }))]}
          value={active}
          onChange={setActive}
        />
      )}
      <ul className="print-projects">
        {shown.map((template) => (
          <li key={template.id} className="card print-project">
            {template.thumbnailUrl ? (
              <img src={platformFile(template.thumbnailUrl)} alt={template.name} loading="lazy" />
            ) : (
              <span className="print-template__blank" />
            )}
            <span className="state">{template.category}</span>
            <h2>{template.name}</h2>
            {template.description && <p className="soft">{template.description}</p>}
            <button
              type="button"
              className="button button--line"
              disabled={busyWith !== undefined}
              onClick={() => onUse(template)}
            >
              {busyWith === template.id ? 'Apertura…' : 'Usa template'}
            </button>
          </li>
        ))}
      </ul>
    </>
  );
}
