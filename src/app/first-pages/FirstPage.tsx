/*
 * Lays out the static first view of a table's page from data that its caller has already read,
 * with the first category's dish cards passed in as children. It keeps no state: `drawFirstDishes`
 * places the result before the app's root, and `handOverToApp` removes it once the app draws
 * there.
 */
import type { ReactNode } from 'react';
import { AllergenFilterPanel } from '../../ordering/dishes/AllergenFilterPanel';
import { categorySectionId, CategoryStrip } from '../../ordering/dishes/CategoryStrip';
import type { PublicMenuCategory } from '../../ordering/publicVenueModel';
import type { TableLink } from '../../ordering/tableLink';
import type { TableVenue } from '../../ordering/tableVenue';
import type { Course } from '../../ordering/table/courseProgressModel';
import { Courses } from '../../ordering/table/Courses';
import { LoyaltyLoginBanner } from '../../ordering/table/LoyaltyLoginBanner';
import { TableHeader } from '../../ordering/table/TableHeader';

interface FirstPageProps {
  link: TableLink;
  /**
   * The caller needn't supply `isKnown`, because the header below is given true in any case.
   */
  venue: Omit<TableVenue, 'isKnown'>;
  courses: readonly Course[];
  categories: PublicMenuCategory[];
  /** The dishes of the first category. */
  children: ReactNode;
}

/**
 * Does nothing itself. `handOverToApp` remembers the last button tapped outside the dishes' order
 * controls and clicks its counterpart in the app.
 */
const later = () => undefined;

/** The upper part of a table's page, drawn before the app is loaded. */
export function FirstPage({ link, venue, courses, categories, children }: FirstPageProps) {
  // Undefined for an empty list: the section then has no id and its heading is empty. The strip
  // needs at least two categories.
  const [category] = categories;
  return (
    <main className="table-page" aria-busy="true">
      {venue.loyaltyEnabled && <LoyaltyLoginBanner slug={link.slug} />}
      <TableHeader
        link={link}
        venue={{ ...venue, isKnown: true }}
        ayce={false}
        sharedBy={undefined}
        locale={undefined}
        onLocale={later}
      />
      <Courses courses={courses} shown={courses} />
      {categories.length > 1 && <CategoryStrip categories={categories} />}
      <AllergenFilterPanel selected={new Set()} onToggle={later} onClear={later} hiddenCount={0} />
      <section id={category && categorySectionId(category.id)} className="dish-section">
        <h2 className="as-typed">{category?.name}</h2>
        <div className="dish-grid">{children}</div>
      </section>
    </main>
  );
}
