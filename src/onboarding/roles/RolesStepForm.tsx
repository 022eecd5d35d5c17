/*
 * Lays out the optional step for roles and invitations: an explanation, followed by the components
 * that do the actual work. It holds no state, takes no props and gives neither component a
 * callback, so what happens in them isn't reported back here.
 */
import { InviteButton } from '../../venue/team/InviteButton';
import { TeamManager } from '../../venue/team/TeamManager';

/** Roles and invitations are saved immediately, not with the step. */
const RolesStepForm = () => (
  <section className="form-section">
    <h3>👥 Ruoli e collaboratori</h3>
    <p className="small">
      Crea i <strong>ruoli</strong> con i permessi che ti servono (es. Sala, Cucina, Reception) e — se vuoi —{' '}
      <strong>invita subito i collaboratori</strong>: riceveranno un'email con il link per accedere.
    </p>
    <div className="notice">
      <p>
        <strong>Passaggio facoltativo.</strong> Puoi invitare uno o più collaboratori adesso oppure farlo più
        tardi da <strong>Locale → Team e ruoli</strong>. Premi «Continua» quando hai finito.
      </p>
    </div>
    <div>
      <InviteButton look="button--line" />
    </div>
    <TeamManager />
  </section>
);

export default RolesStepForm;
