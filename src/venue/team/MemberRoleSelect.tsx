import { useRef, useState, type ComponentProps } from 'react';
import { RoleOptions } from './RoleOptions';
import type { StaffMember, StaffRole } from './teamModel';

interface MemberRoleSelectProps extends Omit<ComponentProps<'select'>, 'onChange' | 'value'> {
  member: StaffMember;
  roles: readonly StaffRole[];
  busy: boolean;
  /** Saves the role. If that fails, the member's current role is shown again. */
  onChoose: (roleId: number) => Promise<unknown>;
}

/**
 * Saves a member's role as soon as it is selected. The arrow keys select other roles on the way to the right one, so on
 * the keyboard it is only saved on Enter or on blur. Escape goes back.
 */
export function MemberRoleSelect({ member, roles, busy, onChoose, ...select }: MemberRoleSelectProps) {
  const { roleId } = member;
  const [chosen, setChosen] = useState<number>();
  const isByKey = useRef(false);

  async function save(id = chosen): Promise<void> {
    if (id !== undefined && id !== roleId && !busy) await onChoose(id);
    setChosen(undefined);
  }

  return (
    <select
      className="input"
      {...select}
      value={chosen ?? roleId ?? ''}
      aria-busy={busy}
      onPointerDown={() => {
        isByKey.current = false;
      }}
      onKeyDown={({ key }) => {
        isByKey.current = true;
        if (key === 'Enter') void save();
        if (key === 'Escape') setChosen(undefined);
      }}
      onBlur={() => void save()}
      onChange={({ target }) => {
        const id = Number(target.value);
        setChosen(id);
        if (!isByKey.current) void save(id);
      }}
    >
      {!roles.some(({ id }) => id === roleId) && <option value={roleId ?? ''}>—</option>}
      <RoleOptions roles={roles} />
    </select>
  );
}
