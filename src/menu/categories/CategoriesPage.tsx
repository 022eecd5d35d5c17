/*
 * Shows the structure editor with the member's rights, or redirects to the admin start page if
 * there are none. The redirect replaces the history entry, so that Back doesn't lead here again.
 */
import { Navigate } from 'react-router';
import { AdminPageHeader } from '../../ui/page/AdminPageHeader';
import { AdminPageShell } from '../../ui/page/AdminPageShell';
import { MenuStructureEditor } from './MenuStructureEditor';
import { useStructureRights } from './useMenuStructure';

export default function CategoriesPage() {
  const rights = useStructureRights();
  if (!rights) return <Navigate to="/admin" replace />;
  return (
    <AdminPageShell>
      <AdminPageHeader eyebrow="Struttura menu" title="Categorie e sottocategorie" />
      <MenuStructureEditor {...rights} />
    </AdminPageShell>
  );
}
