/*
 * Shows the hotel's stays for the day, with the bookings that are still to come below them. One
 * query supplies the board, which `Board` splits into a section for bookings to confirm and three
 * columns. The reserved bookings have their own query, but their panel sits inside the board's
 * `AsyncView` and so depends on its data. The dialog for a new stay lies outside it, so it can be
 * opened even if the board doesn't load.
 */
import { useState } from 'react';
import { formatNumericDateIt } from '../../core/text/dates';
import { AsyncView } from '../../ui/reading/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useToday } from '../../ui/reading/useToday';
import { BoardSection } from '../BoardSection';
import { BookingCard } from './BookingCard';
import { NewStayDialog } from './NewStayDialog';
import { StayCard } from './StayCard';
import { reservedStaysQuery } from './staysApi';
import { StaysPanel } from './StaysPanel';
import { boardColumns, type BoardColumn, type HotelStaysBoard } from './staysModel';
import { useStaysBoard } from './useStaysBoard';

/**
 * The order here is the order on the screen. `column` selects the list from `boardColumns` and is
 * also passed to each card, while the other properties go to the section as its heading.
 */
const COLUMNS: { column: BoardColumn; title: string; tone: string }[] = [
  { column: 'arrivals', title: 'Arrivi oggi', tone: 'success' },
  { column: 'inHouse', title: 'In casa', tone: 'info' },
  { column: 'departures', title: 'Partenze oggi', tone: 'warning' },
];

/** How many expanded cards a column shows without scrolling. */
const CARDS_IN_SIGHT = 3;

export default function HotelStaysPage() {
  const board = useStaysBoard();
  // The same date goes to the subtitle and to the cards. The subtitle adds noon to it, which is
  // far from both ends of the day, so a shift of a few hours doesn't change the date shown.
  const today = useToday();
  // The dialog is mounted only while this is true, so each opening starts with default values.
  const [isCreating, setCreating] = useState(false);
  return (
    <AdminPageShell board>
      <AdminPageHeader
        eyebrow="Hotel"
        title="Soggiorni"
        subtitle={`Board giornaliero — ${formatNumericDateIt(`${today}T12:00`)}`}
        actions={
          <button type="button" className="button button--main" onClick={() => setCreating(true)}>
            + Nuovo soggiorno
          </button>
        }
      />
      <AsyncView
        query={board}
        what="i soggiorni"
        loading="Caricamento soggiorni..."
        failed="Impossibile caricare i soggiorni."
      >
        {(lists) => (
          <>
            <Board board={lists} today={today} />
            <StaysPanel
              title="Prenotazioni"
              subtitle="Gli ospiti che devono ancora arrivare"
              query={reservedStaysQuery}
              empty="Nessuna prenotazione in arrivo."
            >
              {(some) => some.map((stay) => <BookingCard key={stay.id} stay={stay} />)}
            </StaysPanel>
          </>
        )}
      </AsyncView>
      {isCreating && <NewStayDialog onClose={() => setCreating(false)} />}
    </AdminPageShell>
  );
}

/**
 * Draws the board from lists that are already loaded. The section for bookings to confirm
 * disappears when there are none, whereas an empty column stays and says so.
 */
function Board({ board, today }: { board: HotelStaysBoard; today: string }) {
  const pending = board.pendingConfirmation;
  // The columns' counts, cards and folding are all taken from this one result, so a badge can't
  // differ from the number of cards below it.
  const stays = boardColumns(board);
  // Folding is decided per column: with three stays the cards start expanded, with four they all
  // start folded.
  return (
    <div className="hotel-board">
      {pending.length > 0 && (
        <BoardSection
          title="Da confermare"
          count={pending.length}
          tone="violet"
          hint="Prenotazioni senza pagamento né caparra: valgono solo dopo la vostra telefonata. Confermandole parte in automatico l'email all'ospite."
        >
          {pending.map((stay) => (
            <BookingCard key={stay.id} stay={stay} />
          ))}
        </BoardSection>
      )}
      <div className="hotel-board__columns">
        {COLUMNS.map(({ column, ...heading }) => (
          <BoardSection key={column} {...heading} count={stays[column].length} empty="Nessun soggiorno">
            {stays[column].map((stay) => (
              <StayCard
                key={stay.id}
                stay={stay}
                column={column}
                today={today}
                startsFolded={stays[column].length > CARDS_IN_SIGHT}
              />
            ))}
          </BoardSection>
        ))}
      </div>
    </div>
  );
}
