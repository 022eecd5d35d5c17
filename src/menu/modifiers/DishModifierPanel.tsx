/*
 * Draws a collapsible admin panel that lists groups of dish options, opens a form for new ones and
 * hands each group to its own card. Groups and links come from two queries, which are joined into
 * one result so that the list waits for both. The links are then indexed by group, and each card
 * gets its own share. One editing object from useModifierEditing serves the creation form, the
 * cards and the moves, and the panel shows its problem above them.
 */
import { useQuery } from '@tanstack/react-query';
import { memo, useMemo, useState } from 'react';
import { groupBy } from '../../core/text/values';
import { AdminCollapsiblePanel } from '../../ui/page/AdminCollapsiblePanel';
import { AsyncView } from '../../ui/reading/AsyncView';
import { modifierGroupsQuery, modifierLinksQuery } from '../catalogueQueries';
import { DishModifierGroupCard } from './DishModifierGroupCard';
import { DishModifierGroupForm } from './DishModifierGroupForm';
import {
  EMPTY_GROUP_FORM,
  groupFormToUpsert,
  MODIFIER_REACH_AYCE,
  MODIFIER_REACH_OFFERED,
  MODIFIER_REACH_REQUIRED,
} from './dishModifierForm';
import { createModifierGroup } from './modifiersApi';
import type { DishModifierGroup, DishModifierLink } from './modifiersModel';
import type { DishCatalogue } from '../dishes/useDishCatalogue';
import { moveGroup, useModifierEditing, type ModifiersNow } from './useModifierEditing';

/**
 * The panel passes both on to the cards without reading them. As the panel is memoized, a parent
 * that renders again with the same two references doesn't redraw the list.
 */
type DishModifierPanelProps = Pick<DishCatalogue, 'dishes' | 'categories'>;

/** The options of the dishes: extras, variants, and ingredients to leave out. */
export const DishModifierPanel = memo(function DishModifierPanel(catalogue: DishModifierPanelProps) {
  const groups = useQuery(modifierGroupsQuery);
  const links = useQuery(modifierLinksQuery);
  const [isOpen, setIsOpen] = useState(false);
  const [isCreating, setIsCreating] = useState(false);
  const editing = useModifierEditing();
  // Falls back to an empty list, so the header shows 0 until the groups arrive.
  const listed = groups.data ?? [];

  // Takes the place of a single query for AsyncView. The data stays undefined until both queries
  // have answered, so no group appears without dishes just because its links are still loading.
  // Empty arrays are truthy, so a catalogue without groups still counts as loaded.
  const read = {
    data: groups.data && links.data && { groups: groups.data, links: links.data },
    error: groups.error ?? links.error,
    // Either query may have caused the error, so both are fetched again.
    refetch: () => Promise.all([groups.refetch(), links.refetch()]),
  };

  return (
    <AdminCollapsiblePanel
      compact
      title="Opzioni dei piatti"
      subtitle="Aggiunte, varianti e ingredienti da togliere, con il loro prezzo"
      count={listed.length}
      countAriaLabel={`${listed.length} gruppi di opzioni, ${listed.filter(({ active }) => active).length} attivi`}
      open={isOpen}
      onOpenChange={setIsOpen}
      actions={
        <button
          type="button"
          className="button button--line button--small"
          onClick={() => {
            // The form is a child of the panel, so a closed panel has to open along with it.
            setIsOpen(true);
            setIsCreating(true);
          }}
        >
          + Nuovo gruppo
        </button>
      }
    >
      <Explanation />
      {editing.problem && (
        <p className="dialog__error modifier-problem" role="alert">
          {editing.problem}
        </p>
      )}
      {isCreating && (
        <DishModifierGroupForm
          title="Nuovo gruppo"
          initial={EMPTY_GROUP_FORM}
          submitLabel="Crea il gruppo"
          busy={editing.busy}
          onCancel={() => setIsCreating(false)}
          onSubmit={async (form) => {
            // Takes the position from the groups that the editing hook passes in, not from this
            // render's list. With three groups, the new one gets position 3.
            const create = (now: ModifiersNow) =>
              createModifierGroup(groupFormToUpsert(form, now.groups.length));
            // The form closes only after a successful save. Otherwise it stays open with what was
            // typed.
            if (await editing.create(create)) setIsCreating(false);
          }}
        />
      )}
      <AsyncView query={read} what="le opzioni dei piatti">
        {(modifiers) =>
          modifiers.groups.length > 0 ? (
            <GroupList {...modifiers} {...catalogue} editing={editing} />
          ) : (
            !isCreating && (
              <p>
                Nessun gruppo ancora. Crea il primo con «+ Nuovo gruppo»: finché non colleghi un gruppo a un
                piatto, il piatto si ordina esattamente come oggi.
              </p>
            )
          )
        }
      </AsyncView>
    </AdminCollapsiblePanel>
  );
});

/**
 * Needs no data, so it is shown while the list is loading or has failed, too.
 */
const Explanation = () => (
  <>
    <p className="small">
      Un <b>gruppo</b> raccoglie le opzioni che si possono scegliere su un piatto: «Aggiunte» con la doppia
      mozzarella a +2,00&nbsp;€, «Cottura» con al sangue e ben cotta, «Togli» con senza cipolla. Lo crei una
      volta e lo colleghi a tutti i piatti che vuoi; il supplemento si somma al prezzo del piatto.
    </p>
    <div className="modifier-reach small">
      <h3>Dove si scelgono le opzioni</h3>
      <p>{MODIFIER_REACH_OFFERED}</p>
      <p>
        <b>{MODIFIER_REACH_REQUIRED}</b>
      </p>
      <p>{MODIFIER_REACH_AYCE}</p>
    </div>
  </>
);

interface GroupListProps extends DishModifierPanelProps {
  groups: DishModifierGroup[];
  links: DishModifierLink[];
  editing: ReturnType<typeof useModifierEditing>;
}

function GroupList({ groups, links, editing, ...catalogue }: GroupListProps) {
  // Groups without links have no entry in this map, which is why the lookup below falls back to an
  // empty list.
  const linksOf = useMemo(() => groupBy(links, ({ groupId }) => groupId), [links]);
  return (
    <ol className="modifier-groups">
      {groups.map((group, index) => (
        <li key={group.id}>
          <DishModifierGroupCard
            {...catalogue}
            group={group}
            links={linksOf.get(group.id) ?? []}
            editing={editing}
            place={index}
            count={groups.length}
            onMove={(step) => void editing.run((now) => moveGroup(now, group.id, step))}
          />
        </li>
      ))}
    </ol>
  );
}
