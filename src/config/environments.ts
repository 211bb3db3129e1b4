/**
 * Derives both types from one constant object, so that a region is any environment except TEST.
 */
export const ENVIRONMENTS = { GLOBAL: 'GLOBAL', ASIA: 'ASIA', TEST: 'TEST' } as const;

export type Environment = (typeof ENVIRONMENTS)[keyof typeof ENVIRONMENTS];

export type Region = Exclude<Environment, 'TEST'>;
