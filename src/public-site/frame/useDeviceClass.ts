/*
 * Sorts the window's width into three classes. A resize rerenders the component only if the class
 * changes, because `useSyncExternalStore` compares the returned texts.
 */
import { useSyncExternalStore } from 'react';

export type DeviceClass = 'mobile' | 'tablet' | 'desktop';

export const MOBILE_BREAKPOINT_PX = 700;
const DESKTOP_FROM_PX = 1024;

function readDeviceClass(): DeviceClass {
  // 700 px is still mobile, 701 to 1023 px is tablet.
  if (window.innerWidth <= MOBILE_BREAKPOINT_PX) return 'mobile';
  return window.innerWidth < DESKTOP_FROM_PX ? 'tablet' : 'desktop';
}

function onResize(listener: () => void): () => void {
  window.addEventListener('resize', listener);
  return () => window.removeEventListener('resize', listener);
}

/** Returns which of the public site's three layouts fits the window. */
export const useDeviceClass = () =>
  useSyncExternalStore<DeviceClass>(onResize, readDeviceClass, () => 'desktop');
