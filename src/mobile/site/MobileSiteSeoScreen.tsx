/*
 * Shows the website's public address with buttons to copy and open it, and below it a checklist
 * split into open and finished items. One query feeds the header count and both groups, so they
 * agree with each other. Ticking an item and undoing it go through the same action, whose answer
 * is stored in the query cache, and the screen redraws from there. The components for the address
 * and for an open item hold no checklist data of their own.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useLocation, useNavigate } from 'react-router';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { hapticFeedback } from '../../core/native/haptics';
import { copyToClipboard } from '../../core/page/clipboard';
import { publicRestaurantUrl } from '../../core/page/platformAddresses';
import { seoChecklistQuery, setChecked } from '../../site/seo/seoChecklistApi';
import { isInOrder, type SeoChecklistItem } from '../../site/seo/seoChecklistModel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { ExternalLink } from '../../ui/ExternalLink';
import { FailureLine } from '../../ui/reading/FailureLine';
import { useAction } from '../../ui/writing/useAction';
import { useTimedFlag } from '../../ui/useTimedFlag';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { MobileButton } from '../MobileButton';
import { mobileErrorMessage } from '../mobileErrors';
import { useMobileHeader } from '../mobileHeader';

/** Shows how easily the website is found, and what can be improved at once. */
export default function MobileSiteSeoScreen() {
  const client = useQueryClient();
  // Undefined while there is no venue data, and the address card is left out for that long.
  const slug = useRestaurantMe().data?.slug;
  const checklist = useQuery(seoChecklistQuery);
  // Read here as well as through AsyncView, because the header's subtitle is set outside it.
  const items = checklist.data;
  // Before the list arrives `items` is undefined, and so is the subtitle. With 7 items, 5 of them
  // in order, it reads «5/7 a posto».
  useMobileHeader({
    title: 'SEO e visibilità',
    subtitle: items && `${items.filter(isInOrder).length}/${items.length} a posto`,
  });
  // One action serves the whole list, so its `busy` and `error` are shared. While one item is
  // being saved the buttons of the others are disabled too, and a failure appears once above the
  // list instead of beside its item.
  const change = useAction(setChecked, {
    failed: 'Non è stato possibile aggiornare la voce.',
    describe: mobileErrorMessage,
    onFailed: () => hapticFeedback('error'),
    // Stores the returned list under the key that this screen reads from, so the count and both
    // groups follow from it. Nothing here waits for the storing, hence the `void`.
    onDone(list) {
      hapticFeedback('success');
      void storeAnswer(client, seoChecklistQuery.queryKey, list);
    },
  });
  // Each answer contains the whole list, so only one item can change at a time.
  const set = (key: string, checked: boolean) => void change.run(key, checked);

  // The two kinds of failure have separate places: a change that failed is told by the line above
  // the list, a list that couldn't be loaded by AsyncView.
  return (
    <div className="stack">
      {slug && <PublicAddress address={publicRestaurantUrl(slug)} />}
      <FailureLine>{change.error}</FailureLine>
      <AsyncView query={checklist} failed="Impossibile caricare la checklist. Riprova più tardi.">
        {(all) => {
          // Both groups are split by `isInOrder`, so an item is in exactly one of them. An empty
          // list gives 0 === 0 and shows the line saying that all is in order, with no cards and
          // no «Fatto» section. Undoing is offered only for `manual` items, the same ones that can
          // be ticked by hand.
          const done = all.filter(isInOrder);
          return (
            <>
              {done.length === all.length && (
                <p>✅ Tutto a posto: il tuo locale ha tutti i segnali giusti per farsi trovare.</p>
              )}
              {all
                .filter((item) => !isInOrder(item))
                .map((item) => (
                  <MobileSeoChecklistItem
                    key={item.key}
                    item={item}
                    busy={change.busy}
                    onDone={() => set(item.key, true)}
                  />
                ))}
              {done.length > 0 && (
                <section className="stack">
                  <h2 className="record__title">Fatto</h2>
                  <ul className="records">
                    {done.map(({ key, title, manual }) => (
                      <li key={key} className="record">
                        <span aria-hidden="true">✅</span>
                        <span className="record__main">{title}</span>
                        {manual && (
                          <button
                            type="button"
                            className="button button--quiet"
                            aria-label={`annulla: ${title}`}
                            disabled={change.busy}
                            onClick={() => set(key, false)}
                          >
                            annulla
                          </button>
                        )}
                      </li>
                    ))}
                  </ul>
                </section>
              )}
            </>
          );
        }}
      </AsyncView>
      <p className="help">
        Titolo, descrizione e parole chiave si scrivono con calma da desktop: qui trovi lo stato di visibilità
        e le azioni rapide.
      </p>
    </div>
  );
}

