/** A browser doesn't say whether there is an app for an address. */
export const openOtherApp = async (_address: string): Promise<boolean> => false;
