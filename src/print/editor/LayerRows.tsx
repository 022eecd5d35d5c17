/*
 * Lists the sheet's objects with buttons to select and reorder them. It doesn't reorder anything
 * itself: the sheet moves the object, and the rows follow editor.layers.
 */
import { useQuery } from '@tanstack/react-query';
import { MoveButtons } from '../../ui/sortable/MoveButtons';
import { printQrOptionsQuery } from '../printApi';
import { canvasObjectLabel, isCode } from './canvasObjects';
import type { PrintEditor } from './usePrintStudioEditor';

/** The objects on the sheet, starting with the topmost. */
export function LayerRows({ editor: { layers, selected, sheet } }: { editor: PrintEditor }) {
  // The options are needed only to label QR codes, so they aren't requested for a sheet without
  // any. Until they arrive, labels are made without the tables.
  const { data: options } = useQuery({ ...printQrOptionsQuery, enabled: layers.some(isCode) });
  return (
    <ul className="print-layers">
      {layers.map((object, index) => {
        const label = canvasObjectLabel(object, options?.tables);
        // Compares by identity, so the selection must be the very object in the list, not a copy.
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
