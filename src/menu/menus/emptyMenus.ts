import { connectionRestored } from '../../core/cache/connectionRestored';
import { fetchNow } from '../../core/cache/fetchNow';
import { hasNoAnswer } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { toast } from '../../ui/notices';
import { menuQuery, menusQuery, setMenuActive } from './menusApi';

/**
 * Guests order from the menus that are on: one without dishes would leave them nothing. For `onStored` of whatever can
 * take a menu its last dish, since a deletion that is refused must leave the menus as they are.
 */
export async function switchOffEmptyMenus(): Promise<void> {
  let isLineDown = false;
  // Who may delete a dish may not always see the menus: a refusal changes nothing.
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
  // The deletion is done and won't be repeated, so the rest follows as soon as the server can be reached.
  const stop = connectionRestored.subscribe(() => {
    stop();
    void switchOffEmptyMenus();
  });
}
