/*
 * Lists the print projects in one section per product, and lets the user open, create or delete
 * them. The screen holds the read and two pieces of state: the product a new project is being made
 * for, and the project about to be deleted. Sections change nothing themselves; they report taps
 * upwards, and the screen then mounts the creation form or the removal sheet. Setting either state
 * back to undefined closes what it opened.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { platformFile } from '../../core/page/platformFile';
import { formatShortDateTime } from '../../core/text/dates';
import { pluralize } from '../../core/text/values';
import { deletePrintProject, printProjectsQuery, type PrintProject } from '../../print/printApi';
import { NewPrintProjectForm } from '../../print/projects/NewPrintProjectForm';
import {
  canvasPath,
  describeProject,
  groupByProduct,
  hasChat,
  type PrintProductConfig,
} from '../../print/projects/printProducts';
import { useNewPrintDraft } from '../../print/projects/useNewPrintProject';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { useAction } from '../../ui/writing/useAction';
import { hapticOutcome } from '../outcomes';
import { FormSheet } from '../FormSheet';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { MobileSheet } from '../MobileSheet';

export default function MobilePrintStudioListScreen() {
  const projects = useQuery(printProjectsQuery);
  // Holds the product whose "+ Nuovo" was tapped. It decides both whether the form is open and
  // which product it creates.
  const [creating, setCreating] = useState<PrintProductConfig>();
  // Belongs to the screen and not to the form, which is unmounted each time it closes.
  const draft = useNewPrintDraft();
  const [removing, setRemoving] = useState<PrintProject>();
  // Undefined until the list has been read, which leaves the subtitle out. An empty list gives 0,
  // which is a real count, so the check compares with undefined instead of testing for a falsy
  // value.
  const count = projects.data?.length;
  useMobileHeader({
    title: 'Grafica stampa',
    subtitle:
      count === undefined ? undefined : pluralize(count, 'progetto', 'progetti', 'Nessun progetto ancora'),
  });
  // The form gets `hapticOutcome` without a follow-up, so success vibrates and is announced, but
  // closing is left to the form's own `onClose`. The removal sheet instead passes its `onClose` as
  // that follow-up.
  return (
    <>
      <p className="soft">
        Un gruppo per prodotto. Apri un progetto per continuare la chat con l'AI, o creane uno nuovo.
      </p>
      <AsyncView query={projects} what="i progetti">
        {(all) =>
          groupByProduct(all).map((group) => (
            <MobilePrintStudioSection
              key={group.config.sectionTitle}
              {...group}
              onCreate={() => setCreating(group.config)}
              onDelete={setRemoving}
            />
          ))
        }
      </AsyncView>
      {creating && (
        <NewPrintProjectForm
          frame={FormSheet}
          config={creating}
          draft={draft}
          {...hapticOutcome('Creazione non riuscita.')}
          onClose={() => setCreating(undefined)}
        />
      )}
      {removing && <RemovalSheet project={removing} onClose={() => setRemoving(undefined)} />}
    </>
  );
}

interface SectionProps {
  config: PrintProductConfig;
  projects: PrintProject[];
  /**
   * Takes no argument, because the screen has already bound the section's product to it.
   */
  onCreate: () => void;
  /**
   * Only asks for the deletion: the screen stores the project and shows `RemovalSheet`, where the
   * user has to confirm.
   */
  onDelete: (project: PrintProject) => void;
}

/**
 * A product without projects keeps its heading and its "+ Nuovo" button, but shows the product's
 * hint in place of the count, and no list.
 */
function MobilePrintStudioSection({ config, projects, onCreate, onDelete }: SectionProps) {
  const navigate = useNavigate();
  // The whole entry is one button with its own label, so the thumbnail has an empty `alt`. A
  // project with a chat opens there, for example `/admin/print-studio/7` for id 7; the others go
  // straight to the canvas path.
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
                onClick={() =>
                  void navigate(
                    hasChat(project) ? `/admin/print-studio/${project.id}` : canvasPath(project.id),
                  )
                }
              >
                {project.thumbnailUrl && (
                  <img src={platformFile(project.thumbnailUrl)} alt="" loading="lazy" />
                )}
                <span>
                  <b>{project.name}</b>
                  <span className="record__detail">
                    {describeProject(project)} · Aggiornato {formatShortDateTime(project.updatedAt)}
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

/**
 * Mounted while a project is waiting to be deleted, so `open` is fixed and closing means that the
 * parent unmounts it.
 */
function RemovalSheet({ project: { id, name }, onClose }: { project: PrintProject; onClose: () => void }) {
  // On success `hapticOutcome` vibrates, announces and then calls `onClose`. On failure it
  // vibrates without closing, so the sheet is still there to show `deleting.error`. `isDone`
  // recognises a finished deletion by the list: with 9 deleted, [4] passes and [4, 9] doesn't. An
  // empty list passes too, since `every` is true for it.
  const deleting = useAction(deletePrintProject, {
    ...hapticOutcome('Eliminazione non riuscita.', onClose),
    refresh: [printProjectsQuery.queryKey],
    isDone: confirmedBy(printProjectsQuery, (projects) => projects.every((other) => other.id !== id)),
  });
  // `busy` disables the confirm button, so a second tap can't send the same deletion again while
  // the first is running.
  return (
    <MobileSheet
      open
      title={`Eliminare «${name}»?`}
      busy={deleting.busy}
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
