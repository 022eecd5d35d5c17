/*
 * Lets staff build today's takeaway list from the dishes of the catalogue. Each entry carries two
 * independent flags: whether it is on sale today, and whether it belongs to the repertoire, the
 * lasting memory of usual dishes. The same two switches serve the whole list, a category and a
 * single dish; they differ only in the entries they are given. The entries are read once at the
 * top and passed down, so counts, labels and buttons derive from the same data.
 */
import { useState } from 'react';
import { pluralize } from '../../core/text/values';
import { toast } from '../../ui/notices';
import { AsyncView, EmptyNote } from '../../ui/reading/AsyncView';
import { useConfirm } from '../../ui/dialogs/useConfirm';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { FilterChips } from '../../ui/FilterChips';
import {
  countOnSale,
  groupTakeawayEntries,
  takeawayDayLabel,
  unpublishedRepertoire,
  type TakeawayGroup,
} from './dailyMenuModel';
import { takeawayPrice, type TakeawayDailyMenuState, type TakeawayMenuEntry } from './takeawayModel';
import { NothingOnSale, TakeawayBlocked } from './takeawayParts';
import { alwaysFallback } from '../../ui/writing/useAction';
import { useClearToday, useCopyLast, useDailyMenu, useListSwitch } from './useTakeawayDesk';

/** Today's takeaway menu. It starts empty each morning, so the page is built for filling it quickly. */
export default function TakeawayDailyMenuPage() {
  // The comparison with false is strict, so the blocking notice doesn't flash while the settings
  // are still undefined. That notice also takes precedence over the empty-list warning, since
  // publishing dishes wouldn't solve a configuration problem. The list below is shown in either
  // case.
  const { repertoire, daily, settings } = useDailyMenu();
  return (
    <AdminPageShell>
      <AdminPageHeader
        eyebrow="Asporto"
        title="🥡 Menu di oggi"
        marginBottom={20}
        subtitle="La lista riparte vuota ogni mattina: online c'è solo quello che metti oggi. Il repertorio (★) è la memoria di cosa porti via di solito e serve a rifarla in un tocco."
        actions={
          repertoire.data && (
            <span className="state state--success">{countOnSale(repertoire.data)} in vendita</span>
          )
        }
      />
      <div className="stack">
        {settings?.configurationOk === false ? (
          <TakeawayBlocked settings={settings} />
        ) : (
          daily?.emptyWarning && (
            <NothingOnSale>
              La pagina pubblica dice ai clienti che il menu di oggi non è ancora stato pubblicato. Riporta la
              lista precedente o scegli i piatti qui sotto.
            </NothingOnSale>
          )
        )}
        <AsyncView query={repertoire} what="i piatti">
          {(entries) => (
            <>
              <WholeListActions entries={entries} daily={daily} />
              <Catalogue entries={entries} />
            </>
          )}
        </AsyncView>
      </div>
    </AdminPageShell>
  );
}

/**
 * The field name selects the flag to change; run then takes the entries and the wanted value, as
 * in run([entry], false) to take one dish off today's list.
 */
const usePublishing = () =>
  useListSwitch('publishedToday', {
    failed: 'Non è riuscito l’aggiornamento del menu di oggi',
    describe: alwaysFallback,
  });
/**
 * Kept apart from publishing so that a dish can be remembered without being on sale, and the other
 * way round.
 */
const useRemembering = () =>
  useListSwitch('inRepertoire', {
    failed: 'Non è riuscito l’aggiornamento del repertorio',
    describe: alwaysFallback,
  });

function WholeListActions({
  entries,
  daily,
}: {
  entries: TakeawayMenuEntry[];
  /**
   * Undefined until the daily state has been read; the count then falls back to 0.
   */
  daily: TakeawayDailyMenuState | undefined;
}) {
  const confirm = useConfirm();
  const publishing = usePublishing();
  const copying = useCopyLast({
    failed: 'La lista precedente non è stata riportata.',
    describe: alwaysFallback,
    done: 'Lista riportata: controllala prima di lasciarla online.',
  });
  const clearing = useClearToday({
    failed: 'La lista di oggi non è stata svuotata.',
    describe: alwaysFallback,
  });
  // All three actions rewrite the same list, so any one of them disables all three buttons.
  const busy = publishing.busy || copying.busy || clearing.busy;
  const day = takeawayDayLabel(daily?.lastPublishedDate);
  // Zero also hides the number on the copy button: with 12 the label ends in "(12)", with 0 it has
  // no brackets.
  const count = daily?.lastPublishedCount ?? 0;

  // Sends only the entries that still need publishing. An empty result has two possible causes, a
  // repertoire already on sale or one without dishes, so the notice names both and no request is
  // made.
  function publishRepertoire(): void {
    const waiting = unpublishedRepertoire(entries);
    if (waiting.length === 0) toast.info('Il repertorio è già tutto pubblicato (o è vuoto).');
    else void publishing.run(waiting, true);
  }

  // Of the three actions, only this one asks first, because it takes every dish off sale at once.
  const clear = () =>
    confirm(
      {
        title: "Togliere tutto dal menu d'asporto di oggi?",
        text: 'La pagina pubblica smetterà di accettare ordini.',
        confirm: 'Togli tutto',
      },
      clearing.run,
    );

  return (
    <div className="tools">
      <button
        type="button"
        className="button button--line"
        title={day ? `Ricopia le ${count} voci di ${day}` : 'Non c’è ancora una lista precedente'}
        disabled={busy || !day}
        onClick={() => copying.run()}
      >
        {`↩\uFE0E\u00a0Riporta la lista di ${day || 'ieri'}`}
        {count > 0 && ` (${count})`}
      </button>
      <button type="button" className="button button--line" disabled={busy} onClick={publishRepertoire}>
        ★ Metti tutto il repertorio
      </button>
      <button
        type="button"
        className="button button--plain button--danger tools__end"
        disabled={busy || countOnSale(entries) === 0}
        onClick={clear}
      >
        Svuota la lista di oggi
      </button>
    </div>
  );
}

