/*
 * Keeps the legal consent status and decides whether an announced change is to be shown now.
 * `useGateStatus` reads the status at the start and after refused requests. This hook adds new
 * reads once the announced day has come, and remembers in the browser which notice was put off
 * today.
 */
import { useEffect, useState } from 'react';
import { localStore } from '../../core/browserStorage';
import { LEGAL_CONSENT_REQUIRED } from '../../core/http/apiClient';
import { todayInRome } from '../../core/text/dates';
import { isRecord } from '../../core/text/json';
import { announcedDay, legalNoticeKey } from './accountModel';
import { fetchLegalConsentStatus } from './gdprApi';
import { useGateStatus } from './useGateStatus';

const PUT_OFF_KEY = 'brisko.legalNotice.later';
const CHECK_EVERY_MS = 60_000;
/**
 * The check runs each minute and whenever the window gets the focus, so this limit keeps it from
 * sending a request each time.
 */
const ASK_AT_MOST_EVERY_MS = 5 * 60_000;

/**
 * The choice holds only for the day it was made, by the date in Rome. The hook calls this once,
 * when it mounts.
 */
function readNoticePutOffToday(): unknown {
  const stored = localStore.readJson(PUT_OFF_KEY, isRecord);
  return stored?.giorno === todayInRome() ? stored.avviso : undefined;
}

/** Returns which legal texts the member still has to accept, and from when. */
export function useLegalConsent() {
  const { status, setStatus, askIfOlderThan } = useGateStatus(
    fetchLegalConsentStatus,
    LEGAL_CONSENT_REQUIRED,
  );
  const [putOffNotice, setPutOffNotice] = useState(readNoticePutOffToday);
  const day = announcedDay(status);
  const noticeKey = status && legalNoticeKey(status);

  // The panel may stay open for days, so ask the server again once the announced day has come.
  useEffect(() => {
    // The day is also undefined once consent is required, so the timer and the listeners are
    // removed as soon as the server says so.
    if (!day) return;
    const check = () => todayInRome() >= day && askIfOlderThan(ASK_AT_MOST_EVERY_MS);
    const timer = setInterval(check, CHECK_EVERY_MS);
    window.addEventListener('focus', check);
    document.addEventListener('visibilitychange', check);
    return () => {
      clearInterval(timer);
      window.removeEventListener('focus', check);
      document.removeEventListener('visibilitychange', check);
    };
  }, [day, askIfOlderThan]);

  return {
    status,
    isAnnounced: day !== undefined && putOffNotice !== noticeKey,
    // The stored entry makes the choice survive a reload, and the state hides the notice at once.
    putOff() {
      localStore.writeJson(PUT_OFF_KEY, { avviso: noticeKey, giorno: todayInRome() });
      setPutOffNotice(noticeKey);
    },
    forget: () => setStatus(undefined),
  };
}
