/*
 * Wraps the push registration hook in a component, so that it can be loaded lazily.
 */
import { useCustomerPushRegistration } from '../core/native/push';

export default function CustomerPush() {
  useCustomerPushRegistration();
  return null;
}
