import {
  useQueries,
  useQueryClient,
  type FetchQueryOptions,
  type UseQueryOptions,
} from '@tanstack/react-query';
import { useState } from 'react';
import { isSame } from '../../ui/forms/mergeEdits';
import { useEdits, type Edits } from '../../ui/forms/useEdits';
import type { BusinessCategory } from '../../venue/restaurant';
import { ONLY_FOR, STORED_RECORDS, type RecordName, type StoredRecords } from './storedRecords';
import type { StepQuestion, StepSurroundings, WizardStep } from './wizardStep';

interface Reading extends StepSurroundings {
  /** Answers from before this moment say nothing of what the set-up has saved since. */
  freshSince: number;
  /** The step is open, or another shows its form. */
  isWanted: boolean;
}

/** A step's form, as the step and whoever writes for it use it. */
export interface StepRecord<Form extends object> {
  /** The stored records with what was typed over them; none until they were read. */
  form: Form | undefined;
  /** Takes some fields. What differs from the stored records counts as typed. */
  change: (fields: Partial<Form>) => void;
  /** Something was typed that isn't saved. */
  dirty: boolean;
  /** Clears what was typed. */
  reset: () => void;
  /** For `AsyncView`, which hands on the form. */
  view: { data: Form | undefined; error: Error | null; refetch: () => void };
  /** What keeps the step from being saved: empty where its field says it. */
  problem: string | undefined;
  /** What the owner is asked before the step is saved. */
  question: StepQuestion | undefined;
  /** The form over records read just now, so that a save undoes nothing that others have changed. */
  toSave: (toBody?: WizardStep<Form, never>['toBody']) => Promise<StepSave>;
}

/**
 * A save on its way. It ends in one of two states: "saved" once the server has answered, or "unconfirmed" when no answer
 * came. Whoever sent it then asks `isStored`, and goes on if it is. Otherwise the owner stays on the step with what he
 * has typed, until a read of the records shows all of it: from then on it counts as saved, or its new rows would stand
 * beside the stored ones that they have become.
 */
export interface StepSave {
  body: object;
  says: string | undefined;
  end: (state: 'saved' | 'unconfirmed') => void;
  /** Whether the server's records hold all of it by now. */
  isStored: () => Promise<boolean>;
}

interface SentForm<Form extends object> {
  form: Form;
  body: object;
  toBody: WizardStep<Form, never>['toBody'];
}

/**
 * One step's form. It lives as long as the set-up, so that a step can be left and come back to. Only what was typed is
 * held: what another step or another person has changed in the same records shows through.
 */
export function useStepRecord<Form extends object, Name extends RecordName>(
  step: WizardStep<Form, Name>,
  { freshSince, isWanted, ...surroundings }: Reading,
): StepRecord<Form> {
  const client = useQueryClient();
  const { categories } = surroundings;
  const queries = step.reads
    .filter((name) => isKept(name, categories))
    .map((name) => ({ ...STORED_RECORDS[name], staleTime: 0 }) as UseQueryOptions);
  const read = useQueries({
    queries: queries.map((query) => ({ ...query, enabled: isWanted })),
    // What it makes stays the same object while nothing in it changes.
    combine: (reads) => ({
      stored: reads.every(({ data, dataUpdatedAt }) => data !== undefined && dataUpdatedAt >= freshSince)
        ? toForm(
            step,
            categories,
            reads.map(({ data }) => data),
          )
        : undefined,
      // What has no records stays as it was saved.
      readAt: reads.length > 0 ? Math.min(...reads.map(({ dataUpdatedAt }) => dataUpdatedAt)) : 0,
      error: reads.find(({ error }) => error)?.error ?? null,
      refetch: () => reads.forEach((one) => void one.refetch()),
    }),
  });
  const edits = useEdits(read.stored, read.readAt, useState<Edits>());
  const [unconfirmed, setUnconfirmed] = useState<SentForm<Form>>();

  const bodyOf = (typed: Form, stored: Form, toBody = step.toBody) =>
    toBody?.(typed, stored, surroundings) ?? {};
  const holds = (stored: Form, { body, toBody }: Omit<SentForm<Form>, 'form'>) =>
    isSame({ ...body, ...bodyOf(stored, stored, toBody) }, body);

  if (unconfirmed && read.stored && holds(read.stored, unconfirmed)) {
    setUnconfirmed(undefined);
    edits.saved(unconfirmed.form, true);
  }

  async function readNow(): Promise<Form> {
    const reads = queries.map((query) => client.fetchQuery({ ...query, retry: false } as FetchQueryOptions));
    return toForm(step, categories, await Promise.all(reads));
  }

  return {
    form: edits.form,
    change: edits.change,
    dirty: edits.dirty,
    reset: edits.reset,
    view: { data: edits.form, error: read.error, refetch: read.refetch },
    problem: edits.form ? step.problem?.(edits.form, surroundings) : '',
    question: edits.form && read.stored && step.question?.(edits.form, read.stored),
    async toSave(toBody) {
      const stored = await readNow();
      const typed = edits.applyTo(stored);
      const form = (await step.complete?.(typed)) ?? typed;
      const body = bodyOf(form, stored, toBody);
      // Of a part that is saved by another call, only that part is meant.
      if (!toBody) await step.beforeCall?.(form, stored);
      return {
        body,
        says: step.says?.(form),
        end: (state) =>
          state === 'saved' ? edits.saved(form, false) : setUnconfirmed({ form, body, toBody }),
        isStored: async () => holds(await readNow(), { body, toBody }),
      };
    },
  };
}

const isKept = (name: RecordName, categories: readonly BusinessCategory[]) =>
  !ONLY_FOR[name] || categories.includes(ONLY_FOR[name]);

/** `answers` are those of the records that the venue has. */
function toForm<Form extends object, Name extends RecordName>(
  step: WizardStep<Form, Name>,
  categories: readonly BusinessCategory[],
  answers: readonly unknown[],
): Form {
  const left = [...answers];
  const stored = step.reads.map((name) => [name, isKept(name, categories) ? left.shift() : []]);
  return step.toForm(Object.fromEntries(stored) as Pick<StoredRecords, Name>);
}
