/** In browsers, the disc always rests below headers. */
export const useDiscOffset = (_headerHeight: number): number => 0;
