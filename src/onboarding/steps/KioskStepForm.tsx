/*
 * Renders nothing for the `KIOSK` step and ignores its props.
 */
import type { StepProps } from '../wizard/stepProps';

export default function KioskStepForm(_props: StepProps<'KIOSK'>) {
  return null;
}
