import { useState } from 'react';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { useNextPage } from '../../ui/writing/useNextPage';
import { formatById } from '../chatConfigs';
import { printEditorDocumentType } from '../editor/sheetSizes';
import { createPrintProject, printProjectsQuery, type PrintProject } from '../printApi';
import { canvasPath, type PrintProductConfig } from './printProducts';

/** The server is told a new project's size only, which a round and a square coaster share. */
export interface ChosenPaper {
  formatId?: string;
}

interface Draft {
  /** By panel: a placemat's name is none for a coaster. */
  names: Partial<Record<string, string>>;
  /** The paper last chosen in each panel. */
  formatIds: Partial<Record<string, string>>;
}

/** What is typed for a new project, where it outlives the dialog. */
export const useNewPrintDraft = () => useState<Draft>({ names: {}, formatIds: {} });

export interface NewPrintProjectOptions extends Pick<
  ActionOptions<[], unknown>,
  'failed' | 'describe' | 'onFailed' | 'inPlace'
> {
  config: PrintProductConfig;
  draft: ReturnType<typeof useNewPrintDraft>;
  onDone: () => void;
}

/** A new project of one product. It opens as soon as it is there. */
export function useNewPrintProject({ config, draft, onDone, ...options }: NewPrintProjectOptions) {
  const [{ names, formatIds }, setDraft] = draft;
  const goOn = useNextPage();
  const { sectionTitle, defaultFormatId, defaultProjectName } = config;
  const name = names[sectionTitle] ?? '';
  const formatId = formatIds[sectionTitle] ?? defaultFormatId;
  const title = name.trim() || defaultProjectName;
  const templateType = config.templateType ?? formatId;
  const sameName = byName<PrintProject>(printProjectsQuery, title);
  const sendOnce = useSendOnce();
  const creating = useAction(
    () => {
      const { widthPx, heightPx } = config.templateType
        ? formatById(config, formatId)
        : printEditorDocumentType(formatId);
      return sendOnce(() => createPrintProject({ name: title, templateType, widthPx, heightPx }), {
        ...sameName,
        matches: (project: PrintProject) =>
          project.templateType === templateType && sameName.matches(project),
      });
    },
    {
      ...options,
      ifUnconfirmed: unknownWhether('il progetto è stato creato'),
      refresh: [printProjectsQuery.queryKey],
      onDone({ id }: Pick<PrintProject, 'id'>) {
        onDone();
        if (config.templateType)
          goOn(`/admin/print-studio/${id}`, { state: { formatId } satisfies ChosenPaper });
        else goOn(canvasPath(id));
      },
    },
  );
  return {
    name,
    setName: (typed: string) => setDraft({ names: { ...names, [sectionTitle]: typed }, formatIds }),
    formatId,
    setFormatId: (id: string) => setDraft({ names, formatIds: { ...formatIds, [sectionTitle]: id } }),
    save: creating.run,
    busy: creating.busy,
    error: creating.error,
  };
}
