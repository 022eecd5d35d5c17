/*
 * Renders the shared vertical page editor with the takeaway variant.
 */
import { MobileSiteVerticalPageScreen } from './MobileSiteVerticalPageScreen';

export default function MobileSiteTakeawayScreen() {
  return <MobileSiteVerticalPageScreen variant="takeaway" />;
}
