/*
 * Shows the properties of the selected object and the colour of the sheet as form fields. The
 * fields keep no copy of their own: they read values from the editor while rendering and send each
 * change to the sheet. Geometry is read in pixels, shown in the chosen unit and sent back together
 * with that unit.
 */
import { ColorField } from '../../ui/fields/ColorField';
import { Field, DropdownField } from '../../ui/fields/Field';
import { NumberField } from '../../ui/fields/NumberField';
import { isText } from './canvasObjects';
import { GEOMETRY_UNITS, geometryUnitStep, pixelsPerMm, pxToGeometryUnit, UNIT_DECIMALS } from './sheetSizes';
import type { PrintEditor } from './usePrintStudioEditor';

/** The editor's fields, for wide screens and for phones. */

export function SelectionFields({ editor }: { editor: PrintEditor }) {
  const { sheet, selected } = editor;
  // The fields below need both a sheet and a selection, so nothing is shown while either is
  // missing.
  if (!sheet || !selected) return null;
  return (
    <div className="print-fields">
      {sheet.hasSeveralSelected ? (
        <p className="help">Seleziona un solo oggetto per modificare posizione e dimensioni.</p>
      ) : (
        <GeometryFields editor={editor} />
      )}
      <LookFields editor={editor} />
    </div>
  );
}

/**
 * Position and size of a single object. Each change sends just the side that was edited, and an
 * emptied field sends nothing, so the object keeps its last value. Leaving a field calls
 * commitGeometryEdit to finish the edit.
 */
function GeometryFields({ editor }: { editor: PrintEditor }) {
  const { sheet, geomUnit: unit, project } = editor;
  const geometry = sheet?.readActiveGeometry();
  if (!sheet || !geometry) return null;
  // The two axes have separate scales: left and width are converted with x, top and height with y.
  // Mixing them up would give wrong measurements wherever the scales differ.
  const { x, y } = pixelsPerMm(sheet.size, project.templateType);
  const diameter = geometry.isCircle ? 'Ø ' : '';
  // For a circle, "Larghezza" becomes "Ø larghezza"; for other objects the label stays as it is.
  const side = (label: string) => (diameter ? diameter + label.toLowerCase() : label);
  // "least" is in pixels and is converted to the field's minimum in the current unit: 0 for
  // positions, 1 for sizes, so that an object can't shrink to nothing. "as const" keeps the names
  // literal, so they can index the geometry.
  const fields = [
    { name: 'left', label: 'X', perMm: x, least: 0 },
    { name: 'top', label: 'Y', perMm: y, least: 0 },
    { name: 'width', label: side('Larghezza'), perMm: x, least: 1 },
    { name: 'height', label: side('Altezza'), perMm: y, least: 1 },
  ] as const;
  return (
    <fieldset className="print-fields">
      <legend>Posizione e dimensioni</legend>
      <DropdownField label="Unità" value={unit} onChange={editor.setGeomUnitAndPersist}>
        {GEOMETRY_UNITS.map((known) => (
          <option key={known}>{known}</option>
        ))}
      </DropdownField>
      <div className="print-geometry">
        {fields.map(({ name, label, perMm, least }) => (
          <NumberField
            key={name}
            label={`${label} (${unit})`}
            decimals={UNIT_DECIMALS[unit]}
            min={pxToGeometryUnit(least, unit, perMm)}
            step={geometryUnitStep(unit)}
            value={pxToGeometryUnit(geometry[name], unit, perMm)}
            onChange={(value) => value !== undefined && sheet.applySelectedGeometry({ [name]: value }, unit)}
            onBlur={sheet.commitGeometryEdit}
          />
        ))}
      </div>
    </fieldset>
  );
}

/**
 * Text fields appear only for text, and the fill colour for everything except images. The text
 * size is checked again on change: 8 and 120 are accepted, while 7, 121 or an empty field leave
 * the text alone.
 */
function LookFields({ editor: { sheet, selected } }: { editor: PrintEditor }) {
  if (!sheet || !selected) return null;
  // A fill can also be empty or something other than a string, such as a gradient. The field then
  // shows black, but the object keeps its fill until a colour is picked.
  const fill = typeof selected.fill === 'string' && selected.fill ? selected.fill : '#000000';
  return (
    <>
      {isText(selected) && (
        <>
          <NumberField
            label="Dimensione testo"
            min={8}
            max={120}
            value={selected.fontSize || 20}
            onChange={(fontSize) =>
              fontSize && fontSize >= 8 && fontSize <= 120 && sheet.updateSelected({ fontSize })
            }
          />
          <DropdownField
            label="Grassetto"
            value={selected.fontWeight === 'bold' ? 'bold' : 'normal'}
            onChange={(fontWeight) => sheet.updateSelected({ fontWeight })}
          >
            <option value="normal">Normale</option>
            <option value="bold">Grassetto</option>
          </DropdownField>
          <DropdownField
            label="Allineamento"
            value={selected.textAlign || 'left'}
            onChange={(textAlign) => sheet.updateSelected({ textAlign })}
          >
            <option value="left">Sinistra</option>
            <option value="center">Centro</option>
            <option value="right">Destra</option>
          </DropdownField>
        </>
      )}
      {!selected.isType('image', 'Image') && (
        <ColorField
          label="Colore riempimento"
          clearable={false}
          standBy="#000000"
          value={fill}
          onChange={(color) => color && sheet.updateSelected({ fill: color })}
        />
      )}
      <Field label="Opacità">
        {(attributes) => (
          <input
            {...attributes}
            type="range"
            min={0}
            max={1}
            step={0.05}
            value={selected.opacity}
            onChange={({ target }) => sheet.updateSelected({ opacity: Number(target.value) })}
          />
        )}
      </Field>
    </>
  );
}

/**
 * Needs no selection, because it changes the sheet itself. An empty colour is ignored, so the
 * sheet keeps its last one.
 */
export const SheetColorField = ({ editor, label }: { editor: PrintEditor; label: string }) => (
  <ColorField
    label={label}
    clearable={false}
    standBy="#ffffff"
    transparency="none"
    disabled={!editor.canvasReady}
    value={editor.sheetColor}
    onChange={(color) => color && editor.sheet?.applySheetColor(color)}
  />
);
