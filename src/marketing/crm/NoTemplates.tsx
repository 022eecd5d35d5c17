import { Link } from '../../ui/Link';

/** A link to the templates, shown while there is none. */
export const NoTemplates = () => (
  <>
    Non hai ancora un template: <Link to="/admin/crm?tab=templates">preparane uno</Link>.
  </>
);
