import { Link } from '../../ui/Link';

/** Shown while there are no templates, with a link to create one. */
export const NoTemplates = () => (
  <>
    Non hai ancora un template: <Link to="/admin/crm?tab=templates">preparane uno</Link>.
  </>
);
