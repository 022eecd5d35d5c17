import { useState } from 'react';
import { formatNumericDateIt } from '../../core/text/dates';
import { AsyncView } from '../../ui/AsyncView';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { useToday } from '../../ui/useToday';
import { BoardColumnFrame } from '../BoardColumnFrame';
import { NewStayDialog } from './NewStayDialog';
import { PendingStayCard, StayCard } from './StayCard';
import { boardColumns, type BoardColumn } from './staysModel';
import { useStaysBoard } from './useStaysBoard';

const COLUMNS: [BoardColumn, string, string][] = [
  ['arrivals', 'Arrivi oggi', 'success'],
  ['inHouse', 'In casa', 'info'],
  ['departures', 'Partenze oggi', 'warning'],
];

export default function HotelStaysPage() {
  const board = useStaysBoard();
  const today = useToday();
  const [isCreating, setCreating] = useState(false);
  return (
    <AdminPageShell>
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
          <div className="stack">
            {lists.pendingConfirmation.length > 0 && (
              <BoardColumnFrame title="Da confermare" count={lists.pendingConfirmation.length} tone="violet">
                <p className="help">
                  Prenotazioni senza pagamento né caparra: valgono solo dopo la vostra telefonata.
                  Confermandole parte in automatico l'email all'ospite.
                </p>
                <div className="reception__pending">
                  {lists.pendingConfirmation.map((stay) => (
                    <PendingStayCard key={stay.id} stay={stay} />
                  ))}
                </div>
              </BoardColumnFrame>
            )}
            <div className="reception__board">
              {COLUMNS.map(([column, title, tone]) => {
                const stays = boardColumns(lists)[column];
                return (
                  <BoardColumnFrame key={column} title={title} count={stays.length} tone={tone}>
                    {stays.length === 0 && <p className="reception__none">Nessun soggiorno</p>}
                    {stays.map((stay) => (
                      <StayCard key={stay.id} stay={stay} column={column} today={today} />
                    ))}
                  </BoardColumnFrame>
                );
              })}
            </div>
          </div>
        )}
      </AsyncView>
      {isCreating && <NewStayDialog onClose={() => setCreating(false)} />}
    </AdminPageShell>
  );
}
