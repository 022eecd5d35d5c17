/*
 * Draws permissions as groups of checkboxes. Nothing is stored here: the parent passes the granted
 * codes, and a press on a box or on a group's buttons hands a new list back through onChange. A
 * box changes only when the parent passes that list in again as selected.
 */
import type { PermissionCode } from '../../core/session/staffSession';
import { groupPermissionsByLabel, withCodes, type PermissionGroup, type PermissionInfo } from './teamModel';
import '../../styles/venue/team.css';

interface ChecklistProps {
  selected: readonly PermissionCode[];
  /**
   * Gets the next selection as a whole, not just the code that was pressed, so the parent can
   * store it as it is.
   */
  onChange: (codes: PermissionCode[]) => void;
  /** True on the phone: no codes, and no symbols on the buttons. */
  brief?: boolean;
}

/** The permissions that a role can grant, by group. */
export const PermissionChecklist = ({
  permissions,
  ...list
}: ChecklistProps & { permissions: readonly PermissionInfo[] }) =>
  groupPermissionsByLabel(permissions).map((group) => (
    <PermissionGroupChecklist key={group.label} group={group} {...list} />
  ));

function PermissionGroupChecklist({
  group,
  selected,
  onChange,
  brief,
}: ChecklistProps & { group: PermissionGroup }) {
  // Boxes and group buttons share this path. A box passes a list with its one item, while «Tutti»
  // and «Nessuno» pass the whole group with on true or false. The current selection goes along, so
  // that codes of other groups are not left out.
  const set = (items: PermissionInfo[], on: boolean) =>
    onChange(
      withCodes(
        selected,
        items.map(({ code }) => code),
        on,
      ),
    );
  return (
    <div className="team-group" role="group" aria-label={group.label}>
      <div className="team-group__head">
        <h3>{group.label}</h3>
        <button
          type="button"
          className="button button--plain button--small"
          onClick={() => set(group.items, true)}
        >
          {brief ? 'Tutti' : '✓ Tutti'}
        </button>
        <button
          type="button"
          className="button button--plain button--small"
          onClick={() => set(group.items, false)}
        >
          {brief ? 'Nessuno' : '✕ Nessuno'}
        </button>
      </div>
      {group.items.map((item) => {
        const isGranted = selected.includes(item.code);
        return (
          <label
            key={item.code}
            className={`check team-permission${isGranted ? ' team-permission--granted' : ''}`}
          >
            <input
              type="checkbox"
              checked={isGranted}
              onChange={({ target }) => set([item], target.checked)}
            />
            <span>
              <b>{item.label}</b> <small>{item.description}</small> {!brief && <code>{item.code}</code>}
            </span>
          </label>
        );
      })}
    </div>
  );
}
