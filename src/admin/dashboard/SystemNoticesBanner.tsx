/*
 * Shows the platform's notices and lets the member close them one by one. The list lives in the
 * query cache, and a closed notice is taken out there, which renders the banner again without it.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { closeSystemNotice, systemNoticesQuery, type SystemNotice } from './systemNoticesApi';
import '../../styles/ui/notices.css';

/**
 * Partial, because a notice can have a type without an entry. Such a notice falls back to
 * INFORMATION.
 */
const LOOKS: Partial<Record<string, { icon: string; look: string }>> = {
  WARNING: { icon: '⚠️', look: 'notice--warning' },
  MAINTENANCE: { icon: '🔧', look: 'notice--muted' },
};
const INFORMATION = { icon: 'ℹ️', look: '' };

/** Shows announcements from the platform, until the member closes them. */
export function SystemNoticesBanner() {
  const client = useQueryClient();
  const { data: notices = [], isPending } = useQuery(systemNoticesQuery);

  function close({ id }: SystemNotice): void {
    // Nothing waits for this call, so the notice disappears at once.
    closeSystemNotice(id);
    // If the cache has no list, the updater returns undefined, and setQueryData then leaves the
    // cache as it is.
    client.setQueryData(systemNoticesQuery.queryKey, (shown) => shown?.filter((one) => one.id !== id));
  }

  // After a failed read nothing is pending any more, and the default empty list shows no notice.
  if (isPending) return <AwaitedNotice />;
  return notices.map((notice) => {
    const { icon, look } = LOOKS[notice.type] ?? INFORMATION;
    return (
      <div key={notice.id} className={`notice notice--line ${look}`}>
        <p>
          <span aria-hidden="true">{icon}</span> <strong>{notice.title}</strong> {notice.message}
        </p>
        <button
          type="button"
          className="button button--quiet button--icon"
          title="Chiudi"
          aria-label="Chiudi notifica"
          onClick={() => close(notice)}
        >
          ✕
        </button>
      </div>
    );
  });
}
