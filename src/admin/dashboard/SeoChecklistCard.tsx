/*
 * Shows the visibility checklist, split by isInOrder into open items with their actions and
 * finished ones. The card reads the items through the query cache. Confirming an item, or taking
 * that back, goes through one shared action, and the list it returns is stored under the same
 * query key. The card renders from there again, so an item changes lists without any local state.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { storeAnswer } from '../../core/cache/storeAnswer';
import { seoChecklistQuery, setChecked } from '../../site/seo/seoChecklistApi';
import { isInOrder, venueNounPhrase, type SeoChecklistItem } from '../../site/seo/seoChecklistModel';
import { Link } from '../../ui/Link';
import { toast } from '../../ui/notices';
import { useAction } from '../../ui/writing/useAction';
import type { BusinessCategory } from '../../venue/restaurant';

/** A checklist that helps guests to find the venue: first what is still to do, then what is done. */
export function SeoChecklistCard({ categories = [] }: { categories?: readonly BusinessCategory[] }) {
  // Items from an earlier read can still be there when `isError` is true. The alert below
  // therefore depends on missing items, not on the error.
  const { data: items, isError } = useQuery(seoChecklistQuery);
  // The Italian sentences need an article and a preposition that agree with the noun, so all three
  // come from one call.
  const { article, of, noun } = venueNounPhrase(categories);
  // The card is left out while the first read is running, but stays with its heading and an alert
  // if that read fails.
  if (!items && !isError) return null;

  return (
    <section className="card checks" aria-labelledby="checks-title">
      <header className="checks__head">
        <h2 id="checks-title">📍 Fatti trovare su Google</h2>
        {items && (
          <span className="state state--success">
            {items.filter(isInOrder).length}/{items.length} a posto
          </span>
        )}
      </header>
      <p className="soft">
        La checklist di visibilità {of} {noun}: verifichiamo noi cosa è già a posto; le azioni fuori dal
        pannello (scheda Google, directory) confermale tu — te le riproporremo ogni mese.
      </p>
      {!items && <p role="alert">Impossibile caricare la checklist. Riprova più tardi.</p>}
      {items?.every(isInOrder) && (
        <p>
          ✅ Tutto a posto: {article} {noun} ha tutti i segnali giusti per farsi trovare.
        </p>
      )}
      {items && !items.every(isInOrder) && <Checks items={items} />}
    </section>
  );
}

/**
 * Mounted only while at least one item is open. Once all are in order, a closing sentence takes
 * the place of both lists, including the buttons for taking a confirmation back.
 */
function Checks({ items }: { items: SeoChecklistItem[] }) {
  const client = useQueryClient();
  // One action serves both lists, so `busy` disables the buttons of all items and not just the one
  // that was clicked.
  const change = useAction(setChecked, {
    failed: 'Non è stato possibile aggiornare la voce. Riprova.',
    // The arguments after the list are those given to `run`. Taking a confirmation back passes
    // false and therefore shows no toast.
    onDone: (list, _key, checked) => {
      // The key has to be the one the card reads from, so that the counter, both lists and the
      // closing sentence change together.
      void storeAnswer(client, seoChecklistQuery.queryKey, list);
      if (checked) toast.success('Voce confermata: te la riproporremo tra un mese per un controllo.');
    },
  });

  return (
    <>
      <ul className="checks__list">
        {items
          .filter((item) => !isInOrder(item))
          .map((item) => (
            <OpenCheck
              key={item.key}
              item={item}
              busy={change.busy}
              onConfirm={() => void change.run(item.key, true)}
            />
          ))}
      </ul>
      <ul className="checks__done">
        {items.filter(isInOrder).map(({ key, title, manual }) => (
          <li key={key}>
            <span aria-hidden="true">✅</span> {title}
            {manual && (
              <button
                type="button"
                className="button button--quiet"
                aria-label={`annulla: ${title}`}
                disabled={change.busy}
                onClick={() => void change.run(key, false)}
              >
                annulla
              </button>
            )}
          </li>
        ))}
      </ul>
    </>
  );
}

interface OpenCheckProps {
  item: SeoChecklistItem;
  busy: boolean;
  /**
   * Only called for manual items, because the others have no button to confirm them.
   */
  onConfirm: () => void;
}

function OpenCheck({ item, busy, onConfirm }: OpenCheckProps) {
  // The link needs both a label and a path. It doesn't depend on `manual`, so an item can have a
  // link, a confirm button, both or neither.
  const { title, detail, manual, actionLabel, actionPath } = item;
  // RECHECK only changes the icon, the style and the button's label. Confirming works as for any
  // other open item.
  const again = item.status === 'RECHECK';
  return (
    <li className={`checks__item${again ? ' checks__item--again' : ''}`}>
      <span aria-hidden="true">{again ? '🔄' : '⭕'}</span>
      <div>
        <div className="checks__text">
          <strong>{title}</strong>
          {detail && <p className="soft">{detail}</p>}
        </div>
        <div className="checks__actions">
          {actionLabel && actionPath && (
            <Link className="button button--line" to={actionPath}>
              {actionLabel}
            </Link>
          )}
          {manual && (
            <button type="button" className="button button--line" disabled={busy} onClick={onConfirm}>
              {again ? '✓ Ricontrollato, confermo' : '✓ Fatto'}
            </button>
          )}
        </div>
      </div>
    </li>
  );
}
