/** How many decimals to show for amounts of a coin, by its price in US dollars: the higher the price, the more. */
export const calculateDecimalsFromPrice = (price: number | null | undefined): number =>
  price && price > 0 ? Math.max(2, 2 * Math.floor(Math.log10(price))) : 2;
