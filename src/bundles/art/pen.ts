/** Re-exports everything a drawing needs. */
export type { Palette } from '#bundles/art/colors';
export * from '#bundles/art/faces';
export * from '#bundles/art/Kind';
export * from '#bundles/art/limbs';
export * from '#bundles/art/motions';
export * from '#bundles/art/outlines';
export { fittedPicture, pictureOf } from '#bundles/art/paint';
export type { Point } from '#bundles/art/points';
export * from '#bundles/art/shapes';
