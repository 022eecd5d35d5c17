import type { ReactNode } from 'react';
import type { MenuSection } from '../../menu/categories/categoriesModel';
import { nounOf } from '../../menu/categories/sectionTexts';
import { useSectionSwitch } from '../../menu/categories/useSectionActions';
import type { SectionOrder } from '../../menu/categories/useSectionOrder';
import { MobileButton } from '../MobileButton';
import { MobileNameField } from './MobileNameField';
import type { SheetOutcome } from './useSheetOutcome';

interface SectionControlsProps {
  section: MenuSection;
  order: SectionOrder & { sections: readonly MenuSection[] };
  canEdit: boolean;
  outcome: SheetOutcome;
  onRemove: () => void;
  /** What stands between the controls and the way to delete the section. */
  children?: ReactNode;
}

/** What can be done to a category or a sub-category with the thumb. */
export function SectionControls(props: SectionControlsProps) {
  const { section, order, canEdit, outcome, onRemove, children } = props;
  const switching = useSectionSwitch(section, outcome.saved);
  const busy = switching.busy || order.held;
  const move = (by: -1 | 1) => () => {
    outcome.clear();
    order.step(section.id, by);
  };

  if (!canEdit)
    return (
      <>
        <p>{section.name}</p>
        {children}
      </>
    );
  return (
    <>
      <MobileNameField section={section} locked={busy} outcome={outcome} />
      <div className="m-section-controls">
        <MobileButton
          variant="secondary"
          aria-label="Sposta su"
          disabled={busy || order.sections[0]?.id === section.id}
          onClick={move(-1)}
        >
          ↑
        </MobileButton>
        <MobileButton
          variant="secondary"
          aria-label="Sposta giù"
          disabled={busy || order.sections.at(-1)?.id === section.id}
          onClick={move(1)}
        >
          ↓
        </MobileButton>
        <MobileButton
          variant={section.active ? 'secondary' : 'primary'}
          disabled={busy}
          onClick={() => {
            outcome.clear();
            void switching.run();
          }}
        >
          {section.active ? 'Disattiva' : 'Attiva'}
        </MobileButton>
      </div>
      {children}
      <MobileButton variant="danger" block disabled={busy} onClick={onRemove}>
        Elimina {nounOf(section)}
      </MobileButton>
    </>
  );
}
