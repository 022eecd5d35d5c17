import { createdBadge, type ResolvedRoleTemplate } from './roleTemplates';

/** A standard role's name, with a badge if the venue already has this role. */
export function TemplateName({ resolved }: { resolved: ResolvedRoleTemplate }) {
  const badge = createdBadge(resolved);
  return (
    <span className="record__title cluster">
      <span aria-hidden="true">{resolved.template.emoji}</span>
      {resolved.template.name}
      {badge && <span className="state state--success">{badge}</span>}
    </span>
  );
}
