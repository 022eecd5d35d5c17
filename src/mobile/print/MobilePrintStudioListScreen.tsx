import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { formatShortDateTime } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { groupPrintProjects, type PrintStudioAiChatConfig } from '../../print/chatConfigs';
import { deletePrintProject, printProjectsQuery, type PrintProject } from '../../print/printApi';
import { describePrintSize } from '../../print/printFormats';
import { NewPrintProjectFields } from '../../print/projects/NewPrintProjectFields';
import { useNewPrintDraft, useNewPrintProject } from '../../print/projects/useNewPrintProject';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';

export default function MobilePrintStudioListScreen() {
  const projects = useQuery(printProjectsQuery);
  const [creating, setCreating] = useState<PrintStudioAiChatConfig>();
  const [removing, setRemoving] = useState<PrintProject>();
  const count = projects.data?.length;
  useMobileHeader({
    title: 'Grafica stampa',
    subtitle:
      count === undefined ? undefined : pluralize(count, 'progetto', 'progetti', 'Nessun progetto ancora'),
  });
  return (
    <>
      <p className="soft">
        Un gruppo per prodotto. Apri un progetto per continuare la chat con l'AI, o creane uno nuovo.
      </p>
      <AsyncView query={projects} what="i progetti" loading="Caricamento…">
        {(all) => {
          const { groups, other } = groupPrintProjects(all);
          return (
            <>
              {groups.map((group) => (
                <MobilePrintStudioSection
                  key={group.config.templateType}
                  {...group}
                  onCreate={() => setCreating(group.config)}
                  onDelete={setRemoving}
                />
              ))}
              {other.length > 0 && (
                <p className="help">
                  {pluralize(other.length, 'progetto', 'progetti')} di un tipo più vecchio (tovagliolo, menu
                  A4/A5/pieghevole) non compaiono qui: è la stessa lacuna del gestionale da scrivania, che non
                  li elenca in nessun pannello nemmeno lì.
                </p>
              )}
            </>
          );
        }}
      </AsyncView>
      {creating && <NewProjectSheet config={creating} onClose={() => setCreating(undefined)} />}
      {removing && <RemovalSheet project={removing} onClose={() => setRemoving(undefined)} />}
    </>
  );
}

interface SectionProps {
  config: PrintStudioAiChatConfig;
  projects: PrintProject[];
  onCreate: () => void;
  onDelete: (project: PrintProject) => void;
}

function MobilePrintStudioSection({ config, projects, onCreate, onDelete }: SectionProps) {
  const navigate = useNavigate();
  return (
    <section className="form-section">
      <div className="m-print__head">
        <div>
          <h2>{config.sectionTitle}</h2>
          <p className="soft">
            {projects.length === 0 ? config.emptyHint : pluralize(projects.length, 'progetto', 'progetti')}
          </p>
        </div>
        <MobileButton variant="secondary" onClick={onCreate}>
          + Nuovo
        </MobileButton>
      </div>
      {projects.length > 0 && (
        <ul className="records">
          {projects.map((project) => (
            <li key={project.id} className="record">
              <button
                type="button"
                className="m-print__open"
                aria-label={`Apri ${project.name}`}
                onClick={() => void navigate(`/admin/print-studio/${project.id}`)}
              >
                {project.thumbnailUrl && <img src={project.thumbnailUrl} alt="" loading="lazy" />}
                <span>
                  <b>{project.name}</b>
                  <span className="record__detail">
                    {describePrintSize(project)} · Aggiornato {formatShortDateTime(project.updatedAt)}
                  </span>
                </span>
              </button>
              <MobileButton
                variant="danger"
                className="button--plain"
                haptic={false}
                onClick={() => onDelete(project)}
              >
                Elimina
              </MobileButton>
            </li>
          ))}
        </ul>
      )}
    </section>
  );
}

function NewProjectSheet({ config, onClose }: { config: PrintStudioAiChatConfig; onClose: () => void }) {
  const project = useNewPrintProject(config, useNewPrintDraft(), {
    ...hapticOutcome('Creazione non riuscita.'),
    onDone: onClose,
  });
  return (
    <MobileSheet
      open
      title={config.newProjectTitle}
      onClose={onClose}
      footer={
        <MobileButton size="hot" block disabled={project.busy} onClick={project.create}>
          {project.busy ? 'Creazione…' : 'Crea e apri chat'}
        </MobileButton>
      }
    >
      <NewPrintProjectFields config={config} project={project} />
      <FailureLine>{project.error}</FailureLine>
    </MobileSheet>
  );
}

function RemovalSheet({ project: { id, name }, onClose }: { project: PrintProject; onClose: () => void }) {
  const deleting = useAction(deletePrintProject, {
    ...hapticOutcome('Eliminazione non riuscita.', onClose),
    refresh: [printProjectsQuery.queryKey],
    isDone: confirmedBy(printProjectsQuery, (projects) => projects.every((other) => other.id !== id)),
  });
  return (
    <MobileSheet
      open
      title={`Eliminare «${name}»?`}
      onClose={onClose}
      footer={
        <MobileButton
          variant="danger"
          size="hot"
          block
          disabled={deleting.busy}
          onClick={() => void deleting.run(id)}
        >
          {deleting.busy ? 'Eliminazione…' : 'Sì, elimina'}
        </MobileButton>
      }
    >
      <p>Non si può annullare.</p>
      <FailureLine>{deleting.error}</FailureLine>
    </MobileSheet>
  );
}
