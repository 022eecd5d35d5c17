/*
 * Opens the editor for one dish in a sheet titled with its name, and renders nothing without a
 * dish. The key gives each dish its own editor, so text typed for one never shows up in another.
 */
import type { Dish } from '../../menu/dishes/dishesModel';
import type { DishCatalogue } from '../../menu/dishes/useDishCatalogue';
import { MobileSheet } from '../MobileSheet';
import { MobileDishEditor } from './MobileDishEditor';

interface MobileDishSheetProps {
  /** The sheet is open while this is set. */
  dish: Dish | undefined;
  catalogue: DishCatalogue;
  onClose: () => void;
}

export const MobileDishSheet = ({ dish, catalogue, onClose }: MobileDishSheetProps) =>
  dish ? (
    <MobileSheet open title={dish.name} onClose={onClose}>
      <MobileDishEditor key={dish.id} dish={dish} {...catalogue} />
    </MobileSheet>
  ) : null;
