import type { AndroidAppRelease } from '../../core/native/mobileAppApi';

/** Notices about the installed phone app. Each one is dismissed under its own key. */
export type AppNotice =
  | { kind: 'store-move'; key: string; storeUrl: string; until: string; open: boolean }
  | { kind: 'update'; key: string; versionName: string };

/** The move to the store comes first. Closing it reveals the notice about a newer version. */
export function appNotices(release: AndroidAppRelease, installedBuild: number): AppNotice[] {
  const { available, versionCode, versionName, storeUrl, directDownloadUntil, directDownloadOpen } = release;
  const notices: AppNotice[] = [];
  if (storeUrl && directDownloadUntil) {
    notices.push({
      kind: 'store-move',
      key: `brisko.appStoreMove.dismissed.${directDownloadUntil}`,
      storeUrl,
      until: directDownloadUntil,
      open: directDownloadOpen === true,
    });
  }
  if (available === true && versionCode && versionName && versionCode > installedBuild) {
    notices.push({ kind: 'update', key: `brisko.appUpdate.dismissed.${versionCode}`, versionName });
  }
  return notices;
}
