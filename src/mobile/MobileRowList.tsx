import { hapticTap } from '../core/native/haptics';
import '../styles/mobile/mobile-rows.css';

interface MobileRow {
  title: string;
  /** The current setting, in one line. */
  value: string;
  icon?: string;
  isActive?: boolean;
  /** True if something is waiting for the user. */
  isPending?: boolean;
  onOpen: () => void;
}

/** The parts of a settings screen. Each row opens a sheet. */
export function MobileRowList({ rows }: { rows: readonly MobileRow[] }) {
  return (
    <ul className="records m-rows">
      {rows.map(({ title, value, icon, isActive, isPending, onOpen }) => (
        <li key={title}>
          <button
            type="button"
            className="record"
            onClick={() => {
              hapticTap();
              onOpen();
            }}
          >
            {icon && <span aria-hidden="true">{icon}</span>}
            <span className="record__main">
              <span className="record__title">{title}</span>
              <span className={isPending ? 'm-rows__pending' : isActive ? 'm-rows__active' : 'soft'}>
                {value}
              </span>
            </span>
            <span aria-hidden="true">›</span>
          </button>
        </li>
      ))}
    </ul>
  );
}
