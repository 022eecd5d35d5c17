import { connectionRestored } from '../../core/cache/connectionRestored';
import { fetchNow } from '../../core/cache/fetchNow';
import { hasNoAnswer } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { toast } from '../../ui/notices';
import { menuQuery, menusQuery, setMenuActive } from './menusApi';

/**
 * Switches off active menus without dishes: guests order from active menus, and would find nothing. Call this in the
 * `onStored` of everything that can remove a menu's last dish, so that a refused deletion changes no menu.
 */
export async function switchOffEmptyMenus(): Promise<void> {
  let isLineDown = false;
  // Members who may delete dishes can't always see the menus. Nothing is done if the server refuses.
  const noteFailure = (error: unknown): undefined => void (isLineDown ||= hasNoAnswer(error));
  const menus = (await fetchNow(queryClient, menusQuery).catch(noteFailure)) ?? [];
  for (const { id, name } of menus.filter(({ active, dishCount }) => active && dishCount === 0)) {
    const menu = await fetchNow(queryClient, menuQuery(String(id))).catch(noteFailure);
    if (menu?.dishes.length !== 0) continue;
    await setMenuActive(id, false).then(
      () => toast.info(`Il menù «${name}» non ha più piatti: è disattivato finché non ne aggiungi.`),
      (error) => {
        noteFailure(error);
        if (!isLineDown)
          toast.error(`Il menù «${name}» non ha più piatti ma è ancora attivo: disattivalo da «Menù».`);
      },
    );
  }
  if (!isLineDown) return;
  // The deletion itself is done and won't be repeated, so finish the rest as soon as the server can be reached.
  const stop = connectionRestored.subscribe(() => {
    stop();
    void switchOffEmptyMenus();
  });
}
