/** Whether a price is valid for a structure. With several legs, it may be 0 or negative. */
export const isRfqPrice = (legs: readonly unknown[], price: number | undefined): price is number =>
  price !== undefined && Number.isFinite(price) && (legs.length > 1 || price > 0);
