/*
 * Renders the shared vertical page editor in its rooms variant.
 */
import { SiteVerticalPageEditor } from './SiteVerticalPageEditor';

export default function SiteRoomsPage() {
  return <SiteVerticalPageEditor variant="rooms" />;
}
