/** For a figure that rounds to nothing: "-0.00" and "$ -0.00" become "0.00" and "$0.00". */
export const dropSignOfZero = (text: string): string => text.replace(/ ?-(?=[0.]+$)/, '');
