/*
 * Lists permission codes as tags, taking labels and tooltips from the permissions passed in.
 */
import type { PermissionCode } from '../../core/session/staffSession';
import { permissionLabel, type PermissionInfo } from './teamModel';
import '../../styles/venue/team.css';

interface PermissionTagsProps {
  codes: readonly PermissionCode[];
  permissions: readonly PermissionInfo[];
  /** True if the tooltips also say what each permission allows. */
  described?: boolean;
}

export function PermissionTags({ codes, permissions, described }: PermissionTagsProps) {
  // The tooltip is the bare code when the code is not among the permissions, has no description,
  // or described is off. Otherwise the description follows the code.
  const hint = (code: PermissionCode) => {
    const { description } = permissions.find((permission) => permission.code === code) ?? {};
    return described && description ? `${code} — ${description}` : code;
  };
  return (
    <ul className="team-tags">
      {codes.map((code) => (
        <li key={code} title={hint(code)}>
          {permissionLabel(permissions, code)}
        </li>
      ))}
    </ul>
  );
}
