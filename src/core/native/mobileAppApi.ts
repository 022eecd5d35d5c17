import { queryOptions } from '@tanstack/react-query';
import { getApiBaseUrl, readRecordOr } from '../http/apiClient';
import { platformUrl } from '../page/platformAddresses';
import { formatIsoDayLongIt } from '../text/dates';
import { importPlugin } from './plugins';

/** The latest release of the staff's Android app. */
export interface AndroidAppRelease {
  available?: boolean;
  versionName?: string;
  /** Compared with the installed build. */
  versionCode?: number;
  sizeBytes?: number;
  releasedAt?: string;
  fileName?: string;
  sha256?: string;
  /** Missing until the app is on the Play Store. */
  storeUrl?: string | null;
  directDownloadOpen?: boolean;
  /** The last day of the direct download, such as "2026-09-30". */
  directDownloadUntil?: string | null;
}

/** Returns an empty record if no release is published. */
export const getLatestAndroidApp = () =>
  readRecordOr<AndroidAppRelease>('/api/mobile-app/android/latest', {});

export const androidReleaseQuery = queryOptions({
  queryKey: ['android-release'],
  queryFn: getLatestAndroidApp,
});

export const androidDownloadUrl = `${getApiBaseUrl()}/api/mobile-app/android/download`;
export const adminAppPageUrl = platformUrl('/admin/app');

/** The file name if the release doesn't have one. */
export const APP_FILE_NAME = 'brisko-locale.apk';

export type AppDownloadState = ReturnType<typeof toAppDownloadState>;

/** Returns how the app can be installed: from the store, by direct download, or both. */
export function toAppDownloadState(release: AndroidAppRelease | undefined) {
  const directClosed = release?.directDownloadOpen === false;
  return {
    storeUrl: release?.storeUrl || undefined,
    canDownload: release?.available === true && !directClosed,
    directClosed,
    closingOn: formatIsoDayLongIt(release?.directDownloadUntil),
  };
}

/** Returns the build number of the installed phone app, or undefined in a browser. */
export async function getInstalledBuildNumber(): Promise<number | undefined> {
  try {
    const { App } = await importPlugin('app');
    const build = Number.parseInt((await App.getInfo()).build, 10);
    return Number.isNaN(build) ? undefined : build;
  } catch {
    return undefined;
  }
}

const megabytes = new Intl.NumberFormat('it-IT', { maximumFractionDigits: 1 });

/** Returns "12,5 MB", or an empty text if the size is unknown or rounds to 0. */
export function formatSizeMb(bytes: number | null | undefined): string {
  const size = megabytes.format(Math.max(0, bytes ?? 0) / 1_048_576);
  return size === '0' ? '' : `${size} MB`;
}
