/*
 * Shows one menu with its photo, state and number of dishes, and offers the actions for it.
 * Switching the menu on or off runs here and shows its error in the card's footer, while editing
 * and deleting are passed to the parent. A menu that still waits for dishes gets a note in place
 * of the switch.
 */
import { Link } from '../../ui/Link';
import { Photo } from '../../ui/images/Photo';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { menuKeys, confirmedSwitch, switchMenu } from './menusApi';
import { ACTIVATED_NOTE, EMPTY_MENU_NOTE, menuItemCountLabel, waitsForDishes, type Menu } from './menusModel';

interface MenuAdminCardProps {
  menu: Menu;
  /**
   * The card only reports the click. The parent decides what opens.
   */
  onEdit: () => void;
  onDelete: () => void;
}

export function MenuAdminCard({ menu, onEdit, onDelete }: MenuAdminCardProps) {
  const { id, name, description, imageUrl, active, dishCount } = menu;
  // One action serves both directions, and the menu passed to `run` tells which. The note about
  // activation is given only if the menu is inactive at this render, so deactivating has no such
  // message.
  const switching = useAction(switchMenu, {
    failed: "Errore nell'aggiornamento dello stato",
    // This `menu` is the one passed to `run`, not the card's prop, so the expected state is the
    // opposite of the one at the click, even if the card has since been rendered with new data.
    isDone: (client, menu) => confirmedSwitch(menu.id, !menu.active)(client),
    done: active ? undefined : ACTIVATED_NOTE,
    refresh: menuKeys,
    inPlace: true,
  });
  // Decides two things that belong together: the note is shown exactly when the switch is hidden.
  const isWaiting = waitsForDishes(menu);
  return (
    <article className={`card menus-card${active ? '' : ' menus-card--off'}`} aria-label={name}>
      <div className="menus-card__media" aria-hidden="true">
        {imageUrl ? <Photo src={imageUrl} loading="lazy" /> : '🍽️'}
      </div>
      <div>
        <h3>{name}</h3>
        {description && <p className="small soft">{description}</p>}
        <p className="cluster">
          <span className="state">{menuItemCountLabel(dishCount)}</span>
          {active ? (
            <span className="state state--success">Attivo</span>
          ) : (
            <span className="state state--warning">Disattivato</span>
          )}
        </p>
        {isWaiting && <p className="small soft">{EMPTY_MENU_NOTE}</p>}
      </div>
      <footer className="cluster">
        <Link className="button button--line button--small" to={`/admin/menus/${id}`}>
          Gestisci
        </Link>
        <button type="button" className="button button--plain button--small" onClick={onEdit}>
          Modifica
        </button>
        {!isWaiting && (
          <button
            type="button"
            className="button button--plain button--small"
            disabled={switching.busy}
            onClick={() => void switching.run(menu)}
          >
            {active ? 'Disattiva' : 'Attiva'}
          </button>
        )}
        <button
          type="button"
          className="button button--plain button--danger button--small"
          onClick={onDelete}
        >
          Elimina
        </button>
        <FailureLine sign>{switching.error}</FailureLine>
      </footer>
    </article>
  );
}
