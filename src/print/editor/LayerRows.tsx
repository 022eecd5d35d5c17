import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { canvasObjectLabel } from './canvasObjects';
import type { PrintEditor } from './usePrintStudioEditor';

/** What lies on the sheet, topmost first. */
export function LayerRows({ editor: { layers, selected, sheet } }: { editor: PrintEditor }) {
  return (
    <ul className="print-layers">
      {layers.map((object, index) => {
        const label = canvasObjectLabel(object);
        return (
          <li key={index} className={object === selected ? 'print-layers__active' : undefined}>
            <button type="button" className="print-layers__name" onClick={() => sheet?.select(object)}>
              {label}
            </button>
            <MoveButtons
              name={label}
              place={index}
              count={layers.length}
              up={`Su: ${label}`}
              down={`Giù: ${label}`}
              className="button--quiet button--small"
              onMove={(step) => sheet?.moveLayer(object, step < 0 ? 'up' : 'down')}
            />
          </li>
        );
      })}
    </ul>
  );
}
