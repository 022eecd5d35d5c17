/*
 * Renders the shared vertical page editor in its beach variant.
 */
import { SiteVerticalPageEditor } from './SiteVerticalPageEditor';

export default function SiteBeachPage() {
  return <SiteVerticalPageEditor variant="beach" />;
}
