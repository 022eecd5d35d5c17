/*
 * Serves the platform's notices to staff and remembers who has dismissed which. The active list
 * still contains dismissed notices, so a client needs the ids from the second route to hide them.
 */
import type { SystemNotice } from '../../src/admin/dashboard/systemNoticesApi';
import type { Server } from '../kit/server';
import { platformTable } from '../kit/store';
import { staff } from '../venue/staff';

/** Notices from the platform to the staff of all venues. Each member dismisses them individually. */
export const systemNotices = platformTable<SystemNotice>('systemNotices');
/**
 * Each row pairs one member with one notice, so dismissing a notice doesn't affect colleagues.
 */
const closedNotices = platformTable<{ id: number; accountId: number; noticeId: number }>('closedNotices');

export function notificationRoutes(server: Server): void {
  server.get('/api/notifications/active', staff(), ({ platform }) => systemNotices(platform).all());

  server.get('/api/notifications/dismissed', staff(), ({ platform, member }) =>
    closedNotices(platform)
      .where(({ accountId }) => accountId === member.id)
      .map(({ noticeId }) => noticeId),
  );

  server.post('/api/notifications/:id/dismiss', staff(), ({ platform, member, id }) => {
    const closed = { accountId: member.id, noticeId: systemNotices(platform).get(id).id };
    const known = closedNotices(platform).find(
      (row) => row.accountId === closed.accountId && row.noticeId === closed.noticeId,
    );
    // Dismissing a notice twice leaves a single row, so the list of ids has no duplicates.
    if (!known) closedNotices(platform).add(closed);
  });
}