const COPIED_FOR_MS = 2000;

function PublicAddress({ address }: { address: string }) {
  // Nothing in this component sets the flag back; the hook is given the 2000 ms after which the
  // button returns to its usual label.
  const [isCopied, markCopied] = useTimedFlag(COPIED_FOR_MS);
  async function copy(): Promise<void> {
    // The label and the vibration come only after the copy has succeeded, so «Copiato» doesn't
    // appear for an address that isn't on the clipboard.
    if (!(await copyToClipboard(address))) return;
    markCopied();
    hapticFeedback('success');
  }
  return (
    <section className="card">
      <h2 className="record__title">🌐 Il tuo sito pubblico</h2>
      <p className="small">{address}</p>
      <div className="m-pair">
        <MobileButton variant="secondary" onClick={() => void copy()}>
          {isCopied ? '✓ Copiato' : '📋 Copia link'}
        </MobileButton>
        <ExternalLink className="button button--quiet" href={address}>
          ↗ Apri
        </ExternalLink>
      </div>
    </section>
  );
}

/**
 * `busy` is the state of the action shared by the whole list, not of this item alone. `onDone`
 * takes no argument because the parent has already bound the item's key.
 */
interface ChecklistItemProps {
  item: SeoChecklistItem;
  busy: boolean;
  onDone: () => void;
}

/**
 * Draws an item that isn't in order yet. It saves nothing itself: confirming calls back to the
 * parent, and the card goes away when the stored list counts the item as in order.
 */
function MobileSeoChecklistItem({ item, busy, onDone }: ChecklistItemProps) {
  const { status, title, detail, actionLabel, actionPath, manual } = item;
  const navigate = useNavigate();
  // The search texts are written in the web administration, at this same address, so a link would lead nowhere.
  const leadsHere = useLocation().pathname === actionPath;
  // A RECHECK item asks to be confirmed once more, and any other status that gets here is drawn as
  // still to do. This changes only the icon, the colour and the wording; the confirm button calls
  // the same `onDone` in both cases.
  const again = status === 'RECHECK';
  // The two buttons are independent of each other. The one that leads to another page needs a
  // label, a path and a path other than the current one; the one that confirms needs `manual`. An
  // item may show both, one or neither.
  return (
    <section className="card" aria-label={title}>
      <p className="cluster">
        <span aria-hidden="true">{again ? '🔄' : '⭕'}</span>
        <strong>{title}</strong>
        <span className={`state state--${again ? 'info' : 'warning'}`}>
          {again ? 'ricontrolla' : 'da fare'}
        </span>
      </p>
      {detail && <p className="small soft">{detail}</p>}
      {actionLabel && actionPath && !leadsHere && (
        <MobileButton block variant="secondary" onClick={() => void navigate(actionPath)}>
          {actionLabel}
        </MobileButton>
      )}
      {manual && (
        <MobileButton block disabled={busy} onClick={onDone}>
          {again ? '✓ Ricontrollato, confermo' : '✓ Fatto'}
        </MobileButton>
      )}
    </section>
  );
}
