import { useEffect, useEffectEvent, useState } from 'react';
import { useLocation, useSearchParams } from 'react-router';
import { useToday } from '../../ui/reading/useToday';
import {
  filtriEventiInParametri,
  leggiFiltriEventi,
  leggiUltimiFiltriEventi,
  salvaUltimiFiltriEventi,
  type FiltriEventi,
} from './filtriEventi';

const TYPING_PAUSE_MS = 350;

/** The filters are stored in the URL. Without any, those of the customer's last visit are used. */
export function useFiltriEventi() {
  const { search } = useLocation();
  const [, setSearchParams] = useSearchParams();
  const oggi = useToday();
  const [remembered, setRemembered] = useState(() => (search ? '' : leggiUltimiFiltriEventi()));
  if (search && remembered) setRemembered('');
  const filtri = leggiFiltriEventi(new URLSearchParams(search || remembered), oggi);

  function change(next: FiltriEventi): void {
    setRemembered('');
    setSearchParams(filtriEventiInParametri(next), { replace: true });
  }

  const restore = useEffectEvent(() => setSearchParams(filtriEventiInParametri(filtri), { replace: true }));
  useEffect(() => {
    if (remembered) restore();
    else salvaUltimiFiltriEventi(search);
  }, [search, remembered]);

  // While the user types, the text field is ahead of the URL. It follows the URL if that changes elsewhere.
  const [box, setBox] = useState({ q: filtri.q, text: filtri.q });
  if (box.q !== filtri.q)
    setBox({ q: filtri.q, text: box.text.trim() === filtri.q.trim() ? box.text : filtri.q });
  const typed = box.text.trim();
  const searchTyped = useEffectEvent(() => typed !== filtri.q.trim() && change({ ...filtri, q: typed }));
  useEffect(() => {
    const timer = setTimeout(searchTyped, TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed]);

  const setText = (text: string) => setBox({ ...box, text });
  function reset(): void {
    setText('');
    change(leggiFiltriEventi(new URLSearchParams()));
  }

  return { filtri, oggi, change, reset, text: box.text, setText };
}
