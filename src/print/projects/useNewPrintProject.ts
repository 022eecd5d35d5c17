import { useState } from 'react';
import { byName, useSendOnce } from '../../ui/writing/sendOnce';
import { unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { useNextPage } from '../../ui/writing/useNextPage';
import { formatById } from '../chatConfigs';
import { printEditorDocumentType } from '../editor/sheetSizes';
import { createPrintProject, printProjectsQuery, type PrintProject } from '../printApi';
import { canvasPath, type PrintProductConfig } from './printProducts';

/** For the new project's page: the server only stores the size, which a round and a square coaster share. */
export interface ChosenPaper {
  formatId?: string;
}

interface Draft {
  /** By panel, so that a placemat's name isn't used for a coaster. */
  names: Partial<Record<string, string>>;
  /** The format that was last chosen in each panel. */
  formatIds: Partial<Record<string, string>>;
}

/** The input for a new project. Call this outside the dialog, so that the input survives when it is closed. */
export const useNewPrintDraft = () => useState<Draft>({ names: {}, formatIds: {} });

export interface NewPrintProjectOptions extends Pick<
  ActionOptions<[], unknown>,
  'failed' | 'describe' | 'onFailed' | 'inPlace'
> {
  config: PrintProductConfig;
  draft: ReturnType<typeof useNewPrintDraft>;
  onDone: () => void;
}

/** Creates a project of one product, and opens it. */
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
