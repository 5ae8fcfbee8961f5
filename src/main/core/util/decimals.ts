import Big from 'big.js';

type Operation = (a: number, b: number) => number;

/** Uses exact decimal arithmetic, so 0.1 + 0.2 is 0.3. Non-finite values fall back to native arithmetic. */
export function decimal(exact: (a: Big, b: Big) => Big, usual: Operation): Operation {
  return (a, b) => {
    const result = usual(a, b);
    return Number.isFinite(result) ? exact(new Big(a), new Big(b)).toNumber() : result;
  };
}

export const exactDifference = decimal(
  (a, b) => a.minus(b),
  (a, b) => a - b,
);
export const exactProduct = decimal(
  (a, b) => a.times(b),
  (a, b) => a * b,
);
