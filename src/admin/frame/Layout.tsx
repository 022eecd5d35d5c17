/*
 * Arranges the menu, the banners and the current route's page. The open state of the menu lives
 * here: the toggle flips it, while the sidebar and the backdrop can only close it. The permission
 * guard surrounds just the routed page, so the notices and banners are rendered outside it. The
 * chat panel has a permission check of its own.
 */
import { useRef, useState, type ReactNode } from 'react';
import { Outlet } from 'react-router';
import { useAuth } from '../../core/session/staffSession';
import { AppToaster } from '../../ui/AppToaster';
import { useEscapableOverlay } from '../../ui/dialogs/useEscapableOverlay';
import { SkipLink } from '../../ui/page/SkipLink';
import { InformativaAttribuzione } from '../../venue/InformativaAttribuzione';
import { AdminPermissionGuard } from '../navigation/AdminPermissionGuard';
import { AiChatPanel } from '../assistant/AiChatPanel';
import { ConsultantBanner } from './ConsultantBanner';
import { OnboardingBanner } from './OnboardingBanner';
import { Sidebar } from './Sidebar';
import { useAdminPanelTheme } from './useAdminPanelTheme';
import '../../styles/admin/layout.css';
import '../../styles/ui/page-parts.css';

/**
 * The notices are shown above the banners, and onSignOut is passed on to the sidebar.
 */
interface LayoutProps {
  notices?: ReactNode;
  onSignOut: () => void;
}

/** The frame of the admin panel on wide screens: the menu on the side, and the page next to it. */
export default function Layout({ notices, onSignOut }: LayoutProps) {
  const [menuOpen, setMenuOpen] = useState(false);
  const { me, hasPermission } = useAuth();
  // Needed to give the focus back when the menu is dismissed.
  const toggle = useRef<HTMLButtonElement>(null);
  const closeMenu = () => setMenuOpen(false);
  useAdminPanelTheme();

  return (
    <div className="layout">
      <SkipLink />
      <button
        ref={toggle}
        type="button"
        className="layout__toggle"
        aria-expanded={menuOpen}
        aria-label={menuOpen ? 'Chiudi menu' : 'Apri menu'}
        onClick={() => setMenuOpen(!menuOpen)}
      >
        <span />
        <span />
        <span />
      </button>
      {menuOpen && (
        <MenuBackdrop
          onClose={() => {
            // Dismissing the menu returns the focus to the button that opened it, so keyboard
            // users keep their place. Following a menu entry calls closeMenu alone and leaves the
            // focus untouched.
            closeMenu();
            toggle.current?.focus();
          }}
        />
      )}
      <aside className={`side${menuOpen ? ' side--open' : ''}`}>
        <Sidebar onNavigate={closeMenu} onSignOut={onSignOut} />
      </aside>
      <main className="layout__page">
        {notices}
        <ConsultantBanner />
        <OnboardingBanner />
        <InformativaAttribuzione />
        <AdminPermissionGuard>
          <Outlet />
        </AdminPermissionGuard>
      </main>
      {hasPermission('AI_CHAT') && <AiChatPanel restaurantId={me?.restaurantId} />}
      <AppToaster />
    </div>
  );
}

/** Covers the page behind the open menu. A tap on it, Escape and Back close the menu. */
function MenuBackdrop({ onClose }: { onClose: () => void }) {
  // The hook sits in this component, not in Layout, because the backdrop is mounted only while the
  // menu is open. Called in Layout, it would be active with the menu closed, too.
  useEscapableOverlay(onClose);
  // Hidden from screen readers, which can use the labelled toggle button to close the menu.
  return <div className="layout__backdrop" aria-hidden="true" onClick={onClose} />;
}
