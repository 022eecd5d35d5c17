/*
 * Renders the shared vertical page editor in its takeaway variant.
 */
import { SiteVerticalPageEditor } from './SiteVerticalPageEditor';

export default function SiteTakeawayPage() {
  return <SiteVerticalPageEditor variant="takeaway" />;
}
