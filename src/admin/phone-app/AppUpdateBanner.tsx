/*
 * Compares the installed build with the latest release through a query, and shows the first
 * resulting notice that the user hasn't closed. Closing it records its key, both for later starts
 * and in local state, so the next notice takes its place at once. Both kinds are drawn by the same
 * line component, which receives the icon, the texts and the link. While the query is disabled,
 * loading or failed without data, the list is empty and nothing is drawn.
 */
import { useQuery } from '@tanstack/react-query';
import { useState, type ReactNode } from 'react';
import {
  adminAppPageUrl,
  getInstalledBuildNumber,
  getLatestAndroidApp,
} from '../../core/native/mobileAppApi';
import { isDismissed, dismiss } from '../../core/page/dismiss';
import { isNativeApp } from '../../core/native/plugins';
import { formatIsoDayLongIt } from '../../core/text/dates';
import { ExternalLink } from '../../ui/ExternalLink';
import { appNotices, type AppNotice } from './appNotices';
import '../../styles/ui/notices.css';

/**
 * Without a build number there is nothing to compare, so the release isn't even requested. The
 * result is then an empty list and not undefined, which the query library would treat as an error.
 */
async function readAppNotices(): Promise<AppNotice[]> {
  const build = await getInstalledBuildNumber();
  return build === undefined ? [] : appNotices(await getLatestAndroidApp(), build);
}

/** Tells users of the phone app that there is a newer version, or that the app has moved to the store. */
export function AppUpdateBanner() {
  // Not in browsers: there is nothing to read, and an answer without a request would pass for a working connection.
  const { data: notices = [] } = useQuery({
    queryKey: ['app-notices'],
    queryFn: readAppNotices,
    enabled: isNativeApp(),
  });
  // React doesn't track what `isDismissed` reads, so adding a key here is what draws the banner
  // again after a close.
  const [closed, setClosed] = useState<string[]>([]);
  // The order of `appNotices` decides which one wins. With a store move and an update to 42,
  // closing the first reveals the second; once 42 is closed, a later 43 has a new key and shows
  // again.
  const notice = notices.find(({ key }) => !closed.includes(key) && !isDismissed(key));
  if (!notice) return null;

  function close(key: string): void {
    dismiss(key);
    setClosed([...closed, key]);
  }

  // Testing `kind` narrows the union: `storeUrl`, `until` and `open` exist only in this branch,
  // and `versionName` only after it.
  if (notice.kind === 'store-move') {
    return (
      <AppNoticeLine
        icon="🏪"
        label="L'app si sposta sul Play Store"
        link={
          <ExternalLink href={notice.storeUrl}>
            Apri sul Play Store <span aria-hidden="true">↗</span>
          </ExternalLink>
        }
        closeLabel="Non mostrare più questo avviso"
        onClose={() => close(notice.key)}
      >
        {notice.open ? <StoreMoveAhead until={notice.until} /> : <StoreMoveDone />}
      </AppNoticeLine>
    );
  }
  return (
    <AppNoticeLine
      icon="⬆️"
      label="Aggiornamento dell'app disponibile"
      link={
        <ExternalLink href={adminAppPageUrl}>
          Apri la pagina <span aria-hidden="true">↗</span>
        </ExternalLink>
      }
      closeLabel="Non mostrare più questo avviso per questa versione"
      closeTitle="Non mostrare più per questa versione"
      onClose={() => close(notice.key)}
    >
      <strong>C'è una versione più recente dell'app ({notice.versionName}).</strong> Non si aggiorna da sola:
      aprila dal browser del telefono, nella pagina «Scarica l'app» del tuo pannello.
    </AppNoticeLine>
  );
}

function StoreMoveAhead({ until }: { until: string }) {
  // For "2026-09-30" the sentence ends with "fino al 30 settembre 2026". If the formatter gives
  // nothing, it stops after "da soli".
  const day = formatIsoDayLongIt(until);
  return (
    <>
      <strong>L'app si installa dal Play Store.</strong> Scaricala da lì e gli aggiornamenti arriveranno da
      soli{day && `: il download dal pannello resta attivo fino al ${day}`}.
    </>
  );
}

const StoreMoveDone = () => (
  <>
    <strong>L'app ora si aggiorna dal Play Store.</strong> Il download dal pannello è chiuso: reinstallala
    dallo store per continuare a ricevere gli aggiornamenti.
  </>
);

interface AppNoticeLineProps {
  /**
   * Hidden from screen readers, so `label` and the text must make sense without it.
   */
  icon: string;
  label: string;
  link: ReactNode;
  closeLabel: string;
  /**
   * The tooltip of the close button. It falls back to `closeLabel`, and only the update notice
   * passes a shorter one.
   */
  closeTitle?: string;
  onClose: () => void;
  children: ReactNode;
}

function AppNoticeLine(props: AppNoticeLineProps) {
  const { icon, label, link, closeLabel, closeTitle = closeLabel, onClose, children } = props;
  return (
    <section className="notice notice--line notice--warning" aria-label={label}>
      <p>
        <span aria-hidden="true">{icon}</span> {children} {link}
      </p>
      <button
        type="button"
        className="button button--quiet button--icon"
        title={closeTitle}
        aria-label={closeLabel}
        onClick={onClose}
      >
        ✕
      </button>
    </section>
  );
}
