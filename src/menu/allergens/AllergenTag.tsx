import type { ReactNode } from 'react';
import '../../styles/menu/dishes.css';

interface AllergenTagProps {
  /** A dish, or an option that adds something. */
  of: { allergensDeclared: boolean; allergenCodes: readonly string[] | null };
  title?: string;
  children: ReactNode;
}

/** Declared with allergens, declared free of them, or not declared: never to be mistaken for each other. */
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
