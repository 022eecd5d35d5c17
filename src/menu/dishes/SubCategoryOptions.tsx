import type { SubCategory } from '../categories/categoriesModel';

interface SubCategoryOptionsProps {
  none: string;
  /** Those of the dish's category. */
  offered: readonly SubCategory[];
  current: number | null;
}

/** The choices of a dish's sub-category. It stays in a sub-category that was switched off until another is chosen. */
export const SubCategoryOptions = ({ none, offered, current }: SubCategoryOptionsProps) => (
  <>
    <option value="">{none}</option>
    {current !== null && !offered.some(({ id }) => id === current) && (
      <option value={current}>Sottocategoria disattivata</option>
    )}
    {offered.map(({ id, name }) => (
      <option key={id} value={id}>
        {name}
      </option>
    ))}
  </>
);
