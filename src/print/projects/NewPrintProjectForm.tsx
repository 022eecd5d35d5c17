import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { TextField } from '../../ui/fields/Field';
import { FormatPicker } from '../FormatPicker';
import { CANVAS_SHEET_TYPES, type PrintProductConfig } from './printProducts';
import type { useNewPrintProject } from './useNewPrintProject';

interface NewPrintProjectFieldsProps {
  config: PrintProductConfig;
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
    {config.templateType ? (
      <>
        <p className="field__label">Formato stampa</p>
        <FormatPicker
          config={config}
          value={project.formatId}
          onChange={project.setFormatId}
          disabled={project.busy}
        />
      </>
    ) : (
      <ChoiceGroup
        label="Tipo di foglio"
        options={CANVAS_SHEET_TYPES.map(({ type, label, description }) => ({
          value: type,
          label,
          detail: description,
        }))}
        value={project.formatId}
        onChange={project.setFormatId}
        disabled={project.busy}
      />
    )}
  </>
);
