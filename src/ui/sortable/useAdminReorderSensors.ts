import { MouseSensor, TouchSensor, useSensor, useSensors } from '@dnd-kit/core';

const MOUSE = { activationConstraint: { distance: 3 } };
const TOUCH = { activationConstraint: { delay: 280, tolerance: 8 } };

/** What starts a drag in a list of the administration: a click stays a click, and a swipe scrolls the page. */
export const useAdminReorderSensors = () =>
  useSensors(useSensor(MouseSensor, MOUSE), useSensor(TouchSensor, TOUCH));
