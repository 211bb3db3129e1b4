/** Removes the minus of a value that was rounded to 0: "-0.00" becomes "0.00", "$ -0.00" becomes "$0.00". */
export const dropSignOfZero = (text: string): string => text.replace(/ ?-(?=[0.]+$)/, '');
