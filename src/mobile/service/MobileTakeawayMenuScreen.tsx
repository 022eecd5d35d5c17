/*
 * Lets staff choose which takeaway dishes are on sale today and which stay in the repertoire.
 * `useDailyMenu` supplies the dishes, the state of the day's list and the settings; the search
 * text is the only state the screen holds itself. `WholeListActions` changes many dishes at once,
 * while each `MobileTakeawayDishRow` switches the two flags of a single dish. Both go through the
 * same publishing hook, and show failures next to their own buttons.
 */
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import {
  countOnSale,
  filterTakeawayDishes,
  unpublishedRepertoire,
} from '../../service/takeaway/dailyMenuModel';
import {
  takeawayPrice,
  type TakeawayDailyMenuState,
  type TakeawayMenuEntry,
} from '../../service/takeaway/takeawayModel';
import { NothingOnSale, TakeawayBlocked } from '../../service/takeaway/takeawayParts';
import { useCopyLast, useDailyMenu, useListSwitch } from '../../service/takeaway/useTakeawayDesk';
import { PagedList } from '../../ui/reading/PagedList';
import { AsyncView } from '../../ui/reading/AsyncView';
import { FailureLine } from '../../ui/reading/FailureLine';
import { combineActions } from '../../ui/writing/useAction';
import { MobileButton } from '../MobileButton';
import { IN_PLACE, withHaptics } from '../outcomes';
import { useMobileHeader } from '../mobileHeader';
import { MobileTakeawayLinks } from './MobileTakeawayQueue';

export default function MobileTakeawayMenuScreen() {
  // `daily` and `settings` can be undefined, so the code below reads them with optional chaining.
  const { repertoire, daily, settings } = useDailyMenu();
  const [search, setSearch] = useState('');
  // The count uses the whole repertoire, not the search result, so typing doesn't change it. There
  // is no subtitle until the dishes are loaded.
  useMobileHeader({
    title: 'Asporto — Menu di oggi',
    subtitle:
      repertoire.data &&
      pluralize(
        countOnSale(repertoire.data),
        'piatto in vendita oggi',
        'piatti in vendita oggi',
        'Nessun piatto in vendita oggi',
      ),
  });

  // The blocked notice takes precedence over the empty-list notice. The comparison with `false` is
  // deliberate: settings that aren't there yet are undefined and must not show up as blocked.
  return (
    <div className="stack">
      <MobileTakeawayLinks />
      <input
        className="input"
        type="search"
        aria-label="Cerca piatto"
        placeholder="Cerca piatto…"
        value={search}
        onChange={({ target }) => setSearch(target.value)}
      />
      {settings?.configurationOk === false ? (
        <TakeawayBlocked settings={settings} />
      ) : (
        daily?.emptyWarning && (
          <NothingOnSale>
            La pagina pubblica dice ai clienti che il menu di oggi non è ancora pronto. Riporta la lista di
            ieri o scegli i piatti qui sotto.
          </NothingOnSale>
        )
      )}
      <AsyncView
        query={repertoire}
        what="i piatti"
        empty="Nessun piatto nel listino. Si creano dal gestionale, in «Listino»."
      >
        {(entries) => {
          // The search only narrows the rows. `WholeListActions` gets the unfiltered `entries`, so
          // its buttons act on the full list even during a search.
          const found = filterTakeawayDishes(entries, search);
          // Using the search text as `key` remounts `PagedList` with each change, so its paging
          // starts again for the new result.
          return (
            <>
              <WholeListActions entries={entries} daily={daily} />
              <PagedList
                key={search}
                items={found}
                size={100}
                empty={`Nessun piatto corrisponde a «${search}».`}
              >
                {(shown) => (
                  <ul className="records">
                    {shown.map((entry) => (
                      <MobileTakeawayDishRow key={entry.id} entry={entry} />
                    ))}
                  </ul>
                )}
              </PagedList>
            </>
          );
        }}
      </AsyncView>
    </div>
  );
}

/**
 * Combines a failure message with the shared `IN_PLACE` options. These are spread last, so they
 * would win over a key of the same name.
 */
const telling = (failed: string) => ({ failed, ...IN_PLACE });
/**
 * Used by the whole-list button and the rows, so that both change `publishedToday` with the same
 * failure message.
 */
const usePublishing = () =>
  useListSwitch('publishedToday', telling('Non è riuscito l’aggiornamento del menu di oggi.'));

function WholeListActions({
  entries,
  daily,
}: {
  entries: TakeawayMenuEntry[];
  daily: TakeawayDailyMenuState | undefined;
}) {
  const publishing = usePublishing();
  const copying = useCopyLast(telling('La lista precedente non è stata riportata.'));
  // One busy flag disables both buttons, so copying the last list and publishing the repertoire
  // can't be started over each other from here.
  const { busy, error } = combineActions(publishing, copying);
  // The dishes that the second button publishes. If there are none, its click does nothing and
  // sends no request.
  const waiting = unpublishedRepertoire(entries);
  // Only affects the label: 12 adds "(12)", while 0 or a missing count adds nothing. Whether the
  // button works depends on `lastPublishedDate`.
  const count = daily?.lastPublishedCount ?? 0;

  return (
    <>
      <div className="takeaway-desk__pair">
        <MobileButton
          variant="secondary"
          disabled={busy || !daily?.lastPublishedDate}
          onClick={() => withHaptics(copying.run())}
        >
          {`↩\uFE0E\u00a0Riporta la lista di ieri${count > 0 ? ` (${count})` : ''}`}
        </MobileButton>
        <MobileButton
          variant="secondary"
          disabled={busy}
          onClick={() => waiting.length > 0 && withHaptics(publishing.run(waiting, true))}
        >
          ★ Tutto il repertorio
        </MobileButton>
      </div>
      <FailureLine>{error}</FailureLine>
    </>
  );
}

/**
 * The two flags are switched independently, each by sending the opposite of its present value: a
 * dish with `publishedToday` true is sent with false. The row keeps no copy of them, so its labels
 * follow `entry`.
 */
function MobileTakeawayDishRow({ entry }: { entry: TakeawayMenuEntry }) {
  const { name, price, publishedToday, inRepertoire } = entry;
  const publishing = usePublishing();
  const remembering = useListSwitch(
    'inRepertoire',
    telling('Non è riuscito l’aggiornamento del repertorio.'),
  );
  // Either change disables both buttons of this row until it is finished.
  const { busy, error } = combineActions(publishing, remembering);

  return (
    <li className="record takeaway-dish--phone">
      <div className="record__main">
        <span className="record__title as-typed">{name}</span>
        <span className="record__detail num">{takeawayPrice(price)}</span>
      </div>
      <MobileButton
        variant={publishedToday ? 'primary' : 'secondary'}
        disabled={busy}
        onClick={() => withHaptics(publishing.run([entry], !publishedToday))}
      >
        {publishedToday ? '✓ In vendita oggi' : 'Metti oggi'}
      </MobileButton>
      <MobileButton
        variant="ghost"
        className="button--icon"
        aria-label={inRepertoire ? `Togli ${name} dal repertorio` : `Aggiungi ${name} al repertorio`}
        title="Repertorio: resta memorizzato e torna con «Riporta la lista»"
        disabled={busy}
        onClick={() => withHaptics(remembering.run([entry], !inRepertoire))}
      >
        {inRepertoire ? '★' : '☆'}
      </MobileButton>
      <FailureLine>{error}</FailureLine>
    </li>
  );
}
