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
  /** Records that were fetched before this time may lack what the set-up has saved since. */
  freshSince: number;
  /** True while the step is open, or another step shows its data. */
  isWanted: boolean;
}

/** A step's form, for the step itself and for the AI and photos that fill it in. */
export interface StepRecord<Form extends object> {
  /** The stored records with unsaved changes applied. Undefined until they are loaded. */
  form: Form | undefined;
  /** Changes some fields. Those that differ from the stored records count as unsaved. */
  change: (fields: Partial<Form>) => void;
  /** True while there are unsaved changes. */
  dirty: boolean;
  /** Discards the unsaved changes. */
  reset: () => void;
  /** For `AsyncView`, which passes on the form. */
  view: { data: Form | undefined; error: Error | null; refetch: () => void };
  /** Why the step can't be saved. Empty if the field itself shows the reason. */
  problem: string | undefined;
  /** A question to the owner before the step is saved. */
  question: StepQuestion | undefined;
  /** Applies the unsaved changes to newly fetched records, so that saving doesn't undo what others have changed. */
  toSave: (toBody?: WizardStep<Form, never>['toBody']) => Promise<StepSave>;
}

/**
 * A save in progress. Without an answer, it ends as "unconfirmed": check `isStored`, and continue if it is. Otherwise,
 * the owner stays on the step until a refresh shows all changes. From then on, they count as saved. Otherwise, new rows
 * would appear beside their stored copies.
 */
export interface StepSave {
  body: object;
  says: string | undefined;
  end: (state: 'saved' | 'unconfirmed') => void;
  /** Returns whether the server's records contain all changes. */
  isStored: () => Promise<boolean>;
}

interface SentForm<Form extends object> {
  form: Form;
  body: object;
  toBody: WizardStep<Form, never>['toBody'];
}

/** One step's form. It lives as long as the set-up, and only keeps changed fields, so that other changes show up. */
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
    // The result stays the same object while nothing in it changes.
    combine: (reads) => ({
      stored: reads.every(({ data, dataUpdatedAt }) => data !== undefined && dataUpdatedAt >= freshSince)
        ? toForm(
            step,
            categories,
            reads.map(({ data }) => data),
          )
        : undefined,
      // A step without records keeps its form as it was saved.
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
      // A caller with its own `toBody` saves only a part of the form, so don't save anything else.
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

/** `answers` only contains records of the venue's own categories. */
function toForm<Form extends object, Name extends RecordName>(
  step: WizardStep<Form, Name>,
  categories: readonly BusinessCategory[],
  answers: readonly unknown[],
): Form {
  const left = [...answers];
  const stored = step.reads.map((name) => [name, isKept(name, categories) ? left.shift() : []]);
  return step.toForm(Object.fromEntries(stored) as Pick<StoredRecords, Name>);
}
