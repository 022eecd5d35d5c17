/*
 * Joins the step dialogue, the guided form and the catalogue builder into one object for the page.
 * A typed message and a filled-in form both go through `run`, which checks the request and then
 * sends it with the dialogue's turns. A successful run adds its summary to the dialogue, and only
 * the form moves on to the next step.
 */
import { useState } from 'react';
import { useStepDialogue } from '../../ui/ai/useStepDialogue';
import { useBuilderRights } from './builderRights';
import { EMPTY_BUILDER_FORMS, promptOf, type AiBuilderForms, type BuilderKind } from './builderRules';
import {
  AI_BUILDER_STEPS,
  BUILDER_LABELS,
  deskSummary,
  NO_CATEGORY,
  WORKING_STEPS,
  type BuilderStepKey,
} from './builderTexts';
import { useCatalogueBuilder } from './useCatalogueBuilder';

/** The state and actions of the AI builder's page. */
export function useAiBuilder(categoryCount: number) {
  const dialogue = useStepDialogue<BuilderStepKey>('welcome');
  const [form, setForm] = useState(EMPTY_BUILDER_FORMS);
  const mayCreate = useBuilderRights();
  // The two fixed keys are tested first, since `mayCreate` accepts only builder kinds.
  const steps = AI_BUILDER_STEPS.filter(({ key }) => key === 'welcome' || key === 'done' || mayCreate(key));

  const building = useCatalogueBuilder({
    onDone: (outcome, { text }) =>
      dialogue.addAnswer(BUILDER_LABELS[outcome.kind], text, deskSummary(outcome)),
  });

  // Resolves to `false` without sending anything when a check fails.
  async function run(kind: BuilderKind, request: string): Promise<boolean> {
    const text = request.trim();
    building.clearError();
    // Catches blank messages only: a prompt from `promptOf` always contains fixed words.
    if (!text) building.fail(WORKING_STEPS[kind].request);
    else if (kind === 'dishes' && categoryCount === 0) building.fail(NO_CATEGORY);
    else return building.run(kind, { text, conversation: dialogue.turns });
    return false;
  }

  function goTo(next: BuilderStepKey): void {
    dialogue.goTo(next);
    building.clearError();
  }

  // `goTo` must come after the spread, so that it replaces the dialogue's own and also clears the
  // error.
  return {
    ...dialogue,
    steps,
    goTo,
    form,
    change: (fields: Partial<AiBuilderForms>) => setForm((before) => ({ ...before, ...fields })),
    busy: building.busy,
    error: building.error,
    /** Sends the message and stays on the step, so that the next message can refine the result. */
    send: (kind: BuilderKind) => void run(kind, dialogue.message),
    /** Sends the form, and continues with the next step if it succeeds. */
    async sendForm(kind: BuilderKind): Promise<void> {
      // Looks in the filtered steps, so a member without the right to tables goes from recipes
      // straight to "done".
      const next = steps[steps.findIndex(({ key }) => key === kind) + 1];
      if ((await run(kind, promptOf(kind, form))) && next) goTo(next.key);
    },
  };
}

export type AiBuilder = ReturnType<typeof useAiBuilder>;
