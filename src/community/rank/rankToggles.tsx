/*
 * Offers two switches, one for taking part in the ranking and one for appearing in it anonymously.
 * Both show the value from the standing and keep no copy of it, so a switch settles on its new
 * side only when a changed standing comes in. A click goes to the matching hook of
 * `useRankChoices`, whose `busy` blocks the switch while the choice is being saved.
 */
import { SwitchField } from '../../ui/fields/Field';
import { toast } from '../../ui/notices';
import type { RankStanding } from './rankFormat';
import { OUT_OF_RANKING, useRankAnonymity, useRankParticipation } from './useRankChoices';

export function RankParticipationToggle({ standing: { participating } }: { standing: RankStanding }) {
  // No success message is passed here, unlike for anonymity below.
  const saving = useRankParticipation();
  return (
    <section className="card form-section">
      <h2>Partecipare o no</h2>
      <SwitchField
        label="Partecipa alla classifica"
        hint={
          participating
            ? 'Il tuo locale è iscritto alla stagione in corso e matura credito raggiungendo i traguardi. Puoi uscire quando vuoi.'
            : OUT_OF_RANKING
        }
        checked={participating}
        disabled={saving.busy}
        onChange={(wanted) => void saving.run(wanted)}
      />
      <div className="notice notice--warning">
        <p>
          ⚠️ Uscire e restare anonimo sono due cose diverse: <b>uscire ti toglie dalla classifica</b>,
          l'anonimato ti lascia dentro senza mostrare chi sei. Se esci smetti di maturare nuovo credito da
          questo momento, ma <b>quello che hai già maturato non si tocca</b>: resta nel portafoglio e lo
          spendi come prima.
        </p>
      </div>
    </section>
  );
}

/**
 * Anonymity can be changed even by a venue that is out of the ranking. The hint then begins with
 * "Se rientri," instead of "Oggi", because its name isn't on show at the moment.
 */
export function RankAnonymityToggle({ standing: { anonymous, participating } }: { standing: RankStanding }) {
  // The message follows the value given to the callback. `anonymous` would be wrong here, as it
  // belongs to the render in which the switch was clicked and may still hold the old choice.
  const saving = useRankAnonymity((isAnonymous) =>
    toast.success(
      isAnonymous
        ? 'Da adesso compari in classifica come locale anonimo.'
        : 'Da adesso compari in classifica con il nome del tuo locale.',
    ),
  );
  return (
    <section className="card form-section">
      <h2>Come ti vedono gli altri</h2>
      <SwitchField
        label="Partecipa in forma anonima"
        hint={
          anonymous
            ? 'In classifica compari come «Locale anonimo #N», senza logo. Punti, traguardi e credito non cambiano di una virgola.'
            : `${participating ? 'Oggi' : 'Se rientri,'} in classifica compaiono il nome del tuo locale e il logo. Attivando l'anonimato restano solo posizione e punti.`
        }
        checked={anonymous}
        disabled={saving.busy}
        onChange={(wanted) => void saving.run(wanted)}
      />
      <div className="notice notice--warning">
        <p>
          ⚠️ Tieni presente una cosa: <b>tu sai qual è la tua riga anonima</b>, perché nella classifica la
          vedi evidenziata. Se pubblichi quello schermo o dici a qualcuno «l'anonimo #4711 sono io»,
          l'anonimato salta per tua scelta. È l'unico modo in cui questo interruttore può essere aggirato, e
          non dipende da noi.
        </p>
      </div>
    </section>
  );
}
