import { useState } from 'react';
import { useNavigate } from 'react-router';
import { byName, unknownWhether } from '../../ui/writing/unconfirmedWrites';
import { useAction, type ActionOptions } from '../../ui/writing/useAction';
import { formatById, type PrintStudioAiChatConfig } from '../chatConfigs';
import type { PrintProduct } from '../printFormats';
import { createPrintProject, printProjectsQuery, type PrintProject } from '../printApi';

/** The server is told a new project's size only, which a round and a square coaster share. */
export interface ChosenPaper {
  formatId?: string;
}

type Options = Pick<ActionOptions<[], unknown>, 'failed' | 'describe' | 'onFailed' | 'inPlace'> & {
  onDone?: () => void;
};

interface Draft {
  name: string;
  /** The paper last chosen for each product. */
  formatIds: Partial<Record<PrintProduct, string>>;
}

/** What is typed for a new project, where it outlives the dialog. */
export const useNewPrintDraft = () => useState<Draft>({ name: '', formatIds: {} });

/** A new project of one product. It opens as soon as it is there. */
export function useNewPrintProject(
  config: PrintStudioAiChatConfig,
  [{ name, formatIds }, setDraft]: ReturnType<typeof useNewPrintDraft>,
  { onDone, ...options }: Options,
) {
  const navigate = useNavigate();
  const { templateType, defaultFormatId } = config;
  const formatId = formatIds[templateType] ?? defaultFormatId;
  const title = name.trim() || config.defaultProjectName;
  const sameName = byName<PrintProject>(printProjectsQuery, title);
  const creating = useAction(
    () => {
      const { widthPx, heightPx } = formatById(config, formatId);
      return createPrintProject({ name: title, templateType, widthPx, heightPx });
    },
    {
      ...options,
      ifUnconfirmed: {
        say: unknownWhether('il progetto è stato creato'),
        find: {
          ...sameName,
          isIt: (project: PrintProject) => project.templateType === templateType && sameName.isIt(project),
        },
      },
      refresh: [printProjectsQuery.queryKey],
      onDone({ id }: Pick<PrintProject, 'id'>) {
        onDone?.();
        void navigate(`/admin/print-studio/${id}`, { state: { formatId } satisfies ChosenPaper });
      },
    },
  );
  return {
    name,
    setName: (typed: string) => setDraft({ name: typed, formatIds }),
    formatId,
    setFormatId: (id: string) => setDraft({ name, formatIds: { ...formatIds, [templateType]: id } }),
    create: () => void creating.run(),
    ...creating,
  };
}
