/*
 * Holds the standard roles and compares them with a venue's categories, permission catalogue and
 * saved roles. `resolveRoleTemplates` drops the roles that don't suit the venue and describes the
 * others: what they would grant, what is missing and whether they exist already. The small
 * functions at the end work on that result, to decide if a role can be created, to turn it into a
 * draft for the editor and to label it. Nothing here keeps state or calls the server.
 */
import type { PermissionCode } from '../../core/session/staffSession';
import type { BusinessCategory } from '../restaurant';
import {
  groupPermissionsByLabel,
  HOTEL_PERMISSION_CODES,
  isHotelCode,
  type PermissionInfo,
  type RoleDraft,
  type StaffRole,
} from './teamModel';

/** The standard roles for each kind of venue, and how they compare with the venue's own roles. */

export interface RoleTemplate {
  /**
   * Compared with saved roles without regard to case or outer spaces, and used as the name of the
   * new role.
   */
  name: string;
  emoji: string;
  summary: string;
  /** Empty if the role suits every venue. */
  categories: readonly BusinessCategory[];
  /** Other names under which a saved role counts as this one. */
  aliases?: readonly string[];
  /**
   * The role can be created only if the catalogue contains all of these.
   */
  permissionCodes: readonly PermissionCode[];
}

/**
 * The order here is the order in which roles are offered, since filtering and mapping preserve it.
 */
export const ROLE_TEMPLATES: readonly RoleTemplate[] = [
  {
    name: 'Cameriere',
    emoji: '🧑\u200D🍳',
    summary: 'Prende le comande al tavolo, le manda in cucina e le porta avanti fino al servito.',
    categories: ['RISTORAZIONE'],
    permissionCodes: ['ORDERS_READ', 'ORDERS_TAKE', 'ORDERS_ADVANCE', 'TABLES', 'RESERVATIONS'],
  },
  {
    name: 'Cuoco',
    emoji: '👨\u200D🍳',
    summary: 'Vede le comande in arrivo, segna i piatti finiti e tiene ricette e magazzino di cucina.',
    categories: ['RISTORAZIONE'],
    permissionCodes: ['ORDERS_READ', 'ORDERS_ADVANCE', 'MENU_DISHES', 'RECIPES', 'INVENTORY'],
  },
  {
    name: 'Barman',
    emoji: '🍹',
    summary: 'Gestisce le comande del bar, la disponibilità delle bevande e le scorte del banco.',
    categories: ['RISTORAZIONE'],
    permissionCodes: ['ORDERS_READ', 'ORDERS_ADVANCE', 'MENU_DISHES', 'INVENTORY'],
  },
  {
    name: 'Cassiere',
    emoji: '💰',
    summary: 'Incassa, emette scontrino e fattura, chiude i conti. Non tocca menu, sito e impostazioni.',
    categories: ['RISTORAZIONE'],
    permissionCodes: ['ORDERS_READ', 'ORDERS_CASH'],
  },
  {
    name: 'Responsabile di sala',
    emoji: '📋',
    summary: 'Coordina il servizio: tavoli e sale, prenotazioni, ordini e cassa, andamento della giornata.',
    categories: ['RISTORAZIONE'],
    permissionCodes: [
      'ORDERS_READ',
      'ORDERS_TAKE',
      'ORDERS_ADVANCE',
      'ORDERS_MANAGE',
      'ORDERS_CASH',
      'TABLES',
      'RESERVATIONS',
      'MENU_DISHES',
      'DASHBOARD',
    ],
  },
  {
    name: 'Magazziniere',
    emoji: '📦',
    summary: 'Carichi, giacenze, sprechi e rettifiche, più bolle, fatture fornitore e spese generali.',
    categories: [],
    permissionCodes: ['INVENTORY', 'EXPENSES'],
  },
  {
    name: 'Bagnino',
    emoji: '⛱️',
    summary: 'Tutto il lido: ombrelloni e planimetria, noleggi, prenotazioni e ordini dai lettini.',
    categories: ['BALNEAZIONE'],
    permissionCodes: ['BEACH'],
  },
  {
    name: 'Reception',
    emoji: '🛎️',
    summary: 'Check-in e check-out, conto camera e addebiti, prenotazioni online degli ospiti.',
    categories: ['HOTEL'],
    aliases: ['Receptionist'],
    permissionCodes: ['HOTEL_STAYS', 'HOTEL_CHARGES', 'HOTEL_BOOKING'],
  },
  {
    name: 'Ai piani',
    emoji: '🧹',
    summary: 'Aggiorna lo stato di pulizia delle camere. Non vede conti, prezzi né dati degli ospiti.',
    categories: ['HOTEL'],
    aliases: ['Governante'],
    permissionCodes: ['HOUSEKEEPING'],
  },
  {
    name: 'Responsabile hotel',
    emoji: '🏨',
    summary: 'Tutto il modulo hotel: camere e tipologie, soggiorni, pulizie, conti e booking engine.',
    categories: ['HOTEL'],
    permissionCodes: HOTEL_PERMISSION_CODES,
  },
];

