import { queryOptions } from '@tanstack/react-query';
import { getApiBaseUrl, readRecordOr } from '../http/apiClient';
import { platformUrl } from '../page/platformAddresses';
import { formatIsoDayLongIt } from '../text/dates';
import { importPlugin } from './plugins';

/** The staff's Android app, as the platform publishes it. */
export interface AndroidAppRelease {
  available?: boolean;
  versionName?: string;
  /** Compared with the installed build. */
  versionCode?: number;
  sizeBytes?: number;
  releasedAt?: string;
  fileName?: string;
  /** The fingerprint of the file. */
  sha256?: string;
  /** None while the app is not on the Play Store. */
  storeUrl?: string | null;
  directDownloadOpen?: boolean;
  /** The last day of the direct download: 2026-09-30. */
  directDownloadUntil?: string | null;
}

/** Empty while none is published. */
export const getLatestAndroidApp = () =>
  readRecordOr<AndroidAppRelease>('/api/mobile-app/android/latest', {});

export const androidReleaseQuery = queryOptions({
  queryKey: ['android-release'],
  queryFn: getLatestAndroidApp,
});

export const androidDownloadUrl = `${getApiBaseUrl()}/api/mobile-app/android/download`;
export const adminAppPageUrl = platformUrl('/admin/app');

/** What the file is called where its record doesn't say. */
export const APP_FILE_NAME = 'brisko-locale.apk';

export type AppDownloadState = ReturnType<typeof toAppDownloadState>;

/** From where the app can be had. */
export function toAppDownloadState(release: AndroidAppRelease | undefined) {
  const directClosed = release?.directDownloadOpen === false;
  return {
    storeUrl: release?.storeUrl || undefined,
    canDownload: release?.available === true && !directClosed,
    directClosed,
    closingOn: formatIsoDayLongIt(release?.directDownloadUntil),
  };
}

/** The build of the phone app around the page; none in a browser. */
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

/** "12,5 MB"; empty when there is nothing worth telling. */
export function formatSizeMb(bytes: number | null | undefined): string {
  const size = megabytes.format(Math.max(0, bytes ?? 0) / 1_048_576);
  return size === '0' ? '' : `${size} MB`;
}
