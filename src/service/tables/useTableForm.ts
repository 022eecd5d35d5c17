import { useState } from 'react';
import { isSame, withoutUnchanged } from '../../ui/forms/mergeEdits';
import { useSessionState } from '../../ui/forms/useSessionState';

const NOTHING = {};

/** Holds a form for new tables. Input survives a visit to another page; sent values stay for the next tables. */
export function useTableForm<Form extends object>(name: string, first: Form) {
  const [base, setBase] = useState(first);
  const [typed, setTyped] = useSessionState<Partial<Form>>(name, NOTHING);
  return {
    form: { ...base, ...typed },
    isTyped: !isSame(typed, NOTHING),
    change: (fields: Partial<Form>) => setTyped((now) => withoutUnchanged({ ...now, ...fields }, base)),
    /** Call this once the tables exist. The form continues with `next`, and keeps what was typed in the meantime. */
    sent(form: Form, next = form): void {
      setBase(next);
      setTyped((now) => withoutUnchanged(now, form));
    },
  };
}
