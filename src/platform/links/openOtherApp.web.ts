/** Browsers don't reveal whether an app is installed. */
export const openOtherApp = async (_address: string): Promise<boolean> => false;
