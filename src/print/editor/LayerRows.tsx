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
            {(['up', 'down'] as const).map((direction) => (
              <button
                key={direction}
                type="button"
                className="button button--quiet button--small"
                title={direction === 'up' ? 'Su' : 'Giù'}
                aria-label={`${direction === 'up' ? 'Su' : 'Giù'}: ${label}`}
                onClick={() => sheet?.moveLayer(object, direction)}
              >
                {direction === 'up' ? '↑' : '↓'}
              </button>
            ))}
          </li>
        );
      })}
    </ul>
  );
}
