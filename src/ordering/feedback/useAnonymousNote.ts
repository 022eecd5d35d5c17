/*
 * Moves the assistant through its views: hidden, bubble, small cook, panel and thanks. Effects
 * drive the timed steps, and their cleanups cancel a timer as soon as its view or condition no
 * longer holds. The guest's actions drive the rest.
 */
import { useEffect, useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { useAction } from '../../ui/writing/useAction';
import { anonNoteSeenKey } from '../deviceKeys';
import { sendAnonymousNote } from '../table/tableOrderApi';
import type { TableLink } from '../tableLink';

export const ANON_NOTE_MAX_LENGTH = 1_000;
const BUBBLE_APPEARS_AFTER_MS = 4_000;
const BUBBLE_LASTS_MS = 8_000;
const THANKS_LAST_MS = 6_000;

/** Invites guests once per visit, shortly after their first order, to leave the venue a note. */
export function useAnonymousNote(link: TableLink, orderPlaced: boolean, isOrdering: boolean) {
  const [view, setView] = useState<'hidden' | 'bubble' | 'mascot' | 'panel' | 'thanks'>('hidden');
  const [note, setNote] = useState('');
  const seenKey = anonNoteSeenKey(link.slug, link.table);
  /** If the guest has started a note, the cook stays, so that they can continue it. */
  const closed = note.trim() ? 'mascot' : 'hidden';

  useEffect(() => {
    if (!orderPlaced || sessionStore.read(seenKey)) return;
    const timer = setTimeout(() => {
      // Marked only when the bubble appears, so a guest who leaves within the first 4 seconds can
      // still be invited later.
      sessionStore.write(seenKey, '1');
      setView('bubble');
    }, BUBBLE_APPEARS_AFTER_MS);
    return () => clearTimeout(timer);
  }, [orderPlaced, seenKey]);

  // The bubble covers the menu, so it soon disappears. The time doesn't count while it is hidden.
  useEffect(() => {
    // The time starts afresh after each interruption: a bubble that is covered after 5 seconds
    // gets the full 8 again.
    if (view !== 'bubble' || isOrdering) return;
    const timer = setTimeout(() => setView('mascot'), BUBBLE_LASTS_MS);
    return () => clearTimeout(timer);
  }, [view, isOrdering]);

  useEffect(() => {
    if (view === 'hidden') return;
    if (view === 'thanks') {
      const timer = setTimeout(() => setView('hidden'), THANKS_LAST_MS);
      return () => clearTimeout(timer);
    }
    // Depends on `closed` and not on `note`, so the listener is replaced only when the text starts
    // or stops being blank, not at each key.
    const onKeyDown = ({ key }: KeyboardEvent) => key === 'Escape' && setView(closed);
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [view, closed]);

  const sending = useAction(() => sendAnonymousNote(link, note.trim()), {
    failed: 'Invio non riuscito. Riprova fra poco.',
    ifUnconfirmed:
      'Non sappiamo se la nota è arrivata: se la invii di nuovo, il locale potrebbe leggerla due volte.',
    inPlace: true,
    onDone: () => {
      // Also makes `closed` hidden again, since no started note is left to return to.
      setNote('');
      setView('thanks');
    },
  });

  const { errors, check } = useFieldErrors({ note: !note.trim() && 'Scrivi prima il tuo consiglio.' });

  return {
    view,
    open: () => setView('panel'),
    hide: () => setView(closed),
    note,
    setNote,
    refusal: sending.error,
    busy: sending.busy,
    problem: errors.note,
    // A note of nothing but spaces fails the check, so it shows the problem and sends nothing.
    send: () => check() && void sending.run(),
  };
}
