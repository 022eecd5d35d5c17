import { fetchNow } from '../../core/cache/fetchNow';
import { queryClient } from '../../core/http/queryClient';
import { toast } from '../../ui/notices';
import { menuQuery, menusQuery, setMenuActive } from './menusApi';

/**
 * Guests order from the menus that are on: one without dishes would leave them nothing. For `onStored` of whatever can
 * take a menu its last dish, since a deletion that is refused must leave the menus as they are.
 */
export async function switchOffEmptyMenus(): Promise<void> {
  // Who may delete a dish may not always see the menus; and the dish is gone, whatever comes of this.
  const menus = await fetchNow(queryClient, menusQuery).catch(() => []);
  for (const { id, name } of menus.filter(({ active, dishCount }) => active && dishCount === 0)) {
    const menu = await fetchNow(queryClient, menuQuery(String(id))).catch(() => undefined);
    if (menu?.dishes.length !== 0) continue;
    await setMenuActive(id, false).then(
      () => toast.info(`Il menù «${name}» non ha più piatti: è disattivato finché non ne aggiungi.`),
      () => toast.error(`Il menù «${name}» non ha più piatti ma è ancora attivo: disattivalo da «Menù».`),
    );
  }
}
