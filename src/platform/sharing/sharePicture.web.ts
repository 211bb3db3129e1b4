import { saveFile } from './saveFile.web';

/** Browsers differ in what they share, but all of them download. */
export const sharePicture = async (png: string, fileName: string): Promise<void> =>
  saveFile(`data:image/png;base64,${png}`, fileName);
