import type { RefCallback } from 'react';

/**
 * The bars that are fixed to the bottom of a guest's page tell it how high they are, so that the last dish is
 * never hidden behind them. Each hook gives the `ref` of such a bar.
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
