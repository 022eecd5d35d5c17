import { MouseSensor, TouchSensor, useSensor, useSensors } from '@dnd-kit/core';

const MOUSE = { activationConstraint: { distance: 3 } };
const TOUCH = { activationConstraint: { delay: 280, tolerance: 8 } };

/** Defines how a drag starts in the administration's lists: a click stays a click, and a swipe scrolls the page. */
export const useAdminReorderSensors = () =>
  useSensors(useSensor(MouseSensor, MOUSE), useSensor(TouchSensor, TOUCH));
