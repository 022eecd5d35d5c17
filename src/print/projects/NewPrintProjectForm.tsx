/*
 * Asks for the name of a new project and for its paper, and creates it. `config.templateType`
 * decides what is offered: with it, the paper formats of that product; without it, the sheet types
 * for composing by hand. Both choices are kept as `formatId` in the caller's draft. The hook's
 * result is both the source of the fields and the `form` of the frame.
 */
import { ChoiceGroup } from '../../ui/fields/ChoiceGroup';
import { TextField } from '../../ui/fields/Field';
import type { FormFrame } from '../../ui/forms/FormDialog';
import { FormatPicker } from '../FormatPicker';
import { CANVAS_SHEET_TYPES } from './printProducts';
import { useNewPrintProject, type NewPrintProjectOptions } from './useNewPrintProject';

interface NewPrintProjectFormProps extends Omit<NewPrintProjectOptions, 'onDone'> {
  /**
   * The component that surrounds the fields, so that the caller chooses how the form is presented.
   */
  frame: FormFrame;
  onClose: () => void;
}

/**
 * `frame` is renamed to `Frame` because JSX treats a lower-case tag as an HTML element.
 */
export function NewPrintProjectForm({ frame: Frame, onClose, ...options }: NewPrintProjectFormProps) {
  const { config } = options;
  // After a successful creation, the hook calls `onClose` first and then opens the new project.
  const project = useNewPrintProject({ ...options, onDone: onClose });
  return (
    <Frame
      keepsText
      wide={config.templateType === 'TABLE_DISPLAY'}
      title={config.newProjectTitle}
      form={project}
      saveLabel={config.templateType ? 'Crea e apri chat' : 'Crea e apri il foglio'}
      busyLabel="Creazione…"
      onClose={onClose}
    >
      <TextField
        label="Nome"
        placeholder={`Es. ${config.defaultProjectName} primavera`}
        value={project.name}
        onChange={project.setName}
      />
      {config.templateType ? (
        <>
          <p className="field__label">Formato stampa</p>
          <FormatPicker config={config} value={project.formatId} onChange={project.setFormatId} />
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
        />
      )}
    </Frame>
  );
}
