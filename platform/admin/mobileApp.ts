/*
 * Publishes the staff's Android app: one route describes the latest version, the other delivers
 * the package. Both build the archive from the stored publication, so the announced size and
 * checksum match the downloaded bytes as long as the publication stays the same. The first route
 * also sets a cookie for the download path, which the second accepts in place of a token.
 */
import { strToU8, zipSync } from 'fflate';
import { createHash } from 'node:crypto';
import type { AndroidAppRelease } from '../../src/core/native/mobileAppApi';
import { refuse } from '../kit/refusal';
import { anyone, file, Reply, type Server } from '../kit/server';
import { findSession, findSessionByCookie, openPathTo } from '../kit/sessions';
import { platformRecord } from '../kit/store';
import { staff } from '../venue/staff';

/** The staff's phone app, as published by the platform. */

type Publication = Omit<AndroidAppRelease, 'sizeBytes' | 'sha256'>;

const androidPublication = platformRecord<Publication>('androidPublication', {
  available: true,
  versionName: '1.0.0',
  versionCode: 1,
  releasedAt: '2026-09-01T08:00:00Z',
  fileName: 'orvetta-locale.apk',
  directDownloadOpen: true,
});

/**
 * Part of the archive, so new wording changes the size and checksum even if the version stays the
 * same.
 */
const NOTE =
  'Questo pacchetto viene da una piattaforma di prova: si scarica e si verifica come quello vero, ma non si installa.\n';

/** Creates the package, which is an archive. With a fixed date, a version always has the same checksum. */
const packageOf = ({ versionName = '' }: Publication) =>
  zipSync({ 'LEGGIMI.txt': strToU8(NOTE), 'versione.txt': strToU8(versionName) }, { mtime: '2026-01-01' });

/**
 * Used both for the route and for the cookie's path, which have to match for the plain link to
 * work.
 */
const DOWNLOAD = '/api/mobile-app/android/download';

export function mobileAppRoutes(server: Server): void {
  server.get('/api/mobile-app/android/latest', staff(), ({ platform, header }) => {
    const publication = androidPublication(platform).get();
    const bytes = packageOf(publication);
    const sha256 = createHash('sha256').update(bytes).digest('hex');
    const session = findSession(platform, 'staff', header('Authorization'));
    // The file is downloaded through a plain link, which can't send a token, so it needs a cookie.
    const headers = session && { 'Set-Cookie': openPathTo(platform, session, DOWNLOAD) };
    return new Reply(200, { ...publication, sizeBytes: bytes.length, sha256 }, headers);
  });

  server.get(DOWNLOAD, anyone, ({ platform, header }) => {
    const session =
      findSession(platform, 'staff', header('Authorization')) ??
      findSessionByCookie(platform, 'staff', header('Cookie'));
    if (!session) refuse(403, "Solo chi ha un account del locale può scaricare l'app.");
    // Read again here, so that closing the download also stops members who received their cookie
    // earlier.
    const publication = androidPublication(platform).get();
    // Only an explicit false closes the download. If directDownloadOpen is undefined, it stays
    // open.
    if (!publication.available || publication.directDownloadOpen === false)
      refuse(410, 'Il file non si scarica più dal pannello.');
    return file(packageOf(publication), 'application/vnd.android.package-archive', {
      'Content-Disposition': `attachment; filename="${publication.fileName}"`,
    });
  });
}