/**
 * Shows the dishes by category, with chips to narrow them down to one.
 */
function Catalogue({ entries }: { entries: TakeawayMenuEntry[] }) {
  const [chosen, setChosen] = useState<number | 'all'>('all');
  const groups = groupTakeawayEntries(entries);
  // A chosen category can vanish when the entries are read again. Falling back to "all" here
  // avoids an empty page, and because the state itself is untouched, the choice applies again if
  // the category returns.
  const shown = groups.some(({ id }) => id === chosen) ? chosen : 'all';
  if (groups.length === 0)
    return (
      <EmptyNote>
        <p className="blank__title">🍽️ Nessuna voce nel listino</p>
        <p>Crea prima i piatti nel Listino del menu principale.</p>
      </EmptyNote>
    );

  // Pressing the active chip again returns to "all": with category 7 shown, another press on 7
  // clears the filter.
  return (
    <>
      <FilterChips<number | 'all'>
        label="Categorie"
        className="as-typed"
        value={shown}
        onChange={(id) => setChosen(id === shown ? 'all' : id)}
        options={[
          { id: 'all', label: `Tutte (${entries.length})` },
          ...groups.map((group) => ({ id: group.id, label: `${group.name} (${group.entries.length})` })),
        ]}
      />
      {groups
        .filter(({ id }) => shown === 'all' || id === shown)
        .map((group) => (
          <CategoryPanel key={group.id} group={group} />
        ))}
    </>
  );
}

/**
 * The counts and the three buttons work on the group's full entries, while the rows come from
 * subcategories and loose. An entry in neither of those would be counted and switched, but have no
 * row. With 3 of 8 dishes on sale, the subtitle starts with "3/8".
 */
function CategoryPanel({ group: { name, entries, subcategories, loose } }: { group: TakeawayGroup }) {
  // The two switches have separate busy flags, so saving the repertoire doesn't disable the
  // buttons for today's list.
  const publishing = usePublishing();
  const remembering = useRemembering();
  const small = 'button button--line button--small';
  return (
    <AdminCollapsiblePanel
      title={<span className="as-typed">{name}</span>}
      subtitle={`${countOnSale(entries)}/${entries.length} in vendita oggi`}
      count={entries.length}
      countAriaLabel={`${pluralize(entries.length, 'voce', 'voci')} in ${name}`}
    >
      <div className="stack">
        <div className="cluster">
          <button
            type="button"
            className={small}
            disabled={publishing.busy}
            onClick={() => publishing.run(entries, true)}
          >
            Metti tutti oggi
          </button>
          <button
            type="button"
            className={small}
            disabled={publishing.busy}
            onClick={() => publishing.run(entries, false)}
          >
            Togli tutti da oggi
          </button>
          <button
            type="button"
            className={small}
            disabled={remembering.busy}
            onClick={() => remembering.run(entries, true)}
          >
            ★ Tutti nel repertorio
          </button>
        </div>
        {subcategories.map((part) => (
          <section key={part.id} className="stack">
            {part.name && <h3 className="record__title">{part.name}</h3>}
            <Rows entries={part.entries} />
          </section>
        ))}
        {loose.length > 0 && <Rows entries={loose} />}
      </div>
    </AdminCollapsiblePanel>
  );
}

/**
 * The key is the entry's ID, so a row keeps its own hook state when the order of the dishes
 * changes.
 */
const Rows = ({ entries }: { entries: TakeawayMenuEntry[] }) => (
  <ul className="records">
    {entries.map((entry) => (
      <TakeawayMenuRow key={entry.id} entry={entry} />
    ))}
  </ul>
);

/**
 * Each button shows the current flag and sends its opposite. The switches expect a list, hence the
 * array around the single entry.
 */
function TakeawayMenuRow({ entry }: { entry: TakeawayMenuEntry }) {
  // Both flags are read from the entry without a local copy, so a label changes only when a new
  // entry is passed in.
  const { name, price, publishedToday, inRepertoire } = entry;
  const publishing = usePublishing();
  const remembering = useRemembering();
  return (
    <li className="record takeaway-dish">
      <span className="record__main record__title as-typed">{name}</span>
      <span className="record__figure">{takeawayPrice(price)}</span>
      <button
        type="button"
        className={`button button--small button--${publishedToday ? 'main' : 'line'}`}
        disabled={publishing.busy}
        onClick={() => publishing.run([entry], !publishedToday)}
      >
        {publishedToday ? '✓ In vendita oggi' : 'Metti oggi'}
      </button>
      <button
        type="button"
        className={`button button--small button--${inRepertoire ? 'quiet' : 'plain'}`}
        title="Repertorio: resta memorizzato e torna con «riporta la lista»"
        disabled={remembering.busy}
        onClick={() => remembering.run([entry], !inRepertoire)}
      >
        {inRepertoire ? '★ Nel repertorio' : '☆ Repertorio'}
      </button>
    </li>
  );
}
