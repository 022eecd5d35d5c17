import { useState } from 'react';
import { isSame, withoutUnchanged } from '../../ui/forms/mergeEdits';
import { useSessionState } from '../../ui/forms/useSessionState';

const NOTHING = {};

/** A form for new tables. What was typed outlives a look at another page; what was sent stays for the next ones. */
export function useTableForm<Form extends object>(name: string, first: Form) {
  const [base, setBase] = useState(first);
  const [typed, setTyped] = useSessionState<Partial<Form>>(name, NOTHING);
  return {
    form: { ...base, ...typed },
    isTyped: !isSame(typed, NOTHING),
    change: (fields: Partial<Form>) => setTyped((now) => withoutUnchanged({ ...now, ...fields }, base)),
    /** The tables are there. The form goes on from `next`, with what was typed meanwhile. */
    sent(form: Form, next = form): void {
      setBase(next);
      setTyped((now) => withoutUnchanged(now, form));
    },
  };
}
