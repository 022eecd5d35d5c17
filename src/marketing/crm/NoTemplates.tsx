import { Link } from '../../ui/Link';

/** The way on for who wants to write before there is a template. */
export const NoTemplates = () => (
  <>
    Non hai ancora un template: <Link to="/admin/crm?tab=templates">preparane uno</Link>.
  </>
);
