import { useState } from 'react';
import { useAction, type ActionOptions } from '../writing/useAction';

/**
 * A switch that saves immediately. It changes at once, and flips back if the save fails. `save` must update the record
 * that `isOn` comes from.
 */
export function useSavedSwitch(
  isOn: boolean,
  save: (on: boolean) => Promise<void>,
  options: ActionOptions<[boolean], void>,
) {
  const [wanted, setWanted] = useState(isOn);
  const { run, busy } = useAction((on: boolean): Promise<void> => {
    setWanted(on);
    return save(on);
  }, options);
  return { checked: busy ? wanted : isOn, onChange: (on: boolean) => void run(on), busy };
}
