/*
 * Shows the name and the format of a new project without any state of its own: the values come
 * from `project`, edits go back through its setters, and both inputs are locked while it is busy.
 */
import { TextField } from '../../ui/fields/Field';
import type { PrintStudioAiChatConfig } from '../chatConfigs';
import { FormatPicker } from '../FormatPicker';
import type { useNewPrintProject } from './useNewPrintProject';

interface NewPrintProjectFieldsProps {
  config: PrintStudioAiChatConfig;
  /**
   * Follows the hook's return type. The caller runs the hook, and also has to offer the button
   * that saves.
   */
  project: ReturnType<typeof useNewPrintProject>;
}

/** What a new project asks for, in the desk's dialog and on the phone's sheet. */
export const NewPrintProjectFields = ({ config, project }: NewPrintProjectFieldsProps) => (
  <>
    <TextField
      label="Nome"
      placeholder={`Es. ${config.defaultProjectName} primavera`}
      disabled={project.busy}
      value={project.name}
      onChange={project.setName}
    />
    <p className="field__label">Formato stampa</p>
    <FormatPicker
      config={config}
      value={project.formatId}
      onChange={project.setFormatId}
      disabled={project.busy}
    />
  </>
);
