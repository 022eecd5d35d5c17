import type { RouteObject } from 'react-router';
import { page, redirect, screen } from './routeLines';

/** The pages below `/admin`, inside the staff frame. This list is loaded with that frame, so guests never load it. */
export const adminPages: RouteObject[] = [
  // Admin
  { index: true, element: page(() => import('../admin/dashboard/AdminHomeRedirect')) },
  screen('app', () => import('../admin/phone-app/AppDownloadPage')),
  redirect('setup-requests', '/admin'),

  // Guide
  screen('guide', () => import('../guide/GuidePage')),

  // Venue: account
  screen('account', () => import('../venue/account/AdminAccountPage')),
  screen('action-log', () => import('../admin/action-log/ActionLogPage')),
  screen('personalizzazione', () => import('../admin/appearance/AdminAppearancePage')),

  // Venue: profile and settings
  screen('profile', () => import('../venue/profile/ProfilePage')),
  screen('settings', () => import('../venue/settings/RestaurantSettingsPage')),

  // Venue: team
  screen('team', () => import('../venue/team/TeamPage')),
  screen('hotel/team', () => import('../hotel/team/HotelTeamPage')),

  // Menu
  screen('categories', () => import('../menu/categories/CategoriesPage')),
  redirect('sub-categories', '/admin/categories'),
  screen('dishes', () => import('../menu/dishes/DishesPage')),
  screen('menus', () => import('../menu/menus/MenusPage')),
  screen('menus/:id', () => import('../menu/menus/MenuDetailPage')),
  screen('ai-builder', () => import('../menu/ai/AIBuilderPage')),
  screen('menu-migration', () => import('../menu/import/MenuMigrationPage')),

  // Service
  screen('orders', () => import('../service/orders/OrdersPage')),
  screen('tables', () => import('../service/tables/TablesPage')),
  screen('sale', () => import('../service/tables/SalePage')),
  screen('table-pin', () => import('../service/tables/TablePinPage')),
  screen('takeaway/menu', () => import('../service/takeaway/TakeawayDailyMenuPage')),
  screen('takeaway/orders', () => import('../service/takeaway/TakeawayOrdersPage')),
  screen('takeaway/settings', () => import('../service/takeaway/TakeawaySettingsPage')),

  // Cassa
  screen('cassa', () => import('../cassa/desk/CassaPage')),
  screen('cassa/setup', () => import('../cassa/setup/CassaSetupWizard')),

  // Site
  screen('site/home', () => import('../site/pages/SiteHomePage')),
  screen('site/about', () => import('../site/pages/SiteAboutPage')),
  screen('site/menu', () => import('../site/menu-page/SiteMenuPage')),
  screen('site/contacts', () => import('../site/contacts/SiteContactsPage')),
  screen('site/rooms', () => import('../site/pages/SiteRoomsPage')),
  screen('site/beach', () => import('../site/pages/SiteBeachPage')),
  screen('site/takeaway', () => import('../site/pages/SiteTakeawayPage')),
  screen('site/theme', () => import('../site/theme/SiteThemePage')),
  screen('site/seo', () => import('../site/seo/SiteSeoPage')),
  screen('site/ai-builder', () => import('../site/wizard/SiteAiWizardPage')),
  screen('site/languages', () => import('../site/languages/SiteLanguagesPage')),

  // Hotel
  screen('hotel/rooms', () => import('../hotel/rooms/HotelRoomsPage')),
  screen('hotel/stays', () => import('../hotel/stays/HotelStaysPage')),
  screen('hotel/housekeeping', () => import('../hotel/housekeeping/HotelHousekeepingPage')),
  screen('hotel/charges', () => import('../hotel/charges/HotelChargesPage')),
  screen('hotel/reviews', () => import('../hotel/reviews/HotelReviewsPage')),
  screen('hotel/fiscal', () => import('../hotel/taxes/HotelFiscalPage')),
  screen('hotel/settings', () => import('../hotel/settings/HotelSettingsPage')),
  screen('hotel/channels', () => import('../hotel/channels/HotelChannelsPage')),

  // Beach
  screen('beach/umbrellas', () => import('../beach/umbrellas/BeachUmbrellasPage')),
  screen('beach/reservations', () => import('../beach/reservations/BeachReservationsPage')),
  screen('beach/orders', () => import('../beach/orders/BeachOrdersPage')),
  screen('beach/menu', () => import('../beach/menu/BeachMenuPage')),
  screen('beach/config', () => import('../beach/settings/BeachBookingConfigPage')),

  // Backoffice
  screen('inventory', () => import('../backoffice/inventory/InventoryPage')),
  screen('recipes', () => import('../backoffice/recipes/RecipesPage')),
  screen('statistics', () => import('../backoffice/statistics/StatisticsPage')),
  screen('expenses', () => import('../backoffice/expenses/ExpensesPage')),
  screen('csv-documents', () => import('../backoffice/documents/CsvDocumentsPage')),

  // Reservations
  screen('reservations', () => import('../reservations/list/ReservationsPage')),
  screen('site/reservations', () => import('../reservations/settings/SiteReservationsPage')),

  // Marketing
  screen('loyalty', () => import('../marketing/loyalty/LoyaltyPage')),
  screen('anonymous-notes', () => import('../marketing/notes/AnonymousNotesPage')),
  screen('review-requests', () => import('../marketing/reviews/ReviewRequestsPage')),
  screen('events', () => import('../marketing/events/EventsAdminPage')),
  screen('crm', () => import('../marketing/crm/CrmPage')),
  screen('social', () => import('../marketing/social/SocialPage')),

  // Print studio
  screen('print-studio', () => import('../print/projects/PrintStudioListPage')),
  screen('print-studio/:id', () => import('../print/chat/PrintStudioProjectPage')),
  screen('print-studio/:id/editor', () => import('../print/editor/PrintStudioEditorPage')),

  // Community
  screen('rank', () => import('../community/rank/RankPage')),
  screen('forum', () => import('../community/forum/ForumPage')),
  screen('forum/c/:categorySlug', () => import('../community/forum/ForumPage')),
  screen('forum/c/:categorySlug/t/:threadId', () => import('../community/forum/ForumPage')),
];
