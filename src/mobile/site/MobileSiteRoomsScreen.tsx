/*
 * Renders the shared vertical page editor with the rooms variant.
 */
import { MobileSiteVerticalPageScreen } from './MobileSiteVerticalPageScreen';

export default function MobileSiteRoomsScreen() {
  return <MobileSiteVerticalPageScreen variant="rooms" />;
}
