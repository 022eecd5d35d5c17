import type { RefCallback } from 'react';

/**
 * Stores the height of the bars at the bottom of a guest's page in CSS variables, so that they never hide the last
 * dish. Each hook returns the `ref` for one bar.
 */

const keepHeightIn =
  (name: string): RefCallback<HTMLElement> =>
  (element) => {
    if (!element) return undefined;
    const { style } = document.documentElement;
    function write(): void {
      const height = element?.getBoundingClientRect().height ?? 0;
      if (height > 0 && Number.isFinite(height)) style.setProperty(name, `${Math.ceil(height)}px`);
      else style.removeProperty(name);
    }
    write();
    const observer = globalThis.ResizeObserver && new ResizeObserver(write);
    observer?.observe(element);
    window.addEventListener('resize', write);
    return () => {
      observer?.disconnect();
      window.removeEventListener('resize', write);
      style.removeProperty(name);
    };
  };

const cartBar = keepHeightIn('--cart-bar-h');
const cartFloat = keepHeightIn('--cart-float-h');

export const useCartBarHeightVar = () => cartBar;
export const useCartFloatHeightVar = () => cartFloat;
