/*
 * Offers the three ways to create the menu as cards. A click only sets the wizard's mode, and
 * `MenuStep` then shows the matching screen.
 */
import { MenuMethodCard } from './MenuMethodCard';
import type { StepProps } from '../steps/stepProps';

/**
 * Each `id` is the mode that the click sets, so it must match what `MenuStep` and `MenuImport`
 * compare against. `as const` keeps the ids as literal types instead of plain strings.
 */
const MENU_CREATION_METHODS = [
  {
    id: 'manual',
    icon: '✏️',
    label: 'Crea e modifica manualmente',
    subtitle: 'Struttura categorie e piatti passo passo',
  },
  {
    id: 'photo',
    icon: '📸',
    label: 'Importa da foto o PDF',
    subtitle: 'Scansiona il menu cartaceo, o carica il PDF che hai già',
  },
  {
    id: 'csv',
    icon: '📄',
    label: 'Importa da CSV o Excel',
    subtitle: "Carica il listino che hai già: se serve, l'AI lo rimette in ordine",
  },
] as const;

/**
 * Needs only the wizard, as nothing in the form changes here. The cards are disabled while it is
 * loading.
 */
export const MenuMethodChoice = ({
  wizard: { isLoading, setMenuCreationMode },
}: Pick<StepProps<'MENU'>, 'wizard'>) => (
  <section className="stack">
    <div>
      <h3>Come vuoi creare il listino?</h3>
      <p className="help">
        Scegli il metodo più comodo: inserimento manuale della struttura, foto o PDF del menu, oppure file CSV
        già pronto.
      </p>
    </div>
    <div className="method-cards" role="group" aria-label="Metodo di creazione del listino">
      {MENU_CREATION_METHODS.map(({ id, ...card }) => (
        <MenuMethodCard
          key={id}
          {...card}
          pill="Scegli"
          disabled={isLoading}
          onClick={() => setMenuCreationMode(id)}
        />
      ))}
    </div>
  </section>
);
