/*
 * Shows the sheet behind "Altro": the member's sections that the bar had no room for, then the
 * other entries by group, then the licences. One query filters the sections and the entries
 * together. Choosing a row closes the sheet, clears the query and navigates. Whether the sheet is
 * open is up to the parent, while the query is kept here.
 */
import { useState } from 'react';
import { useNavigate } from 'react-router';
import { isNavItemComingSoon } from '../../admin/navigation/navConditions';
import { COMING_SOON_BADGE } from '../../cassa/online/platformPayments';
import { ForumUnreadDot } from '../../community/ForumUnreadDot';
import { OPEN_SOURCE_LICENSES_PATH } from '../../core/page/platformAddresses';
import { OvtIcon } from '../../ui/OvtIcon';
import {
  badgeDotLabel,
  isSectionComingSoon,
  type MobileNavSection,
  type SectionCounts,
} from './mobileNavigation';
import { MobileSheet } from '../MobileSheet';
import { matchesSearch } from '../../core/text/searchText';
import {
  alwaysVisibleMoreEntries,
  filterMoreEntries,
  visibleMoreEntries,
  type MobileMoreEntry,
  type MoreContext,
} from './moreEntries';

interface MobileMoreSheetProps {
  open: boolean;
  onClose: () => void;
  /** The member's sections that don't fit into the bar. */
  overflow: readonly MobileNavSection[];
  /** How much is new in each section. The dot on "Altro" adds up those in `overflow`. */
  badges: SectionCounts;
  context: MoreContext;
  /**
   * While true, the list is shorter and a loading line stands below it; the message that there is
   * nothing to show is held back, as it could still turn out wrong.
   */
  loading: boolean;
}

/** Lists everything that doesn't fit into the bar, in groups and with a search. */
export function MobileMoreSheet(props: MobileMoreSheetProps) {
  const { open, onClose, overflow, badges, context, loading } = props;
  const navigate = useNavigate();
  const [query, setQuery] = useState('');
  // A query of spaces doesn't count as a search, so the "Informazioni" group stays visible.
  const searching = query.trim() !== '';
  // The loading state picks the function that lists the entries; both take the same context, and
  // the query is applied to the result in either case.
  const entries = filterMoreEntries(
    (loading ? alwaysVisibleMoreEntries : visibleMoreEntries)(context),
    query,
  );
  // A section is searched by its long label, which is the text its row shows, and not by the short
  // one in the bar.
  const sections = overflow.filter(({ longLabel }) => matchesSearch(longLabel, query));

  // The query has to be cleared by hand: this component keeps its state while the sheet is closed,
  // so the next opening would otherwise start with the old search.
  function go(path: string): void {
    onClose();
    setQuery('');
    void navigate(path);
  }

  return (
    <MobileSheet open={open} onClose={onClose} title="Altro">
      <input
        className="input"
        type="search"
        aria-label="Cerca una sezione"
        placeholder="Cerca una sezione…"
        autoComplete="off"
        value={query}
        onFocus={keepHeight}
        onChange={(event) => setQuery(event.target.value)}
      />
      {sections.length > 0 && (
        <Group name="Le tue sezioni">
          {sections.map((section) => {
            // Can be undefined, null or 0. The `!!` below turns each into false, because React
            // would print a bare 0 in the row.
            const news = badges[section.id];
            return (
              <Row key={section.id} onClick={() => go(section.route)}>
                <OvtIcon name={section.icon} size={20} />
                {section.longLabel}
                {!!news && <ForumUnreadDot label={badgeDotLabel(news)} />}
                {isSectionComingSoon(section, context.platformFlags) && <Soon />}
              </Row>
            );
          })}
        </Group>
      )}
      {groupEntries(entries).map(([group, rows]) => (
        <Group key={group} name={group}>
          {rows.map((entry) => (
            <Row key={entry.navKey ?? entry.to} onClick={() => go(entry.to)}>
              {entry.label}
              {entry.navKey && isNavItemComingSoon(entry.navKey, context.platformFlags) && <Soon />}
            </Row>
          ))}
        </Group>
      ))}
      {!searching && (
        <Group name="Informazioni">
          <Row onClick={() => go(OPEN_SOURCE_LICENSES_PATH)}>Licenze open source</Row>
        </Group>
      )}
      {loading && <p className="soft">Caricamento…</p>}
      {!loading && entries.length + sections.length === 0 && (
        <p className="soft">
          {searching ? `Nessuna sezione trovata per «${query}».` : 'Nessuna sezione da mostrare.'}
        </p>
      )}
    </MobileSheet>
  );
}

/** Keeps the sheet's height while searching: a shorter list would move the search field. */
function keepHeight({ currentTarget }: React.FocusEvent): void {
  // Looks for the surrounding dialog from the field upwards, and does nothing if there is none.
  const sheet = currentTarget.closest<HTMLElement>('[role=dialog]');
  // Fixes the height measured at the moment of focus as the minimum, but leaves 24px of the screen
  // free. A sheet of 700px on a screen of 650px gets 626px, one of 400px keeps 400px.
  if (sheet) sheet.style.minHeight = `min(${sheet.offsetHeight}px, 100dvh - 24px)`;
}

/**
 * A Set keeps the order of insertion, so the groups appear in the order of their first entry, and
 * entries of one group come together even if they are apart in the list. Names are taken from the
 * filtered entries, so a group without a match leaves no empty heading.
 */
const groupEntries = (entries: MobileMoreEntry[]) =>
  [...new Set(entries.map(({ group }) => group))].map(
    (name) => [name, entries.filter(({ group }) => group === name)] as const,
  );

function Group({ name, children }: { name: string; children: React.ReactNode }) {
  return (
    <section className="m-more">
      <h3>{name}</h3>
      <div className="m-more__rows">{children}</div>
    </section>
  );
}

const Row = ({ onClick, children }: { onClick: () => void; children: React.ReactNode }) => (
  <button type="button" className="m-more__row" onClick={onClick}>
    {children}
  </button>
);

const Soon = () => <span className="m-soon">{COMING_SOON_BADGE}</span>;
