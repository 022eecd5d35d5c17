/*
 * Renders a button for each menu, and reports the id of the tapped one through `onOpen`.
 */
import { platformFile } from '../../core/page/platformFile';
import type { PublicMenuSummary } from '../publicVenueModel';

/** Lets guests choose one of several menus. */
export default function MenuList({
  menus,
  onOpen,
}: {
  menus: readonly PublicMenuSummary[];
  onOpen: (id: number) => void;
}) {
  // An image URL of only blanks counts as no image. The check `dishCount != null` lets 0 through,
  // so an empty menu says "0 piatti", while an unknown count shows nothing.
  return (
    <section>
      <h2>Seleziona un menu</h2>
      <div className="menu-list as-typed">
        {menus.map(({ id, name, description, imageUrl, dishCount }) => (
          <button key={id} type="button" className="menu-list__menu" onClick={() => onOpen(id)}>
            {imageUrl?.trim() && <img src={platformFile(imageUrl)} alt="" loading="lazy" />}
            <strong>{name}</strong>
            {description && <span className="soft small">{description}</span>}
            {dishCount != null && (
              <span className="soft small">
                {dishCount} {dishCount === 1 ? 'piatto' : 'piatti'}
              </span>
            )}
          </button>
        ))}
      </div>
    </section>
  );
}
