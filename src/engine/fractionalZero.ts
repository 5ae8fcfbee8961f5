/**
 * The first value of a number field that will hold fractions. V8 takes a field that begins with 0 for a whole number.
 * At the first fraction it throws away all optimised code that knows the class, often in the middle of a fight, and
 * the next frames are late. It never takes -0 for a whole number.
 */
export const FRACTIONAL_ZERO: number = -0;
