/** Whether a structure can be traded at a price: one of several legs may cost nothing, or less. */
export const isRfqPrice = (legs: readonly unknown[], price: number | undefined): price is number =>
  price !== undefined && Number.isFinite(price) && (legs.length > 1 || price > 0);
