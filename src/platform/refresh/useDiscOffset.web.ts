/** The disc of browsers rests clear of headers anyway. */
export const useDiscOffset = (_headerHeight: number): number => 0;
