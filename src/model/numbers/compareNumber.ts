/** For sorting: "asc" puts the smallest first, any other order the largest. */
export const compareNumber = (a: number, b: number, order: string): number => (order === 'asc' ? a - b : b - a);
