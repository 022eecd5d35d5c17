/*
 * Leads back from a project's screens to the print studio list.
 */
import { MobileBackLink } from '../MobileBackLink';

export const MobileBackToProjects = () => (
  <MobileBackLink to="/admin/print-studio" label="Torna ai progetti" />
);
