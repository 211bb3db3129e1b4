/** How many decimals amounts of a coin need at its price in US dollars: the dearer, the more. */
export const calculateDecimalsFromPrice = (price: number | null | undefined): number =>
  price && price > 0 ? Math.max(2, 2 * Math.floor(Math.log10(price))) : 2;
