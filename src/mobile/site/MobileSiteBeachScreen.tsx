/*
 * Renders the shared vertical page editor with the beach variant.
 */
import { MobileSiteVerticalPageScreen } from './MobileSiteVerticalPageScreen';

export default function MobileSiteBeachScreen() {
  return <MobileSiteVerticalPageScreen variant="beach" />;
}
