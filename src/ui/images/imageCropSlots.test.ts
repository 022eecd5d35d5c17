/*
 * Checks how typed text becomes an aspect ratio or a file size, and how the needs of a place
 * become a summary and starting fields. The cases for typed text begin with
 * `initialFormat(undefined)`, which gives 3:2 and no file size, and replace only the fields in
 * question.
 */
import { expect, it } from 'vitest';
import {
  aspectRatioLabel,
  cropSpecSummary,
  IMAGE_CROP_SPECS,
  initialFormat,
  typedFileSize,
  typedRatio,
} from './imageCropSlots';

it.each([
  ['3,5', 3.5],
  ['16:9', 16 / 9],
  [' 3:2 ', 1.5],
  ['100', 20],
  ['1:2:3', 4 / 3],
  ['largo', 4 / 3],
  ['0:5', 4 / 3],
  ['', 4 / 3],
])('reads the ratio "%s", or the two fields if it is invalid', (ratioText, ratio) => {
  // The sides 4 and 3 show when the text was rejected. "100" is valid, but clamped to 20.
  const format = { ...initialFormat(undefined), ratioWidth: '4', ratioHeight: '3', ratioText };
  expect(typedRatio(format)).toBeCloseTo(ratio);
});

it('has no ratio without positive numbers', () => {
  expect(typedRatio({ ...initialFormat(undefined), ratioHeight: '0' })).toBeUndefined();
});

// 20000 is above the limit of 16000, and one valid side alone is not enough.
it.each([
  ['1920', '1080', { width: 1920, height: 1080 }],
  ['1920', '', undefined],
  ['20000', '1080', undefined],
])('uses %s × %s as the size of the file only if both are valid', (fileWidth, fileHeight, size) => {
  expect(typedFileSize({ ...initialFormat(undefined), fileWidth, fileHeight })).toEqual(size);
});

it('describes the size that a place needs', () => {
  const { menuCategoryButton, ogShare, parallaxWide } = IMAGE_CROP_SPECS;
  expect(cropSpecSummary(menuCategoryButton)).toBe('Sfondo pulsante categoria · 1200×280 px (~4,3:1)');
  expect(cropSpecSummary(ogShare)).toBe('Anteprima link social · 1200×630 px (~1,91:1)');
  // Without a recommended size, only the ratio is left to describe.
  expect(cropSpecSummary({ aspectRatio: parallaxWide.aspectRatio })).toBe('rapporto ~21:9');
  expect(aspectRatioLabel(5)).toBe('5.00:1');
});

it('starts with the aspect ratio of the place, in lowest terms', () => {
  // The greatest common divisor of 1200 and 280 is 40, which gives 30:7.
  expect(initialFormat(IMAGE_CROP_SPECS.menuCategoryButton)).toMatchObject({
    ratioWidth: '30',
    ratioHeight: '7',
    fileWidth: '',
  });
});
