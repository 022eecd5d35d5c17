/*
 * Chooses the blocks to show from the venue's categories, and shows a hint if there are none. A
 * venue with several categories gets several blocks, which all edit the same form through the same
 * `change`.
 */
import { BeachStructuresBlock } from './BeachStructuresBlock';
import { HotelStructuresBlock } from './HotelStructuresBlock';
import { RestaurantStructuresBlock } from './RestaurantStructuresBlock';
import type { StepProps } from '../steps/stepProps';
import '../../styles/onboarding/structures.css';

/** Tables, hotel rooms and umbrellas, depending on the venue's categories. */
export default function StructuresStepForm({ form, change, wizard }: StepProps<'STRUCTURES'>) {
  const { categories } = wizard;
  // Shared by the blocks, so that loading disables them all together.
  const fields = { form, change, disabled: wizard.isLoading };
  if (categories.length === 0)
    return (
      <p className="help">
        Nessuna categoria selezionata allo Step 1: puoi proseguire e configurare le strutture in seguito dal
        pannello.
      </p>
    );
  return (
    <div className="structures">
      {categories.includes('RISTORAZIONE') && <RestaurantStructuresBlock {...fields} />}
      {categories.includes('HOTEL') && <HotelStructuresBlock {...fields} />}
      {categories.includes('BALNEAZIONE') && <BeachStructuresBlock {...fields} />}
    </div>
  );
}
