import type { PermissionCode } from '../../core/session/staffSession';
import { permissionLabel, type PermissionInfo } from './teamModel';
import '../../styles/venue/team.css';

interface PermissionTagsProps {
  codes: readonly PermissionCode[];
  permissions: readonly PermissionInfo[];
}

export const PermissionTags = ({ codes, permissions }: PermissionTagsProps) => (
  <ul className="team-tags">
    {codes.map((code) => (
      <li key={code} title={code}>
        {permissionLabel(permissions, code)}
      </li>
    ))}
  </ul>
);
