/*
 * Warns about sections that were written but do not show on the site, and leaves the act of
 * showing them to the caller. Both the hub and the single page steps use it, with the hidden
 * sections of all pages or of one.
 */
import { STEP_LABELS } from '../wizard/wizardSteps';
import type { HiddenSections } from '../writers/hiddenSections';

/**
 * An empty `pages` renders nothing, so callers need not test for it.
 */
interface HiddenSectionsNoticeProps {
  /**
   * At most one entry per step, since `step` is the list key.
   */
  pages: readonly HiddenSections[];
  /**
   * Disables the button, while the list stays readable.
   */
  busy: boolean;
  onShow: () => void;
}

/** Lists sections that have texts but are hidden on the site, with a button that shows them. */
export const HiddenSectionsNotice = ({ pages, busy, onShow }: HiddenSectionsNoticeProps) =>
  pages.length > 0 && (
    <div className="notice notice--warning" role="status">
      <div>
        <strong>Alcune sezioni hanno i testi, ma sul sito sono nascoste</strong>
        <ul>
          {pages.map(({ step, titles }) => (
            <li key={step}>
              {STEP_LABELS[step]}: {titles.join(', ')}
            </li>
          ))}
        </ul>
      </div>
      <div className="notice__actions">
        <button type="button" className="button button--line" disabled={busy} onClick={onShow}>
          Mostra queste sezioni
        </button>
      </div>
    </div>
  );