/**
 * Chosen by permission and not by category: one hotel permission is enough. That gives Reception,
 * Ai piani and Responsabile hotel.
 */
export const HOTEL_ROLE_TEMPLATES = ROLE_TEMPLATES.filter(({ permissionCodes }) =>
  permissionCodes.some(isHotelCode),
);

export interface ResolvedRoleTemplate {
  template: RoleTemplate;
  /** The role's permissions, in the order of the server's catalogue. */
  granted: PermissionInfo[];
  /** Permissions that the catalogue lacks. The role can't be created without them, because it would be incomplete. */
  missingCodes: PermissionCode[];
  /**
   * Labels of the catalogue groups from which the role gets nothing. A group with even one granted
   * permission isn't listed.
   */
  excludedGroups: string[];
  /**
   * The name as it was saved, with its own case and spacing. Null if no saved role matches.
   */
  existingRoleName: string | null;
}

/** Venues without categories count as restaurants. */
export function templateFitsCategories(
  { categories }: RoleTemplate,
  declared: readonly BusinessCategory[],
): boolean {
  // Must come first: a role for every venue has no category to match, so both checks below would
  // reject it.
  if (categories.length === 0) return true;
  // One category in common is enough. A venue with HOTEL and BALNEAZIONE gets the roles of both,
  // but none that are only for RISTORAZIONE.
  return declared.length === 0
    ? categories.includes('RISTORAZIONE')
    : categories.some((one) => declared.includes(one));
}

export interface TemplateContext {
  permissions: readonly PermissionInfo[];
  roles: readonly StaffRole[];
  /**
   * Roles created since the list was read. Without them, a role just created would be offered
   * again until the next read.
   */
  newRoleNames?: readonly string[];
  declaredCategories: readonly BusinessCategory[];
  /**
   * The full list by default. A caller can pass a narrower one, such as `HOTEL_ROLE_TEMPLATES`.
   */
  templates?: readonly RoleTemplate[];
}

/**
 * Both sides of a comparison must go through this, so that " ai PIANI" equals "Ai piani".
 */
const folded = (name: string) => name.trim().toLowerCase();

/**
 * Returns one entry for each role that suits the venue, including those that exist already or lack
 * permissions. Leaving these out is up to the caller, with `isCreatable`.
 */
export function resolveRoleTemplates(context: TemplateContext): ResolvedRoleTemplate[] {
  const { permissions, roles, newRoleNames = [], declaredCategories, templates = ROLE_TEMPLATES } = context;
  const groups = groupPermissionsByLabel(permissions);
  const names = [...roles.map(({ name }) => name), ...newRoleNames];
  // Maps the folded name to the name as saved, so a match can be shown in the owner's spelling. If
  // two names fold alike the later one wins, and the new names come last.
  const savedNames = new Map(names.map((name) => [folded(name), name]));

  return templates
    .filter((template) => templateFitsCategories(template, declaredCategories))
    .map((template) => {
      const { name, aliases = [], permissionCodes } = template;
      const isGranted = ({ code }: PermissionInfo) => permissionCodes.includes(code);
      // `granted` filters the catalogue and so takes its order, while `missingCodes` keeps the
      // order of the template. The role's own name is looked up before its aliases: with both
      // "Reception" and "Receptionist" saved, the result is "Reception".
      return {
        template,
        granted: permissions.filter(isGranted),
        missingCodes: permissionCodes.filter((wanted) => !permissions.some(({ code }) => code === wanted)),
        excludedGroups: groups.filter(({ items }) => !items.some(isGranted)).map(({ label }) => label),
        existingRoleName: [name, ...aliases].map((one) => savedNames.get(folded(one))).find(Boolean) ?? null,
      };
    });
}

export const isCreatable = ({ existingRoleName, missingCodes }: ResolvedRoleTemplate) =>
  existingRoleName === null && missingCodes.length === 0;

/**
 * Takes the codes from `granted`, so anything the catalogue lacks is left out silently. Check
 * `isCreatable` first, or the draft may be incomplete.
 */
export const draftOf = ({ template, granted }: ResolvedRoleTemplate): RoleDraft => ({
  name: template.name,
  summary: template.summary,
  permissionCodes: granted.map(({ code }) => code),
});

/**
 * Quotes the saved name only if it differs from the standard one by more than case and outer
 * spaces, as happens with an alias.
 */
export function createdBadge({ template, existingRoleName }: ResolvedRoleTemplate): string | undefined {
  if (existingRoleName === null) return undefined;
  return folded(existingRoleName) === folded(template.name)
    ? 'Già creato'
    : `Già creato come «${existingRoleName}»`;
}
