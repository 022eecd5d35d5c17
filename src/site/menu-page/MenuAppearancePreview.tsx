/*
 * Draws a fixed sample of the menu list in the colours and sizes being edited. The content is
 * resolved into a look, which useThemeVars receives together with a ref to the frame, while the
 * sample's markup stays the same whatever the content. The dishes and categories are invented, so
 * no catalogue is needed.
 */
import { useRef } from 'react';
import { useThemeVars } from '../../ui/useThemeVars';
import { resolveMenuAppearance } from './menuAppearance';
import type { MenuPageContent } from './menuPageContent';

export function MenuAppearancePreview({ content }: { content: MenuPageContent }) {
  // The ref must sit on the element that wraps the whole sample, since it is the one that
  // useThemeVars is given.
  const frame = useRef<HTMLDivElement>(null);
  useThemeVars(frame, resolveMenuAppearance(content));
  return (
    <div className="stack menu-page__preview">
      <p className="help">
        Anteprima live — solo il blocco #menu-categories (accordion categorie, sottocategorie e piatti)
      </p>
      <div ref={frame} className="light menu-page__list" role="img" aria-label="Anteprima della lista menu">
        <Fold level="category" name="Antipasti" />
        <Fold level="category" name="Primi" isOpen />
        <div className="menu-page__dishes">
          <Fold level="sub" name="Pasta" isOpen />
          <Dish name="Carbonara" price="€&nbsp;12,00" description="Guanciale, uovo, pecorino" />
          <Dish name="Amatriciana" price="€&nbsp;11,00" />
          <Fold level="sub" name="Risotti" />
        </div>
        <Fold level="category" name="Secondi" />
      </div>
      <p className="help">
        Campi vuoti: colori dai default lista menu (non dal tema del sito), dimensioni dai valori predefiniti.
      </p>
    </div>
  );
}

/**
 * The level completes the class name, as in menu-page__fold--sub. Without isOpen, React leaves out
 * the data-open attribute altogether, so a closed fold has none rather than "false".
 */
const Fold = ({ level, name, isOpen }: { level: 'category' | 'sub'; name: string; isOpen?: boolean }) => (
  <div className={`menu-page__fold menu-page__fold--${level}`} data-open={isOpen}>
    <b>{name}</b>
    <small>{isOpen ? 'Comprimi' : 'Espandi'}</small>
  </div>
);

/**
 * Without a description no span is rendered, so the sample shows both kinds of dish: Carbonara has
 * one and Amatriciana doesn't.
 */
const Dish = ({ name, price, description }: { name: string; price: string; description?: string }) => (
  <div className="menu-page__dish">
    <b className="menu-page__dish-name">{name}</b>
    <b className="menu-page__dish-price">{price}</b>
    {description && <span className="menu-page__dish-description">{description}</span>}
  </div>
);
