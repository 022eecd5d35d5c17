import { useEffect, useEffectEvent, useState } from 'react';
import { useLocation } from 'react-router';
import { errorStatus } from '../../core/http/errors';
import { useCustomer } from '../../core/session/customerSession';
import { conRitornoDopoAccesso } from '../../core/session/returnAfterLogin';
import { erroreDiRete } from '../../core/text/loadFailure';
import { useAction } from '../../ui/writing/useAction';
import { consumaIntento, ricordaIntento, type IntentKey } from './eventIntents';
import {
  attendEvent,
  fetchEventAttendance,
  fetchEventLike,
  likeEvent,
  unattendEvent,
  unlikeEvent,
  type EventAttendance,
  type EventLike,
} from './eventsApi';

type Call = (eventId: number) => Promise<EventAttendance | EventLike>;

/** Something that customers can say about an event, and take back: "Partecipa" or "Mi piace". */
interface Mark {
  intent: IntentKey;
  read: Call;
  set: Call;
  clear: Call;
  describe: (error: unknown) => string;
}

const NOT_SAVED = 'Non sono riuscito a salvare la tua scelta. Riprova.';

const describeFailure = (thing: string, byStatus: Record<number, string>) => (error: unknown) => {
  const status = errorStatus(error);
  if (!status) return erroreDiRete(error, thing);
  if (status === 404) return 'Questo evento non è più pubblicato.';
  return status >= 500
    ? 'Il server ha avuto un problema. Riprova fra poco.'
    : (byStatus[status] ?? NOT_SAVED);
};

const errorePartecipazione = describeFailure('la partecipazione', {
  401: 'La sessione è scaduta: accedi di nuovo per partecipare.',
  409: 'L’evento è terminato: non si può più partecipare.',
});
const erroreMiPiace = describeFailure('il Mi piace', {
  401: 'La sessione è scaduta: accedi di nuovo per mettere Mi piace.',
});

export const ATTENDANCE: Mark = {
  intent: 'bk-evento-partecipa',
  read: fetchEventAttendance,
  set: attendEvent,
  clear: unattendEvent,
  describe: errorePartecipazione,
};
export const LIKE: Mark = {
  intent: 'bk-evento-mi-piace',
  read: fetchEventLike,
  set: likeEvent,
  clear: unlikeEvent,
  describe: erroreMiPiace,
};

/** `closed` means that the mark can't be set any more. An intent that is waiting for it is then left alone. */
export function useEventMark(mark: Mark, eventId: number, listedCount: number, closed = false) {
  const { customer, isLoading, sessionUnverifiable } = useCustomer();
  const { pathname, search } = useLocation();
  const customerId = customer?.id;
  const [known, setKnown] = useState<{ cliente: number | undefined; on: boolean; count?: number }>();

  async function ask(call: Call): Promise<boolean> {
    const answer = await call(eventId);
    const isOn = 'liked' in answer ? answer.liked : answer.attending;
    setKnown({ cliente: customerId, on: isOn, count: answer.count });
    return isOn;
  }

  const change = useAction(async (call: Call): Promise<void> => void (await ask(call)), {
    failed: NOT_SAVED,
    isDone: async (_client, call) => (await ask(mark.read)) === (call === mark.set),
    describe: mark.describe,
    inPlace: true,
  });

  const readFirst = useEffectEvent(async () => {
    const replay = !closed && consumaIntento(mark.intent, eventId);
    const answered = replay
      ? await change.run(mark.set)
      : await ask(mark.read).then(
          () => true,
          () => false,
        );
    // Setting a mark twice does no harm, so the button works even without an answer.
    if (!answered) setKnown({ cliente: customerId, on: false });
  });

  useEffect(() => {
    if (customerId === undefined) return undefined;
    // If the effect runs twice in a row, the first run must not use up the intent.
    const timer = setTimeout(readFirst);
    return () => clearTimeout(timer);
  }, [customerId, eventId, closed]);

  const on = customerId !== undefined && known?.cliente === customerId ? known.on : undefined;
  const signedOut = !customer && !isLoading && !sessionUnverifiable;
  return {
    signedIn: customerId !== undefined,
    /** For users who are known to be signed out: a link through the sign-in and back. */
    signInLink: signedOut && {
      to: conRitornoDopoAccesso('/cliente/accedi', pathname + search),
      onClick: () => ricordaIntento(mark.intent, eventId),
    },
    /** Undefined until it has been read for this customer. */
    on,
    count: known?.count ?? listedCount,
    toggle: () => on !== undefined && void change.run(on ? mark.clear : mark.set),
    busy: change.busy,
    error: change.error,
  };
}
