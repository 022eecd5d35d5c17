import type { ReactNode } from 'react';
import '../../styles/menu/dishes.css';

interface AllergenTagProps {
  /** A dish, or an option that adds ingredients. */
  of: { allergensDeclared: boolean; allergenCodes: readonly string[] | null };
  title?: string;
  children: ReactNode;
}

/** Shows the three states in different colours: with allergens, free of them, or not declared. */
export function AllergenTag({ of: { allergensDeclared, allergenCodes }, title, children }: AllergenTagProps) {
  const declared = allergenCodes?.length ? 'contains' : 'free';
  return (
    <span
      className={`dish-tag dish-tag--${allergensDeclared === true ? declared : 'undeclared'}`}
      title={title}
    >
      {children}
    </span>
  );
}
