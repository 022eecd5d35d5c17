/*
 * Picks the screen of the menu step from the wizard's mode: the choice of method, the import, or
 * the editor with a button back to the choice.
 */
import { MenuImport } from './MenuImport';
import { MenuMethodChoice } from './MenuMethodChoice';
import { WizardMenuEditor } from './WizardMenuEditor';
import type { StepProps } from '../steps/stepProps';

export default function MenuStep(props: StepProps<'MENU'>) {
  const { wizard } = props;
  if (wizard.menuCreationMode === 'choice') return <MenuMethodChoice wizard={wizard} />;
  // The key makes 'photo' and 'csv' separate instances, so a direct switch between them starts
  // with fresh state.
  if (wizard.menuCreationMode !== 'manual') return <MenuImport key={wizard.menuCreationMode} {...props} />;
  return (
    <div className="stack">
      <div>
        <button
          type="button"
          className="button"
          disabled={wizard.isLoading}
          onClick={() => wizard.setMenuCreationMode('choice')}
        >
          ← Scegli un altro metodo
        </button>
      </div>
      <WizardMenuEditor {...props} />
    </div>
  );
}
