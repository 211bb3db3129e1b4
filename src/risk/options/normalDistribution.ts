// Chebyshev coefficients of the complementary error function, from the second on
const FIRST_COEFFICIENT = -1.3026537197817094;
const COEFFICIENTS = [
  0.6419697923564902, 1.9476473204185836e-2, -9.561514786808631e-3, -9.46595344482036e-4, 3.66839497852761e-4,
  4.2523324806907e-5, -2.0278578112534e-5, -1.624290004647e-6, 1.30365583558e-6, 1.5626441722e-8, -8.5238095915e-8,
  6.529054439e-9, 5.059343495e-9, -9.91364156e-10, -2.27365122e-10, 9.6467911e-11, 2.394038e-12, -6.886027e-12,
  8.94487e-13, 3.13092e-13, -1.12708e-13, 3.81e-16, 7.106e-15, -1.523e-15, -9.4e-17, 1.21e-16, -2.8e-17,
];
const DESCENDING = COEFFICIENTS.reverse();

function erf(x: number): number {
  const z = Math.abs(x);
  // Beyond this, the result is 1 in double precision. It saves time for options near expiry, where most values are
  // here.
  if (z > 6) return Math.sign(x);
  const t = 2 / (2 + z);
  const y = 4 * t - 2;
  let [d, dd] = [0, 0];
  for (const coefficient of DESCENDING) {
    const previous = d;
    d = y * d - dd + coefficient;
    dd = previous;
  }
  const complement = t * Math.exp(-z * z + 0.5 * (FIRST_COEFFICIENT + y * d) - dd);
  return x >= 0 ? 1 - complement : complement - 1;
}

const erfc = (x: number): number => 1 - erf(x);

/** Density of the standard normal distribution, and the error functions. */
export const NormalDist = {
  pdf: (x: number): number => Math.exp((-x * x) / 2) / Math.sqrt(2 * Math.PI),
  erf,
  erfc,
};

/** Cumulative standard normal distribution. */
export const CND = (x: number): number => 0.5 * erfc(-x * Math.SQRT1_2);
